using static Vexils.Engine.Input.InputGestureType;

namespace Vexils.Engine.Input;

public sealed partial class InputController
{
    /// <summary>
    /// A zoom's direction.Y for one notch of the wheel, as if two fingers had moved by so many pixels.
    /// </summary>
    public const float ZoomPerNotch = 20;

    private const float LongTapDuration = .7f;

    /// <summary>In units of the interface: a press that travels farther pans, and is no tap any more.</summary>
    private const float PanThreshold = 10;

    /// <summary>Notches that follow each other within this time are one gesture.</summary>
    private const float WheelRests = .3f;

    private InputTouch? touch;
    private double lastTapTime = double.NegativeInfinity;
    private Vector2 lastTapPlace;
    private int continousTapCount;
    private double? wheelTurnedAt;

    /// <param name="Follows">It came soon after the last tap, as far as the frames of that moment could tell.</param>
    /// <param name="WasHeld">
    /// The button was still down a frame later. A press shorter than that is never a long one, however slow the frame.
    /// </param>
    private record struct InputTouch(
        double StartTime, Vector2 StartPos, Vector2 StepPos, bool Follows, bool WasHeld = false, bool Moved = false);

    /// <summary>The number of a tap within its quick series: 2 for the second click of a double click.</summary>
    public int TapCount => continousTapCount;

    private static double Now => Clock.UnscaledTime;
    private static float Slack => PanThreshold * Screen.PixelsPerUnit;

    /// <summary>Forgets a press that is under way.</summary>
    public void Reset() => (touch, wheelTurnedAt) = (null, null);

    protected override void Update()
    {
        if (blockedInput)
            return;
        bool wasUnderWay = touch is not null || wheelTurnedAt is not null;
        if (Mouse.WentDown && !Mouse.IsOnWidget)
        {
            touch = new InputTouch(
                Now, Mouse.Position, Mouse.Position, Follows: Now - lastTapTime <= Mouse.DoubleClickGap);
            if (!wasUnderWay)
                Emit(GestureStart, Mouse.Position, default);
        }
        else if (touch is { } held)
        {
            if (Mouse.IsDown)
                Hold(held);
            else
                Lift(held);
        }
        if (Mouse.RightClicked && !Mouse.IsOnWidget && touch is null)
            Emit(RightTap, Mouse.Position, default);
        FollowWheel();
        if (wasUnderWay && touch is null && wheelTurnedAt is null)
            Emit(GestureEnd, default, default);
    }

    private void Hold(InputTouch held)
    {
        var travel = Mouse.Position - held.StartPos;
        touch = held with { WasHeld = true };
        if (held.Moved || travel.Length() > Slack)
        {
            touch = held with { StepPos = Mouse.Position, WasHeld = true, Moved = true };
            Emit(Pan, held.StepPos, Mouse.Position - held.StepPos);
        }
        if (Now - held.StartTime >= LongTapDuration)
            Emit(LongTap, Mouse.Position, travel);
    }

    private void Lift(InputTouch held)
    {
        touch = null;
        Vector2 place = Mouse.Position, travel = place - held.StartPos;
        if (held.Moved || travel.Length() > Slack || held.WasHeld && Now - held.StartTime >= LongTapDuration)
            return;

        bool goesOn = held.Follows && Vector2.Distance(place, lastTapPlace) <= 2 * Slack;
        (continousTapCount, lastTapTime, lastTapPlace) = (goesOn ? continousTapCount + 1 : 1, Now, place);
        Emit(Tap, place, travel);
        if (continousTapCount == 2)
            Emit(DoubleTap, place, travel);
        if (continousTapCount == 4)
            Emit(QuadrupleTap, place, travel);
    }

    private void FollowWheel()
    {
        if (Now - wheelTurnedAt > WheelRests)
            wheelTurnedAt = null;
        if (Mouse.Wheel == 0 || Mouse.IsOnWidget || IsZoomBlocked)
            return;
        if (touch is null && wheelTurnedAt is null)
            Emit(GestureStart, Mouse.Position, default);
        wheelTurnedAt = Now;
        Emit(Mouse.Wheel > 0 ? ZoomIn : ZoomOut, Mouse.Position, new Vector2(0, MathF.Abs(Mouse.Wheel) * ZoomPerNotch));
    }
}
