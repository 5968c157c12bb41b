/*
 * Passes the chapter's lasting state through a SaveArchive in one fixed sequence. Serialize lets
 * the base class go first, then SerializeNumbers with the numbers, enums and references, and ends
 * with the texts and lists. Fields go by ref, so the same calls can both store and refill them.
 * The order of the calls is the layout of the record, so an entry can't be moved or left out
 * without shifting those after it. In each half the names run alphabetically, ignoring case, and
 * names without a field hold their places in the row.
 */
namespace Vexils.World.Stories;

// The record: the numbers and references by name, then the texts and lists.
public sealed partial class PC_part5
{
    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        SerializeNumbers(archive);
        archive.UnusedTexts("ataman_hull");
        // NamePeople draws it at random, so it has to be kept: BeginJob draws again only while it
        // is empty.
        archive.Text(ref ataman_name);
        archive.UnusedTexts("ataman_name_p", "bonus_name");
        archive.UnusedArrays("gov_rewards_text", "gov_rewards1", "gov_rewards2");
        // May be null. Report fills it and ReplyWithModule takes modules out, so it holds what is
        // still on offer, not what was offered at first.
        archive.Optional(ref gov_rewards3);
        archive.UnusedTexts("guards_skin_name", "ill_name");
        archive.UnusedArrays("locations");
        archive.UnusedTexts("pb_lose_text", "pb_params", "pb_start_text", "pb_win_text", "points");
        archive.Text(ref reward_item);
        archive.Optional(ref rewards);
        archive.UnusedArrays("rewards_text");
        archive.UnusedTexts("robots_location", "text_report", "transport_skin_name");
    }

    private void SerializeNumbers(SaveArchive archive)
    {
        archive.Value(ref ataman_choice);
        archive.Value(ref ataman_died_from_age);
        archive.Unused("ataman_face");
        archive.Dropped<int>(lastVersion: 2);
        archive.UnusedRefs("ataman_item");
        archive.Value(ref ataman_pb_path);
        archive.Value(ref ataman_race);
        archive.Value(ref ataman_spared);
        archive.Value(ref chose_mm);
        archive.Unused("counter", "counter2");
        archive.Dropped<long>(lastVersion: 2);
        // Talk numbers such as DialogShu are constants in this class, so no field is passed for
        // them.
        archive.Unused("cycle_flag", "DialogAtaman", "DialogAtamanChoice", "DialogDiplomat",
            "DialogDiplomatAttackPlayer", "DialogDiplomatAttackShu", "DialogHenchman", "DialogPB1", "DialogPB2",
            "DialogPB3", "DialogPB4", "DialogPB6", "DialogPB7", "DialogPlanet", "DialogShu", "DialogShuChoice",
            "DialogShuComments", "DialogWarriors", "DialogWarriorsAttackPlayer", "DialogWarriorsAttackShu");
        archive.UnusedRefs("diplo_id");
        archive.Unused("EndState");
        archive.Value(ref gov_reward);
        archive.Value(ref GroupAtaman);
        archive.Value(ref GroupDiplomat);
        archive.Value(ref GroupHenchman);
        archive.Value(ref GroupNew);
        archive.Value(ref GroupShu);
        archive.Value(ref GroupWarriors);
        // Each is 0 or 1: Facts adds the four up, and Report packs them into one number with the
        // weights 1, 2, 4 and 8.
        archive.Value(ref info1);
        archive.Value(ref info2);
        archive.Value(ref info3);
        archive.Value(ref info4);
        archive.Unused("infos_count", "item_type");
        archive.Value(ref message_from_gov);
        archive.Unused("message_win");
        archive.Value(ref mm_to_chose);
        archive.Unused("money_for_rank", "planet_owner", "planet_race");
        archive.Ref(ref PlanetNew);
        archive.Value(ref points_reached);
        archive.Unused("quest_complete");
        archive.UnusedRefs("quest_item");
        archive.Ref(ref quest_planet);
        archive.Ref(ref quest_planet2);
        archive.Unused("quest_second_part");
        archive.Dropped<int>(lastVersion: 2);
        archive.UnusedRefs("quest_ship", "quest_star", "quest_star2");
        archive.Unused("quest_started");
        // The order of the stages counts in play too: NextDay sends guards from Plan to
        // PartnerHunted by comparing, so a stage put in between would be caught by that range.
        archive.Value(ref quest_state);
        archive.Value(ref quest_taken);
        archive.Value(ref report_made);
        archive.Value(ref reward_received);
        archive.Unused("safety_dist", "safety_dist2", "shu_can_talk");
        archive.Value(ref shu_choice);
        // Without these four she would call again after loading to say what the player has heard.
        archive.Value(ref shu_comment1);
        archive.Value(ref shu_comment2);
        archive.Value(ref shu_comment3);
        archive.Value(ref shu_comment4);
        archive.Value(ref shu_counter);
        archive.Value(ref shu_killed);
        archive.Unused("shu_present");
        archive.Value(ref shu_questions);
        archive.Value(ref shu_respawn);
        archive.Value(ref small_delay);
        archive.Unused("spawn_diplomat", "spawn_warriors");
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref StarNew);
        archive.Unused("syst_dom", "syst_pir");
        archive.Value(ref temp_money);
        archive.Dropped<int>(lastVersion: 2);
        archive.UnusedRefs("tmp_planet");
        archive.Unused("tmp_x", "tmp_y");
        archive.Value(ref tq_dialog1_status);
        archive.Dropped<int>(lastVersion: 2);
    }
}
