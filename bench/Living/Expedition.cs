using Vexils.World.Ai.Strategy.Liberators;

namespace Vexils.Bench.Living;

/// <summary>What becomes of a squad that sets out to free a star.</summary>
internal sealed class Expedition(LiberatorGroupAI squad)
{
    private readonly Star enemy = squad.enemyStar!;
    private readonly StarOwners occupier = squad.enemyStar!.status.owners;
    private readonly HashSet<Character> members = [.. squad.actors];
    private readonly Dictionary<Character, int> arrivals = [];
    private readonly int start = Galaxy.Instance.turn;

    private int? freed;

    public int Age => Galaxy.Instance.turn - start;

    public bool HasFreedItsStar => freed is not null;

    /// <summary>Days from the first to the middle arrival; none when nobody arrived.</summary>
    public int? Spread =>
        arrivals.Values.Order().ToArray() is [var first, ..] days ? days[days.Length / 2] - first : null;

    public void NoteDay()
    {
        members.UnionWith(squad.actors);
        foreach (var ship in members.Where(ship => ship.isAlive && ship.CurrentStar == enemy))
            arrivals.TryAdd(ship, Age);
        if (enemy.status.owners == StarOwners.Normals)
            freed ??= Age;
    }

    public override string ToString() =>
        $"{members.Count} ships against {occupier}, arrived on days {string.Join(' ', arrivals.Values.Order())}: "
        + $"{members.Count(ship => ship.isAlive)} came back, "
        + (freed is null ? "the star did not fall" : $"the star fell on day {freed}");
}
