/*
 * Passes the script's state through a SaveArchive, after the base class has handled its own.
 * Serialize takes the numbers and references in two halves, split just before quest_status, and
 * then the item containers, texts and lists. Fields go in by ref, so the archive can also put a
 * value back into them. Names without a field here are passed to the Unused calls at their place
 * in the alphabetical order, and the Dropped calls stand between them with the last version they
 * concern. The private List helper makes sure that a list is never left null.
 */
namespace Vexils.World.Stories;

// The record: the numbers and references by name, then the items, texts and lists.
public sealed partial class PC_fem_vexils
{
    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        SerializeNumbersToMission(archive);
        SerializeNumbersFromMission(archive);
        archive.Owned(ref BeaconContainer);
        archive.UnusedArrays("bonus_arts", "bonus_mm");
        archive.Text(ref diplo_name);
        // ForgetEnemies leaves place 0 alone and looks at the ids after it, so the whole array is
        // kept, first entry included.
        List(archive, ref enemy_id);
        archive.UnusedTexts("ether_id");
        // The slots of fem_id, quest_data1 and quest_data2 belong together by index. Storing one
        // without the others, or closing up gaps, would give a member someone else's job.
        List(archive, ref fem_id);
        archive.UnusedArrays("fem_names", "hull_names");
        archive.Owned(ref HybridDroid);
        archive.UnusedArrays("item_names", "locations", "mode_name", "nearby_ships_list");
        // OpenReport builds the stars of the form from this list, so it must outlast a save made
        // before the diplomat's report is asked for.
        List(archive, ref nearby_stars_list);
        archive.UnusedArrays("new_enemies");
        List(archive, ref planet_list);
        archive.UnusedArrays("planet_list2");
        List(archive, ref planet_statuses);
        archive.UnusedArrays("points_a", "points_bonus", "points_d", "points_m");
        List(archive, ref quest_data1);
        List(archive, ref quest_data2);
        archive.UnusedArrays("report_stars");
        archive.UnusedTexts("reward_item", "susp_ship_report_name");
        // FileReport checks the named suspect against this text, and AskOfSuspects places it among
        // the others.
        archive.Text(ref suspicious_ship_name);
        List(archive, ref suspicious_ships_list);
        archive.UnusedArrays("trust_value");
        // The two visited lists are the answers the report is judged by; without them a report
        // filled in after loading would be measured against nothing.
        List(archive, ref visited_planets_list);
        List(archive, ref visited_stars_list);
    }

    /// <summary>Early records lack the lists that nothing had filled yet.</summary>
    private static void List(SaveArchive archive, ref ScriptArray list)
    {
        archive.Optional(ref list);
        // Callers read Length without a null check. An empty list makes the loops in ForgetEnemies
        // and ForgetMembers end at once.
        list ??= newarray(0);
    }

    /// <summary>
    /// Takes the names up to quest_star2; SerializeNumbersFromMission goes on from there.
    /// </summary>
    private void SerializeNumbersToMission(SaveArchive archive)
    {
        archive.Unused("ab_starts", "array_index");
        archive.Value(ref att_bonus);
        archive.Value(ref beacon_quest_deadline);
        archive.Unused("beacon_quest_duration");
        archive.Value(ref beacons_placed);
        archive.Unused("best_dist");
        // CheckCentre needs this to tell a station that left (2) from one that was destroyed (0 or
        // 1).
        archive.Value(ref BK_enters_BH);
        archive.Unused("bon");
        // Set by reply 111. If it were lost, the station would warn the player again, and entering
        // the hole would not count as intrusion.
        archive.Value(ref center_warning);
        archive.Unused("chosen_num", "counter", "counter2", "counter3", "cur_dist", "cur_num", "cur_point_distance",
            "cur_relation", "cur_relation_type");
        archive.Dropped<int>(lastVersion: 2);
        archive.UnusedRefs("cur_talk_ship");
        archive.Unused("cycle_flag");
        archive.Value(ref def_bonus);
        archive.Unused("DialogCenterWarning", "DialogDiploAngry", "DialogDiploSuspects", "DialogHate", "DialogMission",
            "DialogNextMission", "DialogPartnershipBreak", "DialogPB", "DialogPlanet1", "DialogPlanetFail",
            "DialogPlanetRepeat", "DialogPlanetSuccess", "DialogReport", "DialogSecondTry", "DialogShu",
            "DialogStoryComplete", "DialogSuccess2", "DialogSupply", "DialogWarningSupply");
        archive.Value(ref diplo_annoy);
        archive.Value(ref diplo_id);
        archive.Value(ref diplo_try);
        archive.Unused("EndState", "goods_type");
        archive.Value(ref gov_message1);
        archive.Value(ref gov_message2);
        archive.Value(ref gov_message3);
        archive.Value(ref gov_message4);
        archive.Dropped<int>(lastVersion: 2);
        // Set back to 0 when the report is filed and when the station is destroyed, so it belongs
        // to the current quest_status.
        archive.Value(ref gov_planet);
        archive.Value(ref gov_reward1);
        archive.Value(ref gov_reward2);
        archive.Value(ref GroupDiplo);
        archive.Value(ref GroupEnemies);
        // Squad members and the station are found again through their groups, so the group values
        // matter as much as the ids.
        archive.Value(ref GroupFem);
        archive.Value(ref GroupNew);
        archive.Value(ref GroupOriginalShu);
        archive.Value(ref GroupShuCenter);
        archive.Value(ref GroupSupply);
        archive.Value(ref GroupTransports);
        // FindHole compares both this turn and hole_id. If either were missing, the station would
        // not know its hole and would open another.
        archive.Value(ref hole_create_turn);
        archive.Dropped<int>(lastVersion: 2);
        archive.Value(ref hole_id);
        archive.Value(ref investigation_start_date);
        archive.Value(ref invite_for_third_mission);
        archive.Value(ref last_bonus);
        archive.Dropped<int>(lastVersion: 2);
        archive.Value(ref last_star);
        archive.Value(ref last_start);
        archive.Value(ref last_turn_adjust);
        // Keeps LookAfterSquad from running a second time in a turn when the game is saved and
        // loaded within it.
        archive.Value(ref last_turn_check);
        archive.Value(ref last_turn_diplo);
        archive.Value(ref last_turn_in_space);
        archive.Unused("max_num");
        // Worked out anew by each LookAfterSquad, but stored so that the value holds until the
        // next turn comes.
        archive.Value(ref max_relation);
        archive.Unused("min_dist");
        archive.Value(ref mission_briefing);
        archive.Unused("money_truce");
        archive.Value(ref mov_bonus);
        archive.Unused("name_used", "nearest_bonus", "nearest_bonus_distance", "num_page", "num_planets", "obj_to_run",
            "observe_days");
        archive.Value(ref observe_start);
        // Recruiting stays closed for good once this is set, so it has to survive loading.
        archive.Value(ref pirate_side_chosen);
        archive.Unused("planet_list_created", "planet_num", "planet_owner", "planet_race");
        // Holds a planet's id rather than a reference, and 0 when no planet was besieged.
        archive.Value(ref planet_supply);
        archive.Ref(ref PlanetNew);
        archive.Value(ref player_hate);
        // This and player_robs come from the deeds of a single day, so they could not be worked
        // out again later.
        archive.Value(ref player_helps);
        archive.Value(ref player_intruder);
        archive.Unused("player_is_enemy", "player_kills_diplo", "player_kills_shu",
            "player_pirate_kills", "player_vexil_kills");
        archive.Value(ref player_robs);
        archive.Unused("player_transport_kills", "player_warrior_kills", "prev_dist", "prev_dist2");
        archive.Dropped<int>(lastVersion: 2);
        archive.UnusedRefs("quest_hole", "quest_item", "quest_planet", "quest_ship", "quest_star", "quest_star2");
    }

    private void SerializeNumbersFromMission(SaveArchive archive)
    {
        // The stage of the story, which CheckCentre tests before anything else.
        archive.Value(ref quest_status);
        archive.Unused("relation_shift");
        archive.Value(ref report_failed);
        archive.Unused("report_planet_count1", "report_planet_count2");
        archive.Dropped<int>(lastVersion: 2);
        archive.UnusedRefs("report_planet1", "report_planet2");
        archive.Unused("req_complete", "req_dist", "roll", "safety_dist");
        archive.Value(ref second_mission_refused);
        archive.Value(ref second_try);
        archive.Unused("ship_is_enemy", "ship_num");
        archive.UnusedRefs("ship_to_guard");
        archive.Unused("ship_under_prot");
        archive.Dropped<int>(lastVersion: 2);
        archive.Value(ref shu_id);
        // Stored with shu_id: ReturnShu brings Shu back only in state 1, and the id is what
        // HasKilled is asked about once the ship is gone.
        archive.Value(ref shu_state);
        archive.Value(ref star_dest);
        archive.Value(ref star_prev);
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref StarNew);
        archive.Unused("sum_bonus");
        archive.Value(ref supply_annoy);
        archive.Ref(ref supply_system);
        archive.Unused("supply_system_value", "supply_system_value2");
        archive.Value(ref suspicious_ship_id);
        archive.Unused("switch_state");
        archive.Dropped<int>(lastVersion: 2);
        archive.UnusedRefs("temp_curship", "temp_planet");
        archive.Value(ref third_mission_refused);
        archive.Unused("truce_flag");
        archive.Value(ref turns_near_player);
        archive.Unused("turns_to_run", "turns_under_surv");
        archive.Value(ref turns_without_player);
    }
}
