using Vexils.Game.Art.Stages;
using Vexils.Game.Ui.Guidance;
using Vexils.Game.Ui.Items;

namespace Vexils.Game.Ui.Explorations;

/// <summary>
/// A planet that belongs to nobody: the probes above it, those in the hold, and what they have found.
/// </summary>
public sealed partial class Exploration : GameScreen
{
    private readonly Planet planet;
    private readonly ProbeStage stage;
    private readonly Label[] orbitNames = new Label[ProbeStage.OrbitCount];

    /// <summary>Where the next probe goes: the first that is free, unless the player has chosen another.</summary>
    private int orbit = Equipment.NoSlot;
    private Equipment? chosen;

    public Exploration(Planet planet) : base(ScreenType.UNINHABITED_PLANET)
    {
        this.planet = planet;
        stage = new ProbeStage(Pictures.DesignOf(planet), Pictures.SkyOf(planet.star), this);
        BuildLayout();
    }

    private static IExplorerService Probes => ServiceLocator.Get<IExplorerService>();

    private Explorer? ProbeOn(int place) => Probes.GetExplorers(planet).Find(probe => probe.propSlotNum == place);

    protected override void Refresh()
    {
        if (chosen is not null && !Player.ship.Contains(chosen) && !Finds.Contains(chosen)
            && !Probes.GetExplorers(planet).Contains(chosen))
            chosen = null;

        if (orbit == Equipment.NoSlot)
        {
            orbit = Enumerable.Range(0, ProbeStage.OrbitCount)
                .FirstOrDefault(place => ProbeOn(place) is null, Equipment.NoSlot);
        }

        ShowProgress();
        orbits.Replace(Enumerable.Range(0, ProbeStage.OrbitCount).Select(OrbitRow));
        hold.Rows.Replace(HoldRows());
        ShowFinds();
        ShowStage();
        ShowChosen();
    }

    protected override bool OnKey(Key key)
    {
        if (key is < Key.D1 or > Key.D3)
            return false;
        ChooseOrbit(key - Key.D1);
        return true;
    }

    private List<Equipment> Finds => Probes.GetLostItems(planet) ?? [];

    private void ChooseOrbit(int place)
    {
        (orbit, chosen) = (place, ProbeOn(place));
        RefreshSoon();
    }

    private void Choose(Equipment item)
    {
        chosen = chosen == item ? null : item;
        RefreshSoon();
    }

    private void Send(Explorer probe)
    {
        if (Orders.Do(Orders.SendingProbe(probe, orbit)))
            orbit = Equipment.NoSlot;
        RefreshSoon();
    }

    private void ShowStage()
    {
        for (int i = 0; i < ProbeStage.OrbitCount; i++)
        {
            var probe = ProbeOn(i);
            var colour = planet.propExplored ? Palette.Friendly
                : probe is null ? Palette.Gold.Fade(i == orbit ? 1 : .65f)
                : probe.propBroken ? Palette.Hostile
                : Palette.Cubits;
            stage.Show(i, probe is null ? null : Pictures.ModelOf(probe), colour);
            orbitNames[i].Text = probe?.propName ?? "UI_Exploration_Free".Translate();
            orbitNames[i].Colour = probe is null && i != orbit && !planet.propExplored ? Palette.Dim : colour;
            orbitNames[i].Position = stage.LabelPlace(i);
        }
    }

    private void ShowChosen()
    {
        about.IsActive = aboutActions.IsActive = found.IsActive && chosen is not null;
        if (found.IsActive || chosen is null)
            panel.Close();
        if (chosen is null)
            return;

        var last = chosen is Explorer probe
            ? new Fact("UI_Exploration_Lasts".Translate(), Numbers.Grouped(probe.DaysOfWork))
            : new Fact(ItemFacts.Price.Translate(), Numbers.Grouped(Orders.SellCost(chosen)));
        if (!found.IsActive)
        {
            panel.Show(chosen, Player.ship);
            panel.Extra.Replace([last]);
            panel.Actions.Replace(ActionsFor(chosen));
            return;
        }

        var card = ItemCard.Of(chosen, Player.ship);
        about.Replace(
        [
            new Rule(), new TitleLabel(chosen.propName), new Paragraph(card.Story, TextSize.Label, Palette.Straw),
            .. card.Facts.Select(fact => new Fact(fact.Name, fact.ValueText())), last,
        ]);
        aboutActions.Replace(ActionsFor(chosen));
    }

    private IEnumerable<Widget> ActionsFor(Equipment item)
    {
        if (item is Explorer probe)
        {
            yield return Player.ship.Contains(probe)
                ? new DeedButton("UI_Exploration_Send".Translate(), Icon.Land,
                    () => Orders.SendingProbe(probe, orbit), () => Send(probe),
                    planet.propExplored ? PennantKind.Plain : PennantKind.Gold).AsSpot(SpotName.SendProbe, probe)
                : new DeedButton("UI_Exploration_TakeBack".Translate(), Icon.Hold, () => Orders.RecallingProbe(probe));
            yield break;
        }

        yield return new DeedButton("UI_Exploration_Take".Translate(), Icon.Hold, () => Orders.TakingFinds([item]),
            kind: PennantKind.Gold);
        yield return new DeedButton("UI_Exploration_Drop".Translate(), Icon.Exit, () => Orders.DroppingFind(item),
            click: () => UIManager.Instance.ShowYesNoWindow("FormShip_LDrop".Translate(),
                "ThrowItemKey".Localize("<Name>", item.propName), yes =>
                {
                    if (yes)
                        Orders.Do(Orders.DroppingFind(item));
                })) { Width = Length.Share(.75f) };
    }
}
