namespace Vexils.World.Config.Kinds.Deeds;

/// <summary>What the player can fund at a business centre.</summary>
public enum Investment
{
    CreateVC,
    CreatePB,
    CreateWB,
    CreateSB,
    CreateBK,
    CreateMC,
    VexilsSubsidy,
    PiratesSubsidy,
    TransportSubsidy,
    LostSubsidy,
    WarSubsidy,
    WarOperation,
}
