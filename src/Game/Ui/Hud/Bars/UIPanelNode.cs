namespace Vexils.Game.Ui.Hud.Bars;

/// <summary>The leaven that was handed in, and what the hold carries of each machine.</summary>
public sealed class UIPanelNode : Panel
{
    public UIPanelNode() => (Width, Rod, Padding, Gap) = (300, Palette.Nodes, (20, 18, 20, 24), 2);

    public void Init(Player player) => Replace(
    [
        new TitleLabel("UI_TopBar_Leaven".Translate(), TitleSize.Small) { Margin = (0, 0, 0, Sizes.SmallGap) },
        new Fact("UI_TopBar_LeavenAccount".Translate(), Numbers.Grouped(player.propNodCur)),
        new Fact("UI_TopBar_LeavenHold".Translate(), Numbers.Grouped(player.ship.NodesInStorage())),
        new Rule { Margin = (0, Sizes.SmallGap) },
        .. Enum.GetValues<RurerSeries>().Select(series => SeriesLine(series, player.ship.NodesByTypeInStorage(series))),
    ]);

    private static Row SeriesLine(RurerSeries series, int count)
    {
        var machine = IconResolver.GetFlag(series);
        return new Row
        {
            Width = Length.Fill, Gap = Sizes.SmallGap,
            Items =
            [
                new IconView(Icons.ChargeOf(machine), 20, Palette.Of(machine)),
                new Fact($"ShipType_Dominator_{series}_0".Translate(), Numbers.Grouped(count), TextSize.Note),
            ],
        };
    }
}
