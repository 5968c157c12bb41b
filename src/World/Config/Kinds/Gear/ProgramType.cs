namespace Vexils.World.Config.Kinds.Gear;

/// <summary>The combat programs.</summary>
public enum ProgramType
{
    ZodireCall,
    LogicalNegation,
    Dematerial,
    Energotron,
    SabCrack,
    Intercom,
    Shipwreck,
    WeaponBlocking,
    Insanity,
    Shock,
    SelfDestruction,
    Disconnection,
}
