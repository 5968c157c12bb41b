namespace Vexils.World.Config.Tables.Politics;

/// <summary>When the warriors get a flagship, and what its services cost.</summary>
[CompleteByDefault]
public sealed class FlagmanConfig : Config<FlagmanConfig>
{
    public int FlagmanDistToService = 400;
    public int FlagmanHullPointsPerNode = 10;
    public int FlagmanBuffCost = 100;
    public float FlagmanBuffPower = 20;
    public float FlagmanRemainsCoeff = 1.5f;
    public float FlagmanSelfExtraEffCoeff = 2;
    public float FlagmanRepairCostCoeffLowTech = 5;
    public float FlagmanRepairCostCoeffHighTech = 1;
    public int MinWarriorsForFlagman = 3;
    public int WarriorsPerExtraFlagmanBase = 18;
}
