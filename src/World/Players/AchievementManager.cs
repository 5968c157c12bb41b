namespace Vexils.World.Players;

/// <summary>Counts what achievements reward, for as long as the game runs. Nothing is granted for it.</summary>
public sealed class AchievementManager : IAchievementService
{
    private readonly int[] counts = new int[Enum.GetValues<AchievementType>().Length];

    public int GetCount(AchievementType achievement) => achievement switch
    {
        AchievementType.BOMBER => GameController.Instance.player?.statistic.shipsDestroyedWithBomb ?? 0,
        AchievementType.MEDALCHEST => GameController.Instance.player?.medals.Count ?? 0,
        _ => Volatile.Read(ref counts[(int)achievement]),
    };

    /// <summary>May be called from the day thread.</summary>
    public void Inc(AchievementType achievement) => Interlocked.Increment(ref counts[(int)achievement]);

    public bool IsCompleted(AchievementType achievement)
    {
        int target = achievement == AchievementType.MEDALCHEST
            ? RewardConfig.Instance.count
            : AchievementConfig.Instance.GetMaxValue(achievement);
        return target > 0 && GetCount(achievement) >= target;
    }
}
