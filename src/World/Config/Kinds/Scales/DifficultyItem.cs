namespace Vexils.World.Config.Kinds.Scales;

/// <summary>The eight areas whose difficulty is set separately.</summary>
public enum DifficultyItem
{
    dPirate,
    dTrade,
    dScn,
    dRepair,
    dTech,
    dQuest,
    dHole,
    dBalance,
}
