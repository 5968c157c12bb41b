namespace Vexils.World.Ai.Brains;

/// <summary>
/// Walks once round a star's actors, beginning after one that the seed picks, so that none is always first.
/// </summary>
internal struct ActorRound
{
    private readonly List<Character> actors;
    private int index;
    private int left;

    /// <param name="star">Whose actors are walked.</param>
    /// <param name="seed">Picks the actor after which the walk begins.</param>
    /// <param name="skipLast">Leaves that actor out.</param>
    public ActorRound(Star star, int seed, bool skipLast = false)
    {
        actors = star.allActorsList;
        left = actors.Count - (skipLast ? 1 : 0);
        index = left > 0 ? MyRnd.Rnd(0, actors.Count - 1, seed) : 0;
    }

    public readonly Character Current => actors[index];

    public readonly ActorRound GetEnumerator() => this;

    public bool MoveNext()
    {
        GameUtils.NextI(ref index, 0, actors.Count - 1);
        return left-- > 0;
    }
}
