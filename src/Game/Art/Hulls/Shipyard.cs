using Vexils.Game.Art.Models;

namespace Vexils.Game.Art.Hulls;

/// <summary>Every hull that can be seen in the sky.</summary>
public static class Shipyard
{
    private static readonly Dictionary<Owner, HullFamily> families = new()
    {
        [Owner.Dirud] = new DirudHulls(),
        [Owner.Duvivu] = new DuvivuHulls(),
        [Owner.People] = new PeopleHulls(),
        [Owner.Zur] = new ZurHulls(),
        [Owner.Vize] = new VizeHulls(),
    };

    private static readonly Dictionary<object, HullModel> finished = [];

    public static IReadOnlyCollection<Owner> Races => families.Keys;

    /// <param name="accent">A captain's own colour in place of the race's.</param>
    public static HullModel Ship(Owner race, HullRole role, Colour? accent = null) =>
        Finished((race, role, accent), () => families[race].Plan(role, accent));

    public static HullModel Odd(OddHull kind, Colour? accent = null) =>
        Finished((kind, accent), () => OddHulls.Plan(kind, accent));

    /// <summary>All sizes are built alike; scale the object by <see cref="KlingHulls.ScaleOf"/>.</summary>
    public static HullModel Kling(Owner machine, KlingSize size) =>
        Finished((machine, size), () => KlingHulls.Plan(machine, size));

    public static HullModel Station(StationKind kind) => Finished(kind, () => StationHulls.Plan(kind));

    /// <summary>
    /// Has the usual hulls of the races and all stations made ahead of their first flight, one a frame.
    /// </summary>
    public static IEnumerator<Wait> Stock()
    {
        var ships = from race in Races from role in Enum.GetValues<HullRole>() select (Ship(race, role), Grade.Small);
        var stations = from kind in Enum.GetValues<StationKind>() select (Station(kind), Grade.Flight);
        foreach (var (hull, grade) in ships.Concat(stations))
        {
            do yield return Wait.NextFrame;
            while (Baking.IsBusy || !hull.Model.Prepare(grade));
        }
    }

    private static HullModel Finished(object key, Func<HullPlan> draw)
    {
        if (!finished.TryGetValue(key, out var hull))
            finished[key] = hull = new HullModel(draw());
        return hull;
    }
}
