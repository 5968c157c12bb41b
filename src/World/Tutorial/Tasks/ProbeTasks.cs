/*
 * Leads the player through buying a probe, sending it to an unowned planet and collecting what has
 * been found. The last two tasks share one path: Nearest picks a planet by a given test, and
 * WayToWork names either the work itself or the way there. All state is read from the world at
 * each call.
 */
namespace Vexils.World.Tutorial.Tasks;

internal sealed class ProbeTasks : TaskTopic
{
    public override TutorialTask[] All { get; } =
    [
        new("BuyExplorer")
        {
            // The price, the hold and the number of probes must all allow it: with a limit of 2
            // and 2 in the game, 2 < 2 fails. Station is dereferenced unchecked, so Fits has to
            // hold first.
            Event = "ContextTask3600_ZondBuy", After = [("Jump", 0)],
            Fits = () => IsAtOrNear(TShipType.ScienceBase) && GameScenario.SinceBaseFirstDialFinished(),
            IsWithinMeans = () => Station(TShipType.ScienceBase)!.explorer is { } probe && Affords(probe.GetCost())
                && probe.GetSize() <= Ship.FreeSpace()
                && Galaxy.Instance.SatelliteInGame() < Player.SatelliteMayControl(),
            Done = On<PlayerBoughtItemEvent>(bought => bought.Item is Explorer),
            Next = () => WayToOffer(Station(TShipType.ScienceBase), "FormRuins_SB_Satellite_PlayerOk",
                "FormRuins_SB_Satellite_PlayerProbeBuy", "FormRuins_SB_Satellite_PlayerSend"),
        },
        new("UseExplorer")
        {
            Event = "ContextTask3700_PlanetResearch",
            Fits = () => Ship.GetExplorerList().Count > 0 && Nearest(Probes.CanAddExplorer) is not null,
            Done = On<ExplorerEvent>(probe => probe.Added),
            Next = () => WayToWork(Probes.CanAddExplorer, new(SpotName.SendProbe, Ship.GetExplorerList()[0])),
        },
        new("PlanetHarvesting")
        {
            Event = "ContextTask3800_TakeFound",
            Fits = () => EmptyPlanet is { } planet ? Probes.HasLostItems(planet)
                : IsInSpace && Nearest(Probes.HasLostItems) is not null,
            Done = On<PlayerTookExploredItemsEvent>(_ => true),
            Next = () => WayToWork(Probes.HasLostItems, new(SpotName.TakeFinds)),
        },
    ];

    private static IExplorerService Probes => ServiceLocator.Get<IExplorerService>();

    /// <summary>
    /// Null when no unowned planet in this star suits; WayTo passes that null on. Squared distances
    /// suffice, as only their order matters.
    /// </summary>
    private static Planet? Nearest(Func<Planet, bool> suits) => Here.planetList
        .Where(planet => planet.owner == OwnerType.None && suits(planet)).MinBy(planet => Away(planet.Position));

    /// <summary>To the nearest planet where it can be done, unless the player is on one.</summary>
    private static Spot? WayToWork(Func<Planet, bool> suits, Spot work) =>
        EmptyPlanet is { } planet && suits(planet) ? work : WayTo(Nearest(suits));
}
