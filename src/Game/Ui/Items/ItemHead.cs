namespace Vexils.Game.Ui.Items;

/// <summary>The top of a panel that speaks of one item: its name, a few words, and the thing itself.</summary>
public sealed class ItemHead : Widget
{
    private const float StandWidth = 350;

    private readonly Label title = new TitleLabel(size: TitleSize.Panel) { Wraps = true, Width = Length.Fill };
    private readonly Label kind = new NoteLabel { Width = Length.Fill };
    private readonly Paragraph story = new(size: TextSize.Label, colour: Palette.Straw) { Margin = (0, 8, 0, 0) };
    private readonly ItemStand stand = new()
    {
        Floats = true, Anchor = Anchor.TopRight, Width = StandWidth, Height = 236, X = 6, Y = -14,
    };

    public ItemHead()
    {
        (Width, MinHeight) = (Length.Fill, 228);
        Add(stand, new Column
        {
            Width = Length.Fill, Margin = (0, 0, StandWidth - 20, 0), Items = [title, kind, story],
        });
    }

    public void Show(string name, string text)
    {
        stand.IsActive = false;
        (title.Text, kind.Text, story.Text) = (name, "", text);
    }

    public void Show(Item item, ItemCard card)
    {
        stand.IsActive = true;
        stand.Show(item);
        title.Text = item.propName;
        kind.Text = item is Hull { series: < Hull.NoSeries and var series }
            ? "UI_Item_Series".Localize("<Name>", ItemTexts.GetHullSeriesName(series))
            : item is Goods ? "UI_Market_RoomEach".Localize("<Size>", "1")
            : card.Grade != "" ? $"{card.Kind} {card.Grade}"
            : item.propName.EndsWith(card.Kind, StringComparison.CurrentCultureIgnoreCase) ? "" : card.Kind;
        story.Text = card.Story;
    }
}
