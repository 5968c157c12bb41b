/*
 * Shows a scrolling grid of hold items that can be sold by a click, leaving out goods, hulls and
 * jammer programs. Show rebuilds the cases from the hold each time, and Case decides whether a
 * click asks to sell or tells why it cannot be done.
 */
using Vexils.Game.Ui.Items;

namespace Vexils.Game.Ui.Market;

/// <summary>Whatever lies in the hold beside goods, and what the port pays for it.</summary>
public sealed class RestOfHold : Column
{
    /// <summary>
    /// One item still gets 3 columns, 4 get 4, and 9 get 5 and so need a second row.
    /// </summary>
    private const int FewestColumns = 3, MostColumns = 5;

    private readonly Grid cases = new() { Gap = 8 };
    private readonly ScrollList view = new();

    public RestOfHold()
    {
        (Width, Height, Gap) = (Length.Fill, Length.Fill, 4);
        view.Rows.Add(cases);
        Add(new NoteLabel("UI_Market_RestOfHold".Translate(), TextSize.Label) { Margin = (14, 12, 14, 0) },
            new Rule { Margin = (14, 0) }, view);
    }

    public void Show(Player player)
    {
        var rest = player.ship.storage.HoldContents().Where(item => item is not (Goods or Hull or JammerProgram))
            .ToList();
        // The column switches itself off when nothing is left, so it takes another Show to bring
        // it back.
        IsActive = rest.Count > 0;

        // Few things have room for their whole names.
        cases.Columns = Math.Clamp(rest.Count, FewestColumns, MostColumns);
        cases.Replace(rest.Select(item => Case(item)));
    }

    private static ItemCase Case(Item item)
    {
        var sale = Orders.Selling(item);
        string? reason = Orders.WhyNot(sale);
        var itsCase = new ItemCase(item, Orders.SellCost(item)) { Click = () => Questions.AskToSell(item, sale) };
        // A refused item stays clickable, so that the reason can be read by clicking as well as in
        // the hint.
        if (reason is not null)
        {
            (itsCase.Hint, itsCase.Opacity) = ($"{itsCase.Hint}\n{reason}", .5f);
            itsCase.Click = () => UIManager.Instance.ShowPopupMessage(MessagePopup.NEGATIVE, reason);
        }
        return itsCase;
    }
}
