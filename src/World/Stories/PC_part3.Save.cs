/*
 * Records the state of the chapter about the station in two runs, each ordered by name. The siege
 * can last for many days, so its start, its outcome and the messages already sent all have to
 * survive a load.
 */
namespace Vexils.World.Stories;

// The record: the numbers and references by name, then the texts and lists.
public sealed partial class PC_part3
{
    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Value(ref alt_message);
        archive.Value(ref block_sys_date);
        archive.Unused("change_loc");
        archive.Value(ref choose_mm);
        archive.Unused("counter", "counter2");
        archive.Dropped<long>(lastVersion: 2);
        archive.Unused("cycle_flag", "DialogPB1", "DialogPB2", "DialogPB3", "DialogPB4", "DialogPB6", "DialogPlanet",
            "DialogPlanet2", "domics_in_system", "EndState", "forbid_attack");
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref gov_planet);
        archive.Value(ref gov_reward);
        archive.Value(ref gov_talk);
        archive.Value(ref GroupNew);
        archive.Value(ref GroupStation);
        archive.Unused("item_type");
        // Once the station is gone, ReportLoss is called day after day. This keeps it from telling
        // the loss again.
        archive.Value(ref message_destroy);
        archive.Value(ref message_from_gov);
        archive.Unused("message_win", "money_for_rank");
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref PlanetNew);
        archive.Value(ref points_reached);
        archive.Unused("quest_complete");
        archive.UnusedRefs("quest_item");
        // Passed as a plain unused name here but as a reference in PC_part2, so these lists can't
        // be copied from one chapter to another.
        archive.Unused("quest_planet");
        archive.Dropped<int>(lastVersion: 2);
        archive.UnusedRefs("quest_ship", "quest_star", "quest_star2");
        archive.Unused("quest_started");
        archive.Value(ref quest_taken);
        archive.Value(ref reward_received);
        archive.Unused("safety_dist");
        archive.Ref(ref StarNew);
        // EndSiege counts the days from here, and 0 means that no siege has begun.
        archive.Value(ref start_defend_date);
        archive.Value(ref station_defended);
        archive.Unused("syst_dom", "syst_pir");
        archive.UnusedTexts("beacon_name", "bonus_name");
        archive.UnusedArrays("locations");
        archive.UnusedTexts("points");
        archive.Text(ref reward_item);
        archive.UnusedArrays("rewards_text1", "rewards_text2", "rewards_text3");
        archive.Optional(ref rewards1);
        archive.Optional(ref rewards2);
        archive.Optional(ref rewards3);
        // Kept as text, because ReportLoss names the station when there is no ship left to ask.
        archive.Text(ref station_name);
        archive.UnusedTexts("station_type");
        archive.Owned(ref SuperBeacon);
    }
}
