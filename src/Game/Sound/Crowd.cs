namespace Vexils.Game.Sound;

/// <summary>
/// Keeps a big battle from being louder than a small one: shots that start together share one loudness.
/// </summary>
public sealed class Crowd
{
    private const double Young = 0.3;
    private const int Most = 5;

    private readonly Queue<double> starts = new();

    /// <summary>The volume for a sound that would start now; 0 when there are enough already.</summary>
    public float Admit(double now)
    {
        while (starts.TryPeek(out double oldest) && now - oldest >= Young)
            starts.Dequeue();
        if (starts.Count >= Most)
            return 0;

        starts.Enqueue(now);
        return 1 / MathF.Sqrt(starts.Count);
    }
}
