/*
 * Shows three finished orders on a ribbon, with a small ship sewing a second line on the third,
 * and holds the evening light that the other pages of this comic use as well. The local functions
 * Card and Needle work out the swing of a card and the progress of the seam from the time. The pen
 * callback and the movement handler both call them, which keeps thread, pegs and ship on the
 * swinging card.
 */
using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Ui.Comics.Pages;

/// <summary>How everything ends, and goes on.</summary>
public static partial class FinalComic
{
    /// <summary>Three finished orders hang in the morning. Somebody has begun to sew a second line.</summary>
    public static ComicPage Orders()
    {
        // Where the needle begins, in card widths from the middle. Each stitch adds .038, sewn in
        // half a second and followed by a rest of 1.5, so after four seconds it is at .176. The
        // limit of .36 is reached during the seventh stitch.
        const float sewn = .1f;
        var page = ComicPage.Level(new BookPrint(Rgb(0x06202C)), above: .4f);
        Evening(page);
        page.PaintAir([Rgb(0xF4D49C), Rgb(0x8CB4A0), Rgb(0x2C6C7C), Rgb(0x143850)], horizon: .22f, clouds: .7f,
            seed: 47, sun: new(420, 860));
        var sun = page.Freeze(() => page.AddLowSun(90).Position = page.At(420, 850, 60));
        (Vector2 Place, float Lean)[] cards = [(new(350, 350), -.06f), (new(960, 394), .035f), (new(1570, 344), -.04f)];
        // Builds the card anew from the current age at each call. The numbers given to Swing
        // differ by card, so that the three do not swing in step.
        OrderCard Card(int i) => new(ComicCast.Stewards[i], cards[i].Place, 500,
            cards[i].Lean + float.DegreesToRadians(1) * ComicPage.Swing(page.Age, 5 + i * .7f, i * .3f));

        page.Draw(pen =>
        {
            pen.Hill(822, 18, 3.1f, Rgb(0x1C4450).AsLight());
            pen.Ribbon(new(-60, 96), new(350, 176), new(960, 226), new(1570, 170), new(1980, 90));
            for (int i = 0; i < cards.Length; i++)
                DrawPegged(pen, Card(i));
            // The thread ends .12 of a width, 60 on this card, behind the needle, because the ship
            // sits at the needle itself.
            pen.Line([Card(2).At(-.4f, .18f), Card(2).At(Needle(page.Age) - .12f, .18f)], 4, Palette.DeepGold,
                stitch: 19);
        });
        var captain = page.AddVisitor(.6f, heading: 1.5f);
        captain.Thrust = 0;
        foreach (var (i, steward) in ComicCast.Stewards.Index())
        {
            page.Stand(ComicCast.SeatOfHonour(steward), page.At(700 + 118 * i, 772 - 5 * i, 30), .58f,
                -2.4f + .15f * i);
        }

        page.Moves += seconds =>
        {
            var place = Card(2).At(Needle(seconds), .18f);
            captain.Transform.Position = page.At(place.X, place.Y, 30);
            // The shift stops growing after two minutes.
            sun.Shift = new(0, -MathF.Min(seconds, 120));
        };
        return page;

        // A stitch every two seconds, to the end of the line.
        static float Needle(float seconds) =>
            MathF.Min(.36f, sewn + .038f * (MathF.Floor(seconds / 2) + Ease.InOut(Ease.Share(seconds % 2, 0, .5f))));
    }

    private static void Evening(ComicPage page)
    {
        var view = page.Camera.View;
        // Placed along the camera's own axes, so the light comes from the upper left of the
        // picture even on a page whose camera looks down, as in Roads.
        page.Daylight.SunPosition = view.Up * 30 + view.Right * -14 + view.Back * 12;
        (page.Daylight.Sun, page.Daylight.Sky) = (new(1.5f, 1.3f, 1.1f), new(.2f, .24f, .36f));
        (page.Daylight.Ground, page.Daylight.Rim) = (new(.2f, .12f, .1f), new(.6f, .5f, .45f));
    }

    private static void DrawPegged(ComicPen pen, OrderCard card)
    {
        card.Draw(pen, isDone: true);
        foreach (var x in (ReadOnlySpan<float>)[-.36f, .36f])
        {
            // Lies .02 above the card's upper edge, 10 on a card 500 wide. As the peg reaches 26
            // further down, it overlaps the card and seems to hold it. The peg follows the card's
            // lean with its place but stays upright.
            var peg = card.At(x, -.34f);
            pen.Shape(peg, Rgb(0xC89860).AsLight(), peg + new Vector2(-8, -34), peg + new Vector2(8, -34),
                peg + new Vector2(6, 26), peg + new Vector2(-6, 26));
        }
    }
}
