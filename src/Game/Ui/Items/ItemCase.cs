namespace Vexils.Game.Ui.Items;

/// <summary>
/// An item where there is no room for a row: its picture, its name, and below that what it sells for.
/// </summary>
public sealed class ItemCase : Button
{
    private readonly Label name, price;
    private readonly ItemCard card;

    public ItemCase(Item item, int sellsFor)
    {
        card = ItemCard.Of(item);
        (Width, Height, Hint) = (Length.Fill, 62, $"{item.propName}\n{card.Line}".TrimEnd());
        name = new StrongLabel(item is MicroModule module ? module.info.name.Translate() : item.propName,
            TextSize.Small) { Width = Length.Fill };
        price = new StrongLabel(Numbers.Grouped(sellsFor), TextSize.Note, Palette.Credits);
        name.Style = name.Style with { LineHeight = 1.3f };
        price.Style = price.Style with { LineHeight = 1.3f };
        Add(new PennantFace(this) { Kind = PennantKind.Straight }, new Row
        {
            Width = Length.Fill, Height = Length.Fill, Padding = (8, 0), Gap = 10,
            Items =
            [
                new ItemPicture(46) { Item = item, Level = item is MicroModule ? 0 : card.Level },
                new Column { Width = Length.Fill, Anchor = Anchor.Left, Items = [name, price] },
            ],
        });
    }

    protected override bool OnRightClick(Vector2 point)
    {
        UIManager.Instance.ShowInfoWindow(card.Name, card.Text);
        return true;
    }
}
