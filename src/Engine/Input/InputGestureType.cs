namespace Vexils.Engine.Input;

/// <summary>A mouse makes neither swipes nor pinches; its wheel zooms.</summary>
public enum InputGestureType
{
    Tap, LongTap, DoubleTap, Swipe, PinchIn, PinchOut, QuadrupleTap, Pan, GestureStart, GestureEnd, ZoomIn, ZoomOut,
    RightTap,
}

[Flags]
public enum InputGestureTypeMask
{
    Tap = 1 << InputGestureType.Tap,
    LongTap = 1 << InputGestureType.LongTap,
    DoubleTap = 1 << InputGestureType.DoubleTap,
    Swipe = 1 << InputGestureType.Swipe,
    PinchIn = 1 << InputGestureType.PinchIn,
    PinchOut = 1 << InputGestureType.PinchOut,
    QuadrupleTap = 1 << InputGestureType.QuadrupleTap,
    Pan = 1 << InputGestureType.Pan,
    GestureStart = 1 << InputGestureType.GestureStart,
    GestureEnd = 1 << InputGestureType.GestureEnd,
    ZoomIn = 1 << InputGestureType.ZoomIn,
    ZoomOut = 1 << InputGestureType.ZoomOut,
    RightTap = 1 << InputGestureType.RightTap,
}
