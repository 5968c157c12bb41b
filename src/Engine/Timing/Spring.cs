namespace Vexils.Engine.Timing;

/// <summary>A critically damped spring, solved exactly, so that the way is the same at every frame rate.</summary>
public static class Spring
{
    /// <param name="gap">From the goal to where the thing is.</param>
    /// <param name="smoothTime">About how long it takes to catch up, in seconds.</param>
    public static void Pull(ref Vector4 gap, ref Vector4 speed, float smoothTime, float seconds)
    {
        float stiffness = 2 / smoothTime, decay = MathF.Exp(-stiffness * seconds);
        var pull = (speed + gap * stiffness) * seconds;
        (gap, speed) = ((gap + pull) * decay, (speed - pull * stiffness) * decay);
    }
}
