namespace Vexils.World.Items.Cards;

/// <summary>The orders in which lists show items.</summary>
public static class ItemOrder
{
    /// <summary>The hull, the equipment, what else lies about, the goods and the artefacts.</summary>
    public static IEnumerable<Item> ByKind(this IEnumerable<Item> items) =>
        items.OrderBy(item => (int)item.type + (item.type < ItemType.Hull ? 100 : 0));

    /// <summary>What would serve the ship better than its own comes first, then the dearest.</summary>
    public static IEnumerable<Equipment> BestFirst(this IEnumerable<Equipment> items, Ship ship) =>
        items.OrderByDescending(item => ItemComparison.IsBetterThanFitted(item, ship))
            .ThenByDescending(item => item.PriceBuy());
}
