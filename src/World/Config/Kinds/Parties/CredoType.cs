namespace Vexils.World.Config.Kinds.Parties;

/// <summary>Which side an actor leans to, and how actively.</summary>
public enum CredoType
{
    Rurer,
    None,
    CoalMilitary,
    CoalActive,
    CoalPassive,
    Neutral,
    PiratePassive,
    PirateActive,
    PirateMilitary,
}
