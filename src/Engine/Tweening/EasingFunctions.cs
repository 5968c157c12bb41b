using static Vexils.Engine.Tweening.EaseType;

namespace Vexils.Engine.Tweening;

/// <param name="cDuration">The time that has passed.</param>
/// <param name="aDuration">The whole time.</param>
public delegate float EaseFuncDelegate(float change, float start, float cDuration, float aDuration);

/// <summary>The classic easing curves. Each family is one curve that leaves softly, mirrored for the rest.</summary>
public static class EasingFunctions
{
    private static readonly Dictionary<EaseType, EaseFuncDelegate> funcList =
        Enum.GetValues<EaseType>().ToDictionary(type => type, Scaled);

    public static EaseFuncDelegate GetFunction(EaseType type) => funcList[type];

    /// <summary>How far a movement has come after a share of its time.</summary>
    public static float At(this EaseType type, float share) => type switch
    {
        EaseInQuad or EaseInCubic or EaseInQuart or EaseInQuint or EaseInSine or EaseInExpo or EaseInCircular
            or EaseInBack => Leaving(type, share),
        EaseOutQuad or EaseOutCubic or EaseOutQuart or EaseOutQuint or EaseOutSine or EaseOutExpo or EaseOutCircular
            or EaseOutBack => 1 - Leaving(type, 1 - share),
        _ => share < .5f ? Leaving(type, 2 * share) / 2 : 1 - Leaving(type, 2 - 2 * share) / 2,
    };

    private static float Leaving(EaseType family, float t) => family switch
    {
        <= EaseInOutQuad => t * t,
        <= EaseInOutCubic => t * t * t,
        <= EaseInOutQuart => t * t * t * t,
        <= EaseInOutQuint => t * t * t * t * t,
        <= EaseInOutSine => 1 - MathF.Cos(t * MathF.PI / 2),
        <= EaseInOutExpo => MathF.Pow(2, 10 * (t - 1)),
        <= EaseInOutCircular => 1 - MathF.Sqrt(1 - t * t),
        _ => t * t * (4 * t - 3),
    };

    private static EaseFuncDelegate Scaled(EaseType type) =>
        (change, start, passed, whole) => start + change * type.At(passed / whole);
}
