namespace Vexils.World.Config.Tables.Pilots;

/// <summary>What each level of a skill gives and costs.</summary>
[CompleteByDefault]
public sealed class SkillConfig : Config<SkillConfig>
{
    /// <summary>By skill, then by level.</summary>
    public int[][] mSkillValue =
    [
        [0, 17, 33, 50, 67, 83, 100],
        [0, 17, 33, 50, 67, 83, 100],
        [30, 38, 47, 55, 63, 72, 80],
        [0, 17, 33, 50, 67, 83, 100],
        [0, 1, 2, 3, 4, 5, 6],
        [0, 17, 33, 50, 67, 83, 100],
    ];

    public int[] mSkillLeaderExpBonus = [0, 5, 10, 15, 20, 25, 30];

    /// <summary>The two start skills of each class.</summary>
    public SkillType[][] TypeSkills =
    [
        [SkillType.Leadership, SkillType.Accuracy],
        [SkillType.Mobility, SkillType.Accuracy],
        [SkillType.Charm, SkillType.Trader],
        [SkillType.Mobility, SkillType.Trader],
        [SkillType.Technical, SkillType.Accuracy],
    ];

    /// <summary>By skill, then by the level that is left.</summary>
    public int[][] skillPointsToLevel =
    [
        [2000, 4000, 7500, 14000, 26500, 50000],
        [2000, 4000, 7500, 14000, 26500, 50000],
        [1600, 3200, 6000, 11200, 21200, 40000],
        [1600, 3200, 6000, 11200, 21200, 40000],
        [1200, 2400, 4500, 8400, 15900, 30000],
        [1200, 2400, 4500, 8400, 15900, 30000],
    ];
}
