using System.Diagnostics;

namespace Vexils.World.Time;

/// <summary>Tells once that the player has gone away, and for how many seconds when the player is back.</summary>
public sealed class ApplicationPauseHandler : Singleton<ApplicationPauseHandler>
{
    private long? timeAtPause;

    public event Action? ApplicationPaused;

    public event Action<float>? ApplicationResumed;

    public bool IsPaused => timeAtPause is not null;

    public void SetPaused(bool paused)
    {
        if (paused && timeAtPause is null)
        {
            timeAtPause = Stopwatch.GetTimestamp();
            ApplicationPaused?.Invoke();
        }
        else if (!paused && timeAtPause is { } since)
        {
            timeAtPause = null;
            ApplicationResumed?.Invoke((float)Stopwatch.GetElapsedTime(since).TotalSeconds);
        }
    }
}
