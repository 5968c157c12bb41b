namespace Vexils.World.Config.Kinds.Actors;

/// <summary>Where experience points come from.</summary>
public enum ExpType
{
    Misc,
    DominatorKills,
    PirateKills,
    GoodShipKills,
    Trade,
}
