/*
 * Records the state of the chapter about the informer in a fixed order, which runs by name without
 * regard to capitals. Names passed as unused or dropped have a place in the order but no field
 * behind them. A new field therefore can't simply be slipped in between.
 */
namespace Vexils.World.Stories;

// The record: the numbers and references by name, then the texts and lists.
public sealed partial class PC_part2
{
    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Value(ref alt_message);
        archive.Value(ref block_sys_date);
        archive.Unused("change_loc");
        // An enum, recorded by its number, so the members of Outcome must keep their order.
        archive.Value(ref completion_type);
        archive.Unused("counter", "counter2");
        archive.Dropped<long>(lastVersion: 2);
        archive.Unused("cycle_flag", "DialogPB1", "DialogPB2", "DialogPB3", "DialogPB4", "DialogPB6", "DialogPlanet",
            "DialogPlanet2", "DialogStukach");
        archive.Value(ref Dummy);
        archive.Unused("EndState");
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref gov_planet);
        archive.Value(ref gov_talk);
        archive.Value(ref GroupNew);
        archive.Unused("item_type");
        archive.Value(ref itemlocx);
        archive.Value(ref itemlocy);
        archive.Value(ref message_from_gov);
        archive.Unused("money_for_rank");
        // Kept because the sum named on page 13 is the one paid out later.
        archive.Value(ref money_offer);
        archive.Unused("planet_owner");
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref PlanetNew);
        archive.Value(ref player_kills_stukach);
        archive.Value(ref points_reached);
        archive.Unused("quest_complete");
        archive.Dropped<int>(lastVersion: 2);
        archive.UnusedRefs("quest_item", "quest_planet", "quest_ship");
        archive.Ref(ref quest_star);
        archive.Unused("quest_started");
        archive.Value(ref quest_taken);
        archive.Value(ref reward_received);
        archive.Unused("safety_dist");
        archive.Ref(ref StarNew);
        archive.Value(ref Stukach);
        archive.Value(ref stukach_dead);
        archive.Unused("stukach_face");
        archive.Dropped<int>(lastVersion: 2);
        archive.UnusedRefs("stukach_id");
        // 0 means that he has not been found gone yet. Were it lost, NextDay would set a new day
        // and might drop a second capsule.
        archive.Value(ref stukach_killed_date);
        archive.Value(ref stukach_picked);
        // Race and name are kept apart from the ship, because Speak needs both when the captain's
        // own ship no longer exists.
        archive.Value(ref stukach_race);
        archive.Value(ref stukach_resqued);
        archive.Value(ref stukach_talk);
        archive.Unused("syst_dom", "syst_pir");
        archive.Dropped<int>(lastVersion: 2);
        archive.UnusedRefs("temp_planet");
        // The order by name starts again here. Stukach_Capsule belongs to this second run, though
        // it is neither a text nor a list.
        archive.UnusedTexts("bonus_name");
        archive.UnusedArrays("locations");
        archive.UnusedTexts("points");
        archive.Text(ref reward_item);
        archive.Optional(ref rewards);
        archive.UnusedArrays("rewards_text");
        archive.Owned(ref Stukach_Capsule);
        archive.UnusedTexts("stukach_fullname");
        archive.Text(ref stukach_name);
    }
}
