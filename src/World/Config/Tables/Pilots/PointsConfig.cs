namespace Vexils.World.Config.Tables.Pilots;

/// <summary>Experience and rank points by size class.</summary>
[CompleteByDefault]
public sealed class PointsConfig : Config<PointsConfig>
{
    public int MiniPoints = 100;
    public int SmallPoints = 250;
    public int AveragePoints = 500;
    public int BigPoints = 1000;
    public int HugePoints = 1500;

    /// <summary>A sale that would teach less teaches nothing.</summary>
    public int minPointsForTradeOperations = 10;

    /// <summary>No sale teaches more.</summary>
    public int maxPointsForTradeOperations = 100;

    /// <summary>The credits that a sale has to bring beyond the price paid to teach one point.</summary>
    public int ProfitForPoint = 3;
}
