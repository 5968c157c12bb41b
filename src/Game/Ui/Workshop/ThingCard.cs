using Vexils.Game.Ui.Items;
using Vexils.Game.Ui.Market;

namespace Vexils.Game.Ui.Workshop;

/// <summary>One thing by itself, which can be sold or asked about.</summary>
public sealed class ThingCard : Panel
{
    private readonly Label title = new TitleLabel(size: TitleSize.Panel) { Width = Length.Fill };
    private readonly Label kind = new NoteLabel { Anchor = Anchor.Left };
    private readonly Row facts = new() { Width = Length.Fill, Gap = 12, Margin = (0, 6) };
    private readonly Paragraph story = new(colour: Palette.Straw);
    private readonly Row actions = new() { Width = Length.Fill, Gap = 10, Margin = (0, 12, 0, 0) };
    private Equipment? item;

    public ThingCard()
    {
        IsActive = false;
        Add(new Row { Width = Length.Fill, Gap = 12, Items = [title, kind] }, new Rule(), facts, story, actions);
    }

    public void Show(Equipment shown, Ship ship)
    {
        if (item is null)
            Unroll();
        item = shown;
        var card = ItemCard.Of(shown, ship);
        (title.Text, story.Text) = (shown.propName, card.Story);
        kind.Text = shown is not MicroModule && shown.HasMicromodule()
            ? $"{card.Kind} · {ItemTexts.GetMicroModuleInfoName(Equipment.ModuleInfo(shown.micromodule).name)}"
            : $"{card.Kind} {card.Grade}".Trim();
        facts.Replace(card.Facts.Select(fact => new Column
        {
            Width = Length.Fill,
            Items = [new NoteLabel(fact.Name, TextSize.Label), new StrongLabel(fact.ValueText(), TextSize.Value)],
        }));
        var question = new HelpButton(() => UIManager.Instance.ShowItemInfoWindow(shown), Sizes.ButtonHeight);
        if (shown == ship.propHull)
            actions.Replace(question);
        else
            actions.Replace(new DeedButton("UI_Fitting_Sell".Translate(), Icon.Credits, () => Orders.Selling(shown),
                () => Questions.AskToSell(shown, Orders.Selling(shown))) { Width = 260 }, question);
    }

    public void Close()
    {
        if (item is not null)
            RollUp();
        item = null;
    }
}
