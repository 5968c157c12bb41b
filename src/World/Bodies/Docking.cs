namespace Vexils.World.Bodies;

/// <summary>What planets and stations do alike for a ship that comes in.</summary>
internal static class Docking
{
    /// <summary>Klings keep to their own ports, and only the player sets down where nobody lives.</summary>
    public static bool Admits(OwnerType portOwner, Character actor) =>
        (portOwner == OwnerType.Rurer) == (actor.owner == OwnerType.Rurer)
        && (portOwner != OwnerType.None || actor.isPlayer);

    public static void RefuelAndRearm(Ship ship)
    {
        ship.Refuel();
        ship.RestoreExplotableAmmunition();
    }
}
