namespace Vexils.Game.Sound;

/// <summary>
/// Keeps a big battle from being louder than a small one: shots that start together share one loudness, and start one
/// after the other. Five at the same moment would be a single one that clips.
/// </summary>
/// <param name="young">Seconds in which a sound is at its loudest.</param>
public sealed class Crowd(double young)
{
    private const double Apart = 0.045;
    private const int Most = 5;

    private readonly Queue<double> starts = new();
    private double latest = double.NegativeInfinity;

    /// <summary>
    /// The volume for a sound that would start now, 0 when there are enough already, and the seconds it has to wait.
    /// </summary>
    public (float Volume, float Wait) Admit(double now)
    {
        while (starts.TryPeek(out double oldest) && now - oldest >= young)
            starts.Dequeue();
        if (starts.Count >= Most)
            return (0, 0);

        latest = Math.Max(now, latest + Apart);
        starts.Enqueue(latest);
        return (1 / MathF.Sqrt(starts.Count), (float)(latest - now));
    }
}
