namespace Vexils.Game.Ui.Items;

/// <summary>
/// A gold thread from what is chosen to what is said of it. It runs in the gap between the two, and draws itself when
/// there is something new to tie. Add it after the panels, over which it lies.
/// </summary>
/// <param name="from">None while nothing is chosen.</param>
public sealed class Tie(Func<Rect?> from, Func<Rect?> to) : Widget
{
    private const float Seconds = .18f;

    private float drawn;

    /// <summary>How far before its end it turns; unless set, half way.</summary>
    public float? LastStretch { get; init; }

    protected override void Update() =>
        drawn = from() is null || to() is null ? 0 : MathF.Min(1, drawn + Clock.UnscaledDelta / Seconds);

    protected override void Draw(Canvas canvas)
    {
        if (drawn <= 0 || from() is not { } start || to() is not { } end)
            return;
        bool isRightwards = end.Centre.X > start.Centre.X;
        Vector2 a = canvas.Snap(start.At(isRightwards ? Anchor.Right : Anchor.Left));
        Vector2 b = canvas.Snap(end.At(isRightwards ? Anchor.Left : Anchor.Right));
        var bend = LastStretch is { } last ? b - new Vector2(isRightwards ? last : -last, 0) : (a + b) / 2;
        float gap = canvas.Snap(bend).X;
        DrawShare(canvas, [a, new(gap, a.Y), new(gap, b.Y), b], Ease.Out(drawn));
        canvas.Diamond(a, 4, Palette.Gold);
        if (drawn >= 1)
            canvas.Diamond(b, 4, Palette.Gold);
    }

    private static void DrawShare(Canvas canvas, ReadOnlySpan<Vector2> points, float share)
    {
        float left = 0;
        for (int i = 1; i < points.Length; i++)
            left += Vector2.Distance(points[i - 1], points[i]);
        left *= share;
        for (int i = 1; i < points.Length && left > 0; i++)
        {
            float length = Vector2.Distance(points[i - 1], points[i]);
            if (length > 0)
                canvas.Line(points[i - 1], Vector2.Lerp(points[i - 1], points[i], MathF.Min(1, left / length)), 2,
                    Palette.Gold);
            left -= length;
        }
    }
}
