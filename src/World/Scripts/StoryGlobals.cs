namespace Vexils.World.Scripts;

/// <summary>What the stories remember in common. It belongs to one game, like the service that holds it.</summary>
public sealed class StoryGlobals
{
    public int GABStatus, GAnswerData, GQuestStatus, GRobotStatus, GRunFrom, GVideoStatus;
    public int MS_Begin_FirstOk, MS_Begin_GoSB;

    public int MS_Ravuvu_DialogOk, MS_Ravuvu_Promise;

    /// <summary>The id of the planet on which Ravuvu has settled, or 0.</summary>
    public long MS_Ravuvu_Landing;

    public int MS_Zodire_DialogOk;

    /// <summary>1 prepared, 2 Zodire has arrived, 3 done.</summary>
    public int zodire_new_research;

    public int MS_PB_DialogOk, MS_SB1_DialogOk, MS_SB2_DialogOk;
    public int MS_Ruvaru_Crack, MS_Ruvaru_DialogOk, MS_Ruvaru_ToStar;

    public int pirate_planet_unlocked;
    public int shu_center_destroyed, shu_extra_mission, shu_face, shu_race;
    public string shu_name = "Шу";
    public int agent_counter, vt1, khan_counter, request_dialog;

    /// <summary>One bit for each tip that was given.</summary>
    public int gtips;
    public string? GScriptName;

    public ScriptArray? pirate_mod, gov_mod, reward_eq_size, visited_locations;
    public ScriptArray? array_script_names, array_chosen_planets, array_quest_statuses;

    public void SerializeNumbers(SaveArchive archive)
    {
        archive.Value(ref GABStatus);
        archive.Value(ref GAnswerData);
        archive.Value(ref GQuestStatus);
        archive.Value(ref GRobotStatus);
        archive.Value(ref GRunFrom);
        archive.Value(ref GVideoStatus);
        archive.Value(ref MS_Begin_FirstOk);
        archive.Value(ref MS_Begin_GoSB);
        archive.Value(ref MS_Ravuvu_DialogOk);
        archive.Dropped<int>(lastVersion: 2);
        archive.Value(ref MS_Ravuvu_Landing);
        archive.Value(ref MS_Ravuvu_Promise);
        archive.Value(ref MS_Zodire_DialogOk);
        archive.Value(ref zodire_new_research);
        archive.Value(ref MS_PB_DialogOk);
        archive.Value(ref MS_SB1_DialogOk);
        archive.Value(ref MS_SB2_DialogOk);
        archive.Value(ref MS_Ruvaru_Crack);
        archive.Value(ref MS_Ruvaru_DialogOk);
        archive.Value(ref MS_Ruvaru_ToStar);
        archive.Value(ref pirate_planet_unlocked);
        archive.Value(ref shu_center_destroyed);
        archive.Value(ref shu_extra_mission);
        archive.Value(ref shu_face);
        archive.Value(ref shu_race);
        archive.Value(ref agent_counter);
        archive.Value(ref vt1);
        archive.Value(ref khan_counter);
        archive.Value(ref request_dialog);
        archive.Value(ref gtips);
    }

    public void SerializeArrays(SaveArchive archive)
    {
        archive.Optional(ref pirate_mod);
        archive.Optional(ref reward_eq_size);
        archive.Optional(ref visited_locations);
        archive.Text(ref shu_name);
        archive.Optional(ref array_script_names);
        archive.Optional(ref array_chosen_planets);
        archive.Optional(ref array_quest_statuses);
        archive.Optional(ref gov_mod);
        archive.Text(ref GScriptName);
    }
}
