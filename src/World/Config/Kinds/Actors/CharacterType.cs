namespace Vexils.World.Config.Kinds.Actors;

/// <summary>The class that the player chooses for a new game.</summary>
public enum CharacterType
{
    Warrior,
    Mercenary,
    Trader,
    Corsair,
    Pirate,
}
