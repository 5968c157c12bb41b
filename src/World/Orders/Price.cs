namespace Vexils.World.Orders;

/// <summary>What a deed takes from the player's purse; what it brings in is negative.</summary>
/// <param name="Nodes">Leaven. What a deed brings in of it, it hands over itself.</param>
public readonly record struct Price(int Credits = 0, int Cubits = 0, int Nodes = 0)
{
    public LeavenSource Source { get; init; }

    public static Price operator +(Price one, Price other) =>
        new(one.Credits + other.Credits, one.Cubits + other.Cubits, one.Nodes + other.Nodes) { Source = one.Source };

    /// <summary>How much leaven the player has where this is taken from.</summary>
    public int NodesAtHand(Player player) => Source switch
    {
        LeavenSource.Hold => player.ship.NodesInStorage(),
        LeavenSource.Account => player.propNodCur,
        _ => player.ship.NodesInStorage() + player.propNodCur,
    };
}
