using Vexils.Game.Ui.Items;

namespace Vexils.Game.Ui.Market;

/// <summary>What the port sells of one group; when nothing of it is better than what is fitted, where to go.</summary>
public sealed class WareList : ItemList
{
    private readonly Player player = GameController.Instance.player!;
    private readonly Paragraph elsewhere = new(colour: Palette.Dim) { Margin = (8, 14, 0, 0) };
    private readonly PennantButton route = new("UI_Journal_LayRoute".Translate(), Icon.Route)
    {
        Width = Length.Fill, Margin = (0, 14, 0, 0),
    };

    public WareList()
    {
        Ship = player.ship;
        Dress = (row, ware) =>
        {
            row.Value = Numbers.Grouped(Orders.BuyCost(ware));
            row.IsTooDear = !Orders.CanBuy(ware, 1);
        };
        Rows.Add(elsewhere, route);
    }

    public void Show(ToggleEquipGroups group)
    {
        Show((Orders.GetEquipShopList() ?? []).Where(ware => Item.GetToggleEquipGroupByType(ware.type) == group)
            .BestFirst(player.ship));
        bool isArtefacts = group == ToggleEquipGroups.Artefacts,
            hasBetter = Listed.OfType<Equipment>().Any(ware => ItemComparison.IsBetterThanFitted(ware, player.ship));
        var seller = isArtefacts || hasBetter ? null : player.NearestBetter(group);
        EmptyText = (isArtefacts ? "UI_Shop_NoArtefacts" : seller is null ? "UI_Shop_Empty" : "UI_Shop_None")
            .Translate();
        elsewhere.IsActive = route.IsActive = seller is not null;
        elsewhere.Text = seller is null ? ""
            : "UI_Shop_Elsewhere".Localize("<Port>", seller.Name, "<Star>", seller.GetStar().name);
        route.Click = () => JournalRoutes.ToPort(seller!);
    }
}
