using Vexils.Game.Art.Stages;

namespace Vexils.Game.Ui.Loading;

/// <summary>
/// The title's picture while it can't be drawn yet: the edge of its planet, in its place, and a thread that is sewn
/// along it to where the sun will rise.
/// </summary>
public sealed class Horizon : Widget
{
    /// <summary>Where the planet's edge enters the picture and leaves it, clockwise from its right.</summary>
    private const float Left = -2.42f, Right = -.86f;

    private static readonly Colour dark = Colour.Rgb(0x05080E), dawn = Colour.Rgb(0x542B22),
        ground = Colour.Rgb(0x070B11), air = Colour.Rgb(0x5F8FA8);

    public Horizon() => (Width, Height, IgnoresInput) = (Length.Fill, Length.Fill, true);

    /// <summary>How far the thread has come, from 0 to 1.</summary>
    public float Sewn { get; set; } = 1;

    protected override void Draw(Canvas canvas)
    {
        const float radius = TitleScene.PlanetRadius;
        var centre = TitleScene.PlanetCentre + new Vector2(Bounds.Width - Screen.DesignWidth, 0);
        canvas.Gradient(Bounds, dark, dawn, isSideways: true);
        canvas.Disc(centre, radius, ground);
        canvas.Arc(centre, radius, Left, Right, 1.4f, air.Fade(0), endColour: air);
        float needle = float.Lerp(Left, TitleScene.SunriseAngle, Sewn);
        canvas.Arc(centre, radius, Left, needle, 3, Palette.Gold.Fade(.15f), new Dash(22, .62f), Palette.Gold);
        canvas.Disc(Canvas.OnCircle(centre, radius, needle), 4, Palette.Bone);
    }
}
