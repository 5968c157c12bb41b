/*
 * Draws a steward's order with a ComicPen: the sheet, a coloured band, the steward's sign, a
 * written line and a stitched empty one. Every place goes through At, and line widths are
 * multiplied by Width, so the card leans and grows as one piece. FinalComic uses the same At to
 * peg the card up and to sew on it.
 */
using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Ui.Comics;

/// <summary>
/// The order that a steward was given: one line is written, and there is room for another. It hangs a little askew;
/// places on it are counted in its widths from its middle.
/// </summary>
public readonly record struct OrderCard(Owner Steward, Vector2 Middle, float Width, float Lean)
{
    private Colour Ink => Palette.Of(Steward).Mix(Rgb(0x1A1710), .45f);

    /// <summary>
    /// Both axes are counted in widths, with y downwards. The sheet reaches .5 sideways and .32 up
    /// and down, so a card 500 wide is 320 high.
    /// </summary>
    public Vector2 At(float x, float y)
    {
        // Turns the place about the middle first, then scales and moves it.
        var (sin, cos) = MathF.SinCos(Lean);
        return Middle + new Vector2(x * cos - y * sin, x * sin + y * cos) * Width;
    }

    /// <param name="isDone">Crosses the first line out.</param>
    public void Draw(ComicPen pen, bool isDone)
    {
        pen.Shape(At(0, 0), Rgb(0xE9DDC4).AsLight(.92f),
            At(-.5f, -.32f), At(.5f, -.32f), At(.5f, .32f), At(-.5f, .32f));
        pen.Shape(At(0, -.3f), Palette.Of(Steward).AsLight(),
            At(-.5f, -.32f), At(.5f, -.32f), At(.5f, -.27f), At(-.5f, -.27f));
        // Eight is the corner count of the largest piece in SignOf; a piece with more would fail
        // at the slice below. It is allocated outside the loop because stackalloc memory is only
        // freed when the method returns.
        Span<Vector2> most = stackalloc Vector2[8];
        foreach (var part in SignOf(Steward))
        {
            // Becomes the mean of the corners, added up in shares as they are placed.
            var heart = Vector2.Zero;
            var corners = most[..part.Length];
            for (int i = 0; i < part.Length; i++)
            {
                // Dividing by 120 makes the 24 points of a sign .2 of the card's width: it spans
                // -.43 to -.23 across and -.2 to 0 down.
                corners[i] = At(-.43f + part[i].X / 120, -.2f + part[i].Y / 120);
                heart += corners[i] / part.Length;
            }

            pen.Shape(heart, Ink.AsLight(), corners);
        }

        // Three strokes with gaps between them look like written words.
        foreach (var (from, to) in (ReadOnlySpan<(float, float)>)[(-.16f, .02f), (.06f, .14f), (.18f, .4f)])
            pen.Line([At(from, -.09f), At(to, -.09f)], .014f * Width, Ink);
        if (isDone)
        {
            // Wavers around the height of the words, -.09, and sticks out past them at both ends:
            // from -.2 to .44, where they run from -.16 to .4.
            pen.Line(Curve.Through(At(-.2f, -.07f), At(0, -.1f), At(.2f, -.08f), At(.44f, -.115f)), .005f * Width,
                Palette.OnLight);
        }

        // FinalComic.Orders sews along this height, .18, starting from the same left end, so the
        // two must change together.
        pen.Line([At(-.4f, .18f), At(.4f, .18f)], .004f * Width, Ink, stitch: .035f * Width);
    }

    /// <summary>A steward's sign, in a square of 24 points.</summary>
    private static Vector2[][] SignOf(Owner steward) => steward switch
    {
        Owner.Ravuvu =>
        [
            [new(3, 3), new(10.5f, 3), new(10.5f, 10.5f), new(3, 10.5f)],
            [new(13.5f, 3), new(21, 3), new(21, 10.5f), new(13.5f, 10.5f)],
            [new(3, 13.5f), new(10.5f, 13.5f), new(10.5f, 21), new(3, 21)],
            [new(15.2f, 15.2f), new(19.3f, 15.2f), new(19.3f, 19.3f), new(15.2f, 19.3f)],
        ],
        Owner.Zodire =>
        [
            [
                new(12, 1.5f), new(14.2f, 9.8f), new(22.5f, 12), new(14.2f, 14.2f), new(12, 22.5f), new(9.8f, 14.2f),
                new(1.5f, 12), new(9.8f, 9.8f),
            ],
        ],
        _ =>
        [
            [new(20, 3), new(8, 7), new(4, 13), new(6, 21), new(10, 13.5f), new(20, 9)],
            [new(20, 13), new(14, 15), new(12, 21), new(20, 17.5f)],
        ],
    };
}
