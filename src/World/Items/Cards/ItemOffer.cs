namespace Vexils.World.Items.Cards;

/// <summary>Something that can be done with a thing aboard.</summary>
public enum ItemOffer
{
    Remove,
    Repair,
    RepairWithKit,
    Pack,
    Unpack,
    Sell,
    Drop,
}
