using Vexils.Game.Art.Stages;

namespace Vexils.Game.Art.Views;

/// <summary>A portrait, a thing, a hull or a medal as a widget, as large as fits.</summary>
public sealed class StillView(Still? still = null) : Widget
{
    public Still? Still { get; set; } = still;
    public Colour Tint { get; set; } = Colour.White;

    protected override void Draw(Canvas canvas)
    {
        if (Still is null)
            return;
        var size = new Vector2(1, Still.Aspect) * MathF.Min(Bounds.Width, Bounds.Height / Still.Aspect);
        using var _ = canvas.Directly();
        Still.Draw(new Rect(Bounds.Centre - size / 2, size), Tint.Fade(canvas.Opacity));
    }
}
