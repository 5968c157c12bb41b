namespace Vexils.Engine.Input;

/// <summary>The mouse in this frame.</summary>
public static class Mouse
{
    private const float UsualDoubleClickGap = .4f;

    private static bool isRightDown;
    private static double lastPress;

    /// <summary>In pixels from the window's upper left corner.</summary>
    public static Vector2 Position { get; private set; } = new(-1);
    public static bool IsDown { get; private set; }
    public static bool WentDown { get; private set; }
    public static bool WentUp { get; private set; }

    /// <summary>Seconds between the last press of the button and the one before it.</summary>
    public static double PressGap { get; private set; } = double.MaxValue;

    /// <summary>The right button clicks as it goes down: there is nothing that it drags.</summary>
    public static bool RightClicked { get; private set; }
    /// <summary>Notches; positive is away from the player.</summary>
    public static float Wheel { get; private set; }

    /// <summary>
    /// The longest gap between the clicks of a double click, in seconds. Slow frames see the clicks farther apart.
    /// </summary>
    internal static double DoubleClickGap => Math.Max(UsualDoubleClickGap, 3 * Clock.UnscaledDelta);

    /// <summary>The pointer is over a widget, or holds one: the scene has to leave it alone.</summary>
    public static bool IsOnWidget { get; internal set; }

    internal static void Follow(HandState hand)
    {
        (WentDown, WentUp) = (hand.IsButtonDown && !IsDown, !hand.IsButtonDown && IsDown);
        (Position, IsDown, Wheel) = (hand.Pointer, hand.IsButtonDown, hand.Wheel);
        (RightClicked, isRightDown) = (hand.IsRightButtonDown && !isRightDown, hand.IsRightButtonDown);
        IsOnWidget = false;
        if (WentDown)
            (PressGap, lastPress) = (Clock.UnscaledTime - lastPress, Clock.UnscaledTime);
    }
}
