namespace Vexils.World.Foundation.Clocks;

/// <summary>A stopwatch in seconds of real time.</summary>
public sealed class EngineTimer
{
    private float started;

    public void Start() => started = RealTime.SinceStartup;

    /// <summary>The seconds since the last start.</summary>
    public float Stop() => RealTime.SinceStartup - started;

    /// <summary>The whole seconds since the last start.</summary>
    public int GetTimeElapsed() => (int)Stop();
}
