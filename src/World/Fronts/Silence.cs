namespace Vexils.World.Fronts;

/// <summary>Nobody is looking: each member of a front says in its own body what happens then.</summary>
public sealed class Silence : IMovieService, INotices, IBusy, IReadouts, IPlayerFlow, ITelemetry
{
    public static readonly Silence Instance = new();
}
