namespace Vexils.World.Time;

/// <summary>Holds the running day after its next step, until it has ended.</summary>
public sealed class BlockRealtimeEvent
{
    private bool finished;

    public bool IsFinished() => finished;

    public void End() => finished = true;
}
