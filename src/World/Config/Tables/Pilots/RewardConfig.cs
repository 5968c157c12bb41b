namespace Vexils.World.Config.Tables.Pilots;

/// <summary>The counts of deeds at which governments award medals.</summary>
public sealed class RewardConfig : Config<RewardConfig>
{
    /// <summary>How many medals the achievement for all of them asks for.</summary>
    public int count;
    public int TimeForNewReward = 101;
    public RewardType[] RewardAll = Enum.GetValues<RewardType>();
    public RewardType[] RewardGood =
        [RewardType.LiberationSystem, RewardType.Accomplishment, RewardType.SecretMission, RewardType.PlanetBattle];
    public RewardType[] RewardBad = [RewardType.Cowardice, RewardType.Perfidy];
    public RewardData[] rewards = [];

    public MedalConfig[] killPirates = [];
    public MedalConfig[] killWarriors = [];
    public MedalConfig[] killPacific = [];
    public MedalConfig[] questFail = [];
    public MedalConfig[] questComplited = [];
    public MedalConfig[] secretMissionsCompleted = [];
    public MedalConfig[] sistemLiberation = [];
    public MedalConfig[] effort = [];

    /// <summary>The thresholds of a medal; the boss medals have none.</summary>
    public MedalConfig[]? GetMedalsInfo(MedalType type) => type switch
    {
        MedalType.KillPirate => killPirates,
        MedalType.KillMilitary => killWarriors,
        MedalType.KillPacific => killPacific,
        MedalType.Fail => questFail,
        MedalType.Task => questComplited,
        MedalType.Secret => secretMissionsCompleted,
        MedalType.System => sistemLiberation,
        MedalType.Effort => effort,
        _ => null,
    };

    public MedalStatus GetMedalStatus(MedalType type, OwnerType owner, int count) =>
        owner == OwnerType.PirateClan ? MedalStatus.NONE : GetNextMedalStatus(type, owner, MedalStatus.NONE, count);

    /// <summary>The grade, better than the one held, whose threshold is exactly the count.</summary>
    public MedalStatus GetNextMedalStatus(MedalType type, OwnerType owner, MedalStatus status, int count)
    {
        MedalConfig? medal = GetMedalsInfo(type)?.FirstOrDefault(row => row.owner == owner);
        if (medal is null)
        {
            Log.Error(LogCategoryType.HostLog, $"Medal not found in config. Type: {type}, Owner: {owner}");
            return MedalStatus.NONE;
        }

        int grade = Array.IndexOf(medal.count, count);
        return grade >= 0 && grade < (int)status ? (MedalStatus)grade : MedalStatus.NONE;
    }
}
