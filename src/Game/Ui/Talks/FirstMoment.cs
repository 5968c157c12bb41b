namespace Vexils.Game.Ui.Talks;

/// <summary>
/// Lies over a talk that has opened by itself. A key that was meant for something else must not answer it.
/// </summary>
public sealed class FirstMoment : Widget
{
    /// <summary>So that the slow frame in which a talk appears doesn't use the moment up.</summary>
    private const float LongestFrame = .05f;

    private float secondsLeft = .4f;

    protected override void Update()
    {
        secondsLeft -= MathF.Min(Clock.UnscaledDelta, LongestFrame);
        if (secondsLeft <= 0)
            Destroy();
    }

    protected override bool OnKey(Key key) => true;
}
