namespace Vexils.World.Config.Kinds.Actors;

/// <summary>A ship kind as the greeting tables name it.</summary>
public enum TalkShipType
{
    Transport,
    Liner,
    Diplomat,
    Vexil,
    Pirate,
    Warrior,
    Rurer,
    PirateClan,
}
