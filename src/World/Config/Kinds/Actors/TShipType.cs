namespace Vexils.World.Config.Kinds.Actors;

/// <summary>The kind of an actor: ships first, stations from VexilCenter on.</summary>
public enum TShipType
{
    Rurer,
    Vexil,
    Transport,
    Pirate,
    Warrior,
    Zavudidozozi,
    VexilCenter,
    PirateBase,
    WarBase,
    ScienceBase,
    BusinessCenter,
    MedicalCenter,
    Dominion,
}
