namespace Vexils.World.Orders;

// The screens that not everybody may open everywhere.
public sealed partial class PlayerController
{
    public bool OnShowMarketClick(bool goods) => WhyNoMarket() is { } reason
        ? RefuseFor(reason)
        : Front.Flow.OpenScreen(ScreenType.SHOP, goods ? ToggleEquipGroups.Goods : null);

    public string? WhyNoMarket() => player.GetIsConvicted() ? "UI_Convicted_DenyTrade".Translate() : null;

    public bool OpenHangar() => player.IsLanded() && Front.Flow.OpenScreen(ScreenType.HANGAR);
}
