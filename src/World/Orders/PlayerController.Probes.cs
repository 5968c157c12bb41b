namespace Vexils.World.Orders;

// Probes and what they find on planets that belong to nobody.
public sealed partial class PlayerController
{
    private static IExplorerService Probes => ServiceLocator.Get<IExplorerService>();

    /// <summary>Sets a probe down on the planet below; the one that has that orbit comes back.</summary>
    public Deed SendingProbe(Explorer probe, int orbit) => new(
        () => player.port is not Planet { owner: OwnerType.None } planet || !player.ship.Contains(probe)
                ? NotAboard()
            : MayReplaceProbe(planet, orbit) ? null
            : !Probes.CanAddExplorer(planet) ? "UI_Planet_Explorers_MaxAmount".Translate()
            : !Probes.ExplorerControlSkillEnough()
                ? "UI_Planet_Explorers_NoSkill".Localize("<SatMayCount>", $"{player.SatelliteMayControl()}")
            : null,
        () =>
        {
            var planet = (Planet)player.port!;
            if (ProbeOn(planet, orbit) is { } former)
                TakeProbe(planet, former);
            probe.propSlotNum = orbit;
            Probes.AddExplorer(planet, probe);
            player.ship.storage.RemoveExplorer(probe);
            player.UpdateInventory();
        });

    public Deed RecallingProbe(Explorer probe) => new(
        () => player.port is Planet planet && Probes.GetExplorers(planet).Contains(probe) ? null : NotAboard(),
        () => TakeProbe((Planet)player.port!, probe));

    /// <summary>Never fails for lack of room; an overloaded ship just can't take off.</summary>
    public Deed TakingFinds(IReadOnlyList<Equipment> finds) => new(
        () => Found().Count > 0 && finds.All(Found().Contains) ? null : NotAboard(),
        () =>
        {
            foreach (var find in finds)
            {
                Probes.RemoveLostItem((Planet)player.port!, find);
                player.AddToStorage(find);
                EventManager.FireEvent(new PlayerTookExploredItemsEvent(find));
            }
        });

    public Deed DroppingFind(Equipment find) => new(
        () => Found().Contains(find) ? null : NotAboard(),
        () =>
        {
            Probes.RemoveLostItem((Planet)player.port!, find);
            find.Destroy();
        });

    private static Explorer? ProbeOn(Planet planet, int orbit) =>
        Probes.GetExplorers(planet).Find(probe => probe.propSlotNum == orbit);

    /// <summary>There are no more probes at work afterwards than before, but there may be too many already.</summary>
    private bool MayReplaceProbe(Planet planet, int orbit) => ProbeOn(planet, orbit) is not null
        && Probes.CountExplorersOverPlanets() <= player.SatelliteMayControl();

    private List<Equipment> Found() => player.port is Planet planet ? Probes.GetLostItems(planet) ?? [] : [];

    private void TakeProbe(Planet planet, Explorer probe)
    {
        Probes.RemoveExplorer(planet, probe);
        probe.propSlotNum = Equipment.NoSlot;
        player.AddToStorage(probe);
    }
}
