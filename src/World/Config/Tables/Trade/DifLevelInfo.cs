namespace Vexils.World.Config.Tables.Trade;

/// <summary>The factors of one grade of difficulty. Those that begin with SB are the science bases'.</summary>
public sealed record DifLevelInfo(
    float Universal,
    float UniversalLow,
    float ReduceEquipmets,
    float Invention,
    float Money,
    float MoneyLow,
    int StartMoney,
    int DopSize,
    int PercentPirateStar,
    float DeltaMinGoodsCost,
    int BlackHoleDay,
    int SBMaterial,
    float SBMaxWorkDay,
    int SBMaterialDec,
    byte MaxProg,
    float HoleStrength,
    float CoalPirateDesiredSystRatio);
