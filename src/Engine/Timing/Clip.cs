namespace Vexils.Engine.Timing;

/// <summary>
/// A little play: something that changes over some seconds, and operations that are called on the way.
/// </summary>
/// <param name="Sample">Gets the share of the length that has passed, in every frame.</param>
public sealed record Clip(float Length, Action<float>? Sample = null)
{
    /// <summary>By rising time, in seconds.</summary>
    public IReadOnlyList<(float Time, Action Call)> Cues { get; init; } = [];

    public bool Loops { get; init; }
}
