namespace Vexils.World.Fronts;

/// <summary>
/// Whoever shows the world. Every front starts out silent, so that a galaxy can live without a window; the program puts
/// its own in at start-up, and they stay from game to game.
/// </summary>
public static class Front
{
    public static IMovieService Movie { get; set; } = Silence.Instance;

    public static INotices Notices { get; set; } = Silence.Instance;

    public static IBusy Busy { get; set; } = Silence.Instance;

    public static IReadouts Readouts { get; set; } = Silence.Instance;

    public static IPlayerFlow Flow { get; set; } = Silence.Instance;

    public static ITelemetry Telemetry { get; set; } = Silence.Instance;

    public static void FallSilent()
    {
        Movie = Silence.Instance;
        Notices = Silence.Instance;
        Busy = Silence.Instance;
        Readouts = Silence.Instance;
        Flow = Silence.Instance;
        Telemetry = Silence.Instance;
    }
}
