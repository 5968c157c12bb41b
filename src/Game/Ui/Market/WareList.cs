using Vexils.Game.Ui.Items;

namespace Vexils.Game.Ui.Market;

/// <summary>What the port sells of one group; when that is nothing, where to go for it.</summary>
public sealed class WareList : ItemList
{
    private readonly Player player = GameController.Instance.player!;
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
        Rows.Add(route);
    }

    public void Show(ToggleEquipGroups group)
    {
        Show((Orders.GetEquipShopList() ?? []).Where(ware => Item.GetToggleEquipGroupByType(ware.type) == group)
            .BestFirst(player.ship));
        var seller = Listed.Count > 0 || group == ToggleEquipGroups.Artefacts ? null : player.NearestBetter(group);
        EmptyText = group == ToggleEquipGroups.Artefacts ? "UI_Shop_NoArtefacts".Translate()
            : seller is null ? "UI_Shop_Empty".Translate()
            : "UI_Shop_Elsewhere".Localize("<Port>", seller.Name, "<Star>", seller.GetStar().name);
        (route.IsActive, route.Click) = (seller is not null, () => JournalRoutes.ToPort(seller!));
    }
}
