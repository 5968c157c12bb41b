namespace Vexils.World.Config.Kinds.Actors;

/// <summary>The three standings of an actor, each a percentage.</summary>
public enum StatusType
{
    Trader,
    Pirate,
    Warrior,
}
