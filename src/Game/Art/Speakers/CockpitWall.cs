/*
 * Draws the backdrop behind a pilot: the banner of the given race first, then two windows that may
 * overlap it. Each measure is a fraction of the view's height, so the view's width has no say in
 * the layout.
 */
using Vexils.Game.Art.Flags;

namespace Vexils.Game.Art.Speakers;

/// <summary>What is behind a pilot: a banner, and a round window on each side.</summary>
internal sealed class CockpitWall(Owner race) : Renderer
{
    protected override void Draw(View view)
    {
        float size = view.Height;
        HallBanner.Draw(race, size * .24f, -size * .13f, size * .52f, size * 2.7f, phase: 1.2f, brightness: .4f);
        DrawWindow(new Vector2(-.02f, .4f) * size, size);
        DrawWindow(new Vector2(1.02f, .4f) * size, size);
    }

    private void DrawWindow(Vector2 centre, float size)
    {
        // One buffer serves four circles, so each is drawn before the next overwrites it.
        Span<Vector2> points = stackalloc Vector2[97];
        ThreadLine.Draw(Curves.Circle(points, centre, size * .27f), size * .006f, Palette.Thread.AsLight(.8f, .6f));
        // Three dashed rings inside the frame, at .255, .24 and .225 of the size.
        for (int i = 1; i < 4; i++)
        {
            ThreadLine.Draw(Curves.Circle(points, centre, size * (.27f - .015f * i)), size * .0014f,
                Palette.Of(race).AsLight(.8f, .4f), new Dash(size * .018f, .6f));
        }
    }
}
