using Vexils.Game.Ui.Guidance;
using Vexils.Game.Ui.Items;

namespace Vexils.Game.Ui.Fitting;

/// <summary>What lies in the hold, and how full that is. It is as long as its list, as far as there is room.</summary>
public sealed class HoldPanel : Panel
{
    private const float RowStep = ItemRow.UsualHeight + 8, HeadHeight = 90, EmptyHeight = 186;

    private readonly Player player = GameController.Instance.player!;
    private readonly Meter filling = new() { Colour = Palette.Gold, Margin = (10, 0) };

    public HoldPanel()
    {
        (Width, Padding, Gap) = (392, (12, Sizes.PanelPadding, 12, 26), 14);
        List = new ItemList { Ship = player.ship, Dress = ShowPrice }.AsSpots(SpotName.InHold);
        Add(new TitleLabel("UI_Fitting_Hold".Translate(), TitleSize.Panel) { Margin = (10, 0) }, filling, List);
    }

    public ItemList List { get; }

    /// <summary>How far down it may reach.</summary>
    public float MostHeight { get; set; }

    public void Show(ToggleEquipGroups group)
    {
        string empty = group == ToggleEquipGroups.Goods ? "UI_Fitting_HoldEmpty" : $"UI_Fitting_No_{group}";
        List.EmptyText = empty.Translate();
        List.Show(player.ship.storage.HoldContents(group));
        filling.Value = 1 - (float)player.ship.FreeSpace() / player.ship.HullSize;
        filling.Colour = player.ship.FreeSpace() < 0 ? Palette.Hostile : Palette.Gold;
    }

    protected override void Update() => Height = List.Listed.Count == 0
        ? EmptyHeight
        : MathF.Min(MostHeight, HeadHeight + List.Listed.Count * RowStep + Padding.Bottom);

    /// <summary>What a port would pay. Nobody buys anything in space.</summary>
    private void ShowPrice(ItemRow row, Item item) => row.Value = player.port is { Owner: not OwnerType.None }
        ? Numbers.Grouped(Orders.SellCost(item) * (item is Goods goods ? goods.count : 1))
        : "";
}
