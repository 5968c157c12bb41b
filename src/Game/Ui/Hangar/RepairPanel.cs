using Vexils.Game.Ui.Items;

namespace Vexils.Game.Ui.Hangar;

/// <summary>All that is fitted and worn, the worst first, with a price for each and one for everything.</summary>
public sealed class RepairPanel : Panel
{
    private const float RowHeight = 62, RowGap = 8;
    private const int MostRows = 9;

    /// <summary>Where the player has rolled it up; it stays so until take-off.</summary>
    private static (long Port, int Day) rolledUp;

    private readonly Player player = GameController.Instance.player!;
    private readonly Label count = new NoteLabel { Anchor = Anchor.Left };
    private readonly IconView arrow = new(Icon.Up, 20, Palette.Straw);
    private readonly ScrollList rows = new();
    private readonly Column content;

    public RepairPanel()
    {
        (Width, Anchor, Rod, IsActive) = (456, Anchor.TopRight, Palette.Gold, false);
        (Margin, Padding) = ((0, Sizes.AbovePanels, Sizes.Margin, 0), (14, 14, 14, 24));
        rows.Rows.Gap = RowGap;
        content = new Column
        {
            Width = Length.Fill, Gap = 14,
            Items =
            [
                new Rule { Margin = (8, 0) }, rows,
                new DeedButton("UI_Hangar_RepairAll".Translate(), Icon.Repair, Orders.RepairingAll,
                    () => Orders.RepairAll(), PennantKind.Gold) { Height = 58 },
            ],
        };
        Add(new Button
        {
            Width = Length.Fill, Height = 44, Click = RollHeading,
            Items =
            [
                new Row
                {
                    Width = Length.Fill, Anchor = Anchor.Left, Gap = 10, Padding = (8, 0),
                    Items =
                    [
                        new TitleLabel("UI_Hangar_Repairs".Translate(), TitleSize.Panel) { Anchor = Anchor.Left },
                        new Spacer(), count, arrow,
                    ],
                },
            ],
        }, content);
    }

    private (long Port, int Day) Visit => (player.port!.id, GameTimeController.Instance.PlayerDay);

    /// <summary>Shows what is worn now. The last repair rolls the panel up.</summary>
    public void Show()
    {
        var worn = Orders.WornPartsToRepair().OrderBy(ItemFacts.ConditionOf)
            .ThenByDescending(item => item.PriceRepair()).ToList();
        if (worn.Count == 0)
        {
            if (IsActive)
                RollUp();
            return;
        }

        Unroll();
        count.Text = "UI_Hangar_Worn".Localize("<Count>", $"{worn.Count}");
        rows.Height = Math.Min(worn.Count, MostRows) * (RowHeight + RowGap) - RowGap;
        rows.Rows.Replace(worn.Select(RowOf));
        ShowContent();
    }

    private static Row RowOf(Equipment item)
    {
        float condition = ItemFacts.ConditionOf(item) / 100;
        var colour = Meter.ColourOfWear(condition);
        return new Row
        {
            Width = Length.Fill, Height = RowHeight, Gap = 12,
            Items =
            [
                new ItemPicture(54) { Item = item, Level = item.techLevel },
                new Column
                {
                    Width = Length.Fill, Anchor = Anchor.Left, Gap = 2,
                    Items =
                    [
                        new StrongLabel(item.propName) { Width = Length.Fill },
                        new Row
                        {
                            Width = Length.Fill, Gap = 12,
                            Items =
                            [
                                new Meter { Value = condition, Height = 5, Colour = colour },
                                new StrongLabel($"{condition * 100:0} %", TextSize.Label, colour) { MinWidth = 46 },
                            ],
                        },
                    ],
                },
                new DeedButton("", Icon.Repair, () => Orders.Repairing(item), () => Orders.RepairItem(item))
                {
                    Width = 132, Height = 42, Anchor = Anchor.Left,
                },
            ],
        };
    }

    private void RollHeading()
    {
        rolledUp = rolledUp == Visit ? default : Visit;
        ShowContent();
    }

    private void ShowContent()
    {
        content.IsActive = rolledUp != Visit;
        arrow.Icon = content.IsActive ? Icon.Up : Icon.Down;
    }
}
