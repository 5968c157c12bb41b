/*
 * Draws four concentric rings, the inner two dashed, and a circle of ticks, all flat on the ground
 * plane around the object's position. Points are projected anew at each draw, and widths and
 * dashes grow with the view's scale.
 */
namespace Vexils.Game.Art.Stages;

/// <summary>The embroidery hoop that lies under a ship shown by itself.</summary>
public sealed class HoopLook(float radius) : Renderer
{
    private const int Ticks = 36;

    public override bool IsThread => true;

    protected override void Draw(View view)
    {
        var stitch = new Dash(12 * view.Scale, .55f);
        DrawRing(view, .5f, .7f, .2f, stitch);
        DrawRing(view, .75f, .7f, .2f, stitch);
        DrawRing(view, 1, 2.2f, .7f);
        DrawRing(view, 1.035f, .9f, .45f);
        for (int i = 0; i < Ticks; i++)
        {
            float turn = i / (float)Ticks;
            // Every third tick reaches farther inwards, which makes 12 long ones among the 36.
            ThreadLine.Draw([PointAt(view, .975f, turn), PointAt(view, i % 3 == 0 ? .915f : .945f, turn)],
                .8f * view.Scale, Palette.Thread.AsLight(1, .6f));
        }
    }

    private void DrawRing(View view, float share, float halfWidth, float opacity, Dash dash = default)
    {
        // 97 points make 96 pieces; the last is at a full turn, on top of the first, and closes
        // the ring.
        Span<Vector2> points = stackalloc Vector2[97];
        for (int i = 0; i < points.Length; i++)
            points[i] = PointAt(view, share, i / (points.Length - 1f));
        ThreadLine.Draw(points, halfWidth * view.Scale, Palette.Thread.AsLight(1, opacity), dash);
    }

    private Vector2 PointAt(View view, float share, float turn)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
        return view.ToScreen(Transform.Position + new Vector3(cos, 0, sin) * radius * share);
    }
}
