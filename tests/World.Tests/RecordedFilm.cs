namespace Vexils.World.Tests;

/// <summary>A film that only keeps what it is told.</summary>
internal sealed class RecordedFilm : IMovieService
{
    public List<MovieEvent> Events { get; } = [];

    public ILogicObject? Seen { get; private set; }

    public PathResult? Course { get; private set; }

    public void AddEvent(MovieEvent happening, bool immediate = true) => Events.Add(happening);

    public void AddBeforePlayerTurnEvent(MovieEvent happening) => Events.Add(happening);

    public void ShowPlayerPath(PathResult path) => Course = path;

    public void LookAt(ILogicObject logic) => Seen = logic;
}
