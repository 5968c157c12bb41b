using Vexils.Game.Art.Stages;
using Vexils.Game.Ui.Guidance;
using Vexils.Game.Ui.Items;

namespace Vexils.Game.Ui.Market;

/// <summary>What the port sells and what it would buy, in seven groups.</summary>
public sealed class MarketController : GameScreen
{
    /// <summary>Prices are read in front of the hall, so it steps back.</summary>
    private const float HallBlur = 4;

    private readonly GroupTabs tabs;
    private readonly GoodsPage goods = new();
    private readonly HullPage hulls = new();
    private readonly EquipmentPage equipment = new();

    private static ToggleEquipGroups lastUsed = ToggleEquipGroups.Goods;

    /// <param name="group">Unless given, the goods if there are any aboard, else the tab that was used last.</param>
    public MarketController(ToggleEquipGroups? group) : base(ScreenType.SHOP)
    {
        tabs = new GroupTabs("UI_Tabs_Goods".Translate(), Open).AsSpots(SpotName.MarketGroup);
        Add(goods, hulls, equipment, tabs);
        tabs.Open(group ?? (Player.ship.GetGoodsArray().Any(kind => kind.count > 0)
            ? ToggleEquipGroups.Goods : lastUsed));
        Front.Telemetry.LogEvent("FUNNEL_USERSCRIPTS_SHIPFIT_SHOPSCREEN_SHOPENTER");
    }

    /// <summary>The open tab.</summary>
    public ToggleEquipGroups propState { get; private set; }

    /// <summary>Of the panels that show what is the player's.</summary>
    public static Colour OwnRod => Palette.Of((Owner)Player.pilotRace);

    private static Colour PortRod =>
        Player.port is { } port && Allegiance.OfPort(port) is { } flag ? Palette.Of(flag) : Palette.Neutral;

    /// <summary>The panel at the left, with what the port offers.</summary>
    public static ListPanel WarePanel(WareList wares) =>
        Hang(new ListPanel("UI_Shop_ForSale".Translate(), "UI_Shop_Price".Translate())
        {
            Width = 560, Items = [wares.AsSpots(SpotName.Ware)],
        });

    /// <summary>Hangs the port's own panel beside the tabs.</summary>
    public static T Hang<T>(T panel) where T : Panel
    {
        (panel.Height, panel.Rod) = (Length.Fill, PortRod);
        panel.Margin = (Sizes.BesideTabs, Sizes.AbovePanels, 0, Sizes.BelowPanels);
        return panel;
    }

    /// <summary>Hangs the panel that speaks of the choice at the right edge.</summary>
    public static T HangRight<T>(T panel) where T : Panel
    {
        (panel.Anchor, panel.Width, panel.Height) = (Anchor.TopRight, ItemPanel.UsualWidth, Length.Fill);
        (panel.Margin, panel.Rod) = ((0, Sizes.AbovePanels, Sizes.Margin, Sizes.BelowPanels), Palette.Gold);
        return panel;
    }

    protected internal override Stage CreateStage()
    {
        if (Player.port is not { } port || Pictures.StageOf(port, parent: this) is not AudienceStage stage)
            return base.CreateStage();
        stage.Speaker.Object.IsActive = false;
        (stage.Hall.Blur, stage.Hall.Banners) = (HallBlur, null);
        return stage;
    }

    protected override void Refresh()
    {
        if (goods.IsActive)
            goods.Refresh();
        else if (hulls.IsActive)
            hulls.Refresh();
        else
            equipment.Refresh();
        foreach (var group in Enum.GetValues<ToggleEquipGroups>())
            tabs.Mark(group, ShopNews.Current?.Has(group) == true);
    }

    private void Open(ToggleEquipGroups group)
    {
        propState = lastUsed = group;
        ShopNews.Current?.See(group);
        goods.IsActive = group == ToggleEquipGroups.Goods;
        hulls.IsActive = group == ToggleEquipGroups.Hull;
        equipment.IsActive = !goods.IsActive && !hulls.IsActive;
        hulls.Open();
        equipment.Open(group);
        RefreshSoon();
    }
}
