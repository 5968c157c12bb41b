using Vexils.Game.Art.Views;
using Vexils.Game.Ui.Items;

namespace Vexils.Game.Ui.Scans;

/// <summary>What a scanner tells of another ship: its pilot, what it carries, and whom it has beaten.</summary>
public sealed class ShipScan : GameScreen
{
    private const float SideWidth = 392;

    private readonly Character actor;
    private readonly ShipChart chart = new() { Anchor = Anchor.Top, Y = 112 };
    private readonly ItemStrip strip = new()
    {
        Width = Length.Fill, Anchor = Anchor.BottomLeft, Margin = (446, 0, Sizes.Margin, Sizes.BelowPanels),
        Rod = Palette.Gold,
    };

    public ShipScan(Character actor) : base(ScreenType.SCAN_SHIP)
    {
        this.actor = actor;
        chart.Clicked = Choose;
        Add(chart, Pilot(), Deeds(), strip);
    }

    protected override void Refresh()
    {
        chart.Show(actor.ship, isScanned: true);
        var places = actor.ship.storage.Places(SlotType.Weapon).Concat(actor.ship.storage.Places(SlotType.Engine));
        if (chart.Chosen is null && places.FirstOrDefault(place => place.Item is not null) is { Item: not null } first)
            Choose(first);
    }

    private void Choose(ShipPlace place)
    {
        if (place.Item is not { } item)
            return;

        chart.Chosen = place;
        strip.Show(item, place.Kind == SlotType.Weapon
            ? "UI_Scan_Mount".Localize("<Number>", $"{place.Number + 1}")
            : "UI_Scan_Fitted".Translate(),
            extra: new ItemFact(ItemFacts.Price, Numbers.Grouped(Orders.SellCost(item))));
    }

    private void Call()
    {
        if (Player.IsLanded())
            Front.Flow.OpenTalk(new Call(actor));
        else
            Orders.SetOrderTalkToActor(actor);
    }

    private Panel Pilot()
    {
        var flag = Pictures.FlagOf(actor);
        var stage = Pictures.StageOf(actor);
        stage.Film.IsRound = false;
        var panel = new Panel
        {
            Width = SideWidth, Margin = (Sizes.Margin, Sizes.AbovePanels), Gap = 12,
            Rod = flag is { } owner ? Palette.Of(owner) : Palette.Neutral,
            Items =
            [
                new CameraView
                {
                    Width = Length.Fill, Height = 330, Camera = stage.Camera,
                    Margin = (-Sizes.PanelPadding, 3 - Sizes.PanelPadding, -Sizes.PanelPadding, 0),
                },
                new Row
                {
                    Width = Length.Fill, Gap = 16,
                    Items =
                    [
                        new FlagView(flag, 64) { Anchor = Anchor.Left, IsActive = flag is not null },
                        new Column
                        {
                            Width = Length.Fill, Anchor = Anchor.Left,
                            Items =
                            [
                                new TitleLabel(actor.Name) { Width = Length.Fill },
                                new PlainLabel(LocalizationManager.GetCharacterType(actor.characterType),
                                    colour: Attitudes.ColourOf(actor.relations.ToActor(Player).Value)),
                                new StrongLabel("UI_Target_WouldJoin".Translate(), TextSize.Label, Palette.Friendly)
                                {
                                    IsActive = Negotiation.WouldJoin(Player, actor),
                                },
                            ],
                        },
                    ],
                },
                new Rule(),
            ],
        };
        for (var skill = SkillType.Accuracy; skill <= SkillType.Leadership; skill++)
            panel.Add(new Row
            {
                Width = Length.Fill,
                Items =
                [
                    new NoteLabel(LocalizationManager.GetSkillName(skill), TextSize.Row) { Width = Length.Fill },
                    new SkillPips(actor.SkillCur(skill)) { Anchor = Anchor.Right },
                ],
            });
        return panel;
    }

    private Panel Deeds()
    {
        var known = actor.statistic;
        int freed = Enumerable.Range((int)OwnerType.Dirud, (int)OwnerType.None + 1)
            .Sum(owner => known.LiberationSystem[(OwnerType)owner]);
        var panel = new Panel
        {
            Width = SideWidth, Anchor = Anchor.TopRight, Margin = (0, Sizes.AbovePanels, Sizes.Margin, 0), Gap = 14,
            Items =
            [
                new Row
                {
                    Width = Length.Fill,
                    Items =
                    [
                        new TitleLabel("UI_Scan_ShipsBeaten".Translate()) { Width = Length.Fill },
                        new StrongLabel($"{known.killAllShip}", TextSize.Speech),
                    ],
                },
                new Rule(),
                new Fact("UI_Scan_Klings".Translate(), $"{known.killDominator}"),
                new Fact("UI_Scan_Pirates".Translate(), $"{known.killPirate}"),
                new Fact("UI_Scan_Warriors".Translate(), $"{known.killWarrior}"),
                new Fact("UI_Scan_Peaceful".Translate(), $"{known.killPacific}"),
                new Rule(),
                new Fact("UI_Scan_SystemsFreed".Translate(), $"{freed}"),
            ],
        };

        // In port everybody is busy but a steward who has settled there.
        if (Player.IsLanded() ? actor.IsRurerBoss() : !actor.isPlayer)
            panel.Add(new PennantButton("UI_Scan_Talk".Translate(), Icon.Talk, PennantKind.Gold)
            {
                Width = Length.Fill, Height = 58, Shortcut = Key.Enter, Click = Call,
            });
        return panel;
    }
}
