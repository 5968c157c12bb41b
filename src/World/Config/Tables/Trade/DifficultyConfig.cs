namespace Vexils.World.Config.Tables.Trade;

/// <summary>One row of factors for each grade of difficulty.</summary>
[CompleteByDefault]
public sealed class DifficultyConfig : Config<DifficultyConfig>
{
    public DifLevelInfo[] mDifLevel =
    [
        new(0.7f, 0.85f, 0.5f, 1.1f, 1.3f, 1.2f, 4000, 30, 12, -0.2f, 80, 200, 0.05f, 2, 4, 0.9f, 5),
        new(1, 1, 1, 1, 1, 1, 1300, 10, 16, 0, 100, 100, 0.04f, 4, 3, 1, 2.5f),
        new(1.2f, 1.15f, 1.3f, 0.9f, 0.6f, 0.7f, 800, 5, 20, 0.1f, 130, 70, 0.03f, 5, 2, 1.5f, 1.6f),
        new(1.5f, 1.3f, 1.6f, 0.8f, 0.3f, 0.5f, 400, 0, 24, 0.15f, 170, 30, 0.02f, 6, 2, 2.3f, 1.2f),
    ];

    public DifLevelInfo DifficultyLevelInfo(DifLevel level) => mDifLevel[(int)level];
}
