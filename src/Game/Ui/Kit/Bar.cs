namespace Vexils.Game.Ui.Kit;

/// <summary>A strip along the lower edge of the screen. It has neither notch nor rod, only a thread on top.</summary>
public class Bar : Row
{
    public Bar() => (IsSolid, Height, Padding, Gap) = (true, Sizes.BarHeight, (Sizes.SmallGap, 6), Sizes.SmallGap);

    protected override void Draw(Canvas canvas)
    {
        canvas.Box(Bounds, Cloths.Banner);
        canvas.Fill(Bounds with { Height = 2 }, Palette.Thread.Fade(.55f));
    }
}
