using Vexils.Game.Art.Effects;
using Vexils.Game.Art.Models;
using Vexils.Game.Art.Sky;
using Vexils.Game.Art.Things;
using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Solids.Shapes;
using static Vexils.Game.Art.Things.ThingPaint;

namespace Vexils.Game.Ui.Comics.Pages;

/// <summary>How everything ends, and goes on.</summary>
public static partial class FinalComic
{
    /// <summary>Without perspective, one unit is so many points of the page.</summary>
    private const float PointsPerUnit = 100;

    private static readonly Owner[] races = [Owner.Dirud, Owner.Duvivu, Owner.People, Owner.Zur, Owner.Vize];
    private static readonly Owner[] stewards = [Owner.Ravuvu, Owner.Zodire, Owner.Ruvaru];

    /// <summary>Three finished orders hang in the morning. Somebody has begun to sew a second line.</summary>
    public static ComicPage Orders()
    {
        const float width = 500, sewn = .1f;
        var page = Level(new BookPrint(Rgb(0x06202C)), above: .4f);
        Evening(page);
        page.Paint("comic-evening", [Rgb(0xF4D49C), Rgb(0x8CB4A0), Rgb(0x2C6C7C), Rgb(0x143850), Colour.Black],
            ("air", [new(.22f, .7f, 47, 0)]), ("sun", [new(-.5f, -.296f, 0, 0)]));
        var sun = page.Put(new SunLook(StarKind.All[0], 90 / PointsPerUnit), Vector3.Zero);
        sun.Object.AddComponent(new GlowLook(Rgb(0xFFF2D8), 170 / PointsPerUnit) { Order = DrawOrder.Belts });
        sun.Object.AddComponent(new GlowLook(Rgb(0xFFF2D8), 130 / PointsPerUnit) { Order = DrawOrder.Belts });
        (Vector2 Place, float Lean)[] cards = [(new(350, 350), -.06f), (new(960, 394), .035f), (new(1570, 344), -.04f)];
        float Lean(int card) =>
            cards[card].Lean + float.DegreesToRadians(1) * ComicPage.Swing(page.Age, 5 + card * .7f, card * .3f);

        page.Draw(pen =>
        {
            pen.Hill(822, 18, 3.1f, Rgb(0x1C4450).AsLight());
            for (int i = 0; i < races.Length; i++)
            {
                Vector2 shift = new(0, (i - 2) * 11);
                pen.Line(Curve.Through(new Vector2(-60, 96) + shift, new Vector2(350, 176) + shift,
                    new Vector2(960, 226) + shift, new Vector2(1570, 170) + shift, new Vector2(1980, 90) + shift),
                    5.5f, Palette.Of(races[i]));
            }

            for (int i = 0; i < cards.Length; i++)
                DrawCard(pen, stewards[i], new Card(cards[i].Place, width, Lean(i)));
            var last = new Card(cards[2].Place, width, Lean(2));
            pen.Line([last.At(-.4f, .18f), last.At(Needle(page.Age) - .12f, .18f)], 4, Palette.DeepGold, stitch: 19);
        });
        var captain = page.AddVisitor(.6f, heading: 1.5f);
        captain.Thrust = 0;
        var chairs = stewards.Select(Chair).ToArray();
        for (int i = 0; i < chairs.Length; i++)
            page.Stand(chairs[i], page.At(700 + 118 * i, 772 - 5 * i, 30), .58f, -2.4f + .15f * i);
        page.Moves += seconds =>
        {
            var place = new Card(cards[2].Place, width, Lean(2)).At(Needle(seconds), .18f);
            captain.Transform.Position = page.At(place.X, place.Y, 30);
            sun.Transform.Position = page.At(Sun(seconds).X, Sun(seconds).Y, 60);
        };
        return page;

        static Vector2 Sun(float seconds) => new(420, 850 - MathF.Min(seconds, 120));

        // A stitch every two seconds, to the end of the line.
        static float Needle(float seconds) =>
            MathF.Min(.36f, sewn + .038f * (MathF.Floor(seconds / 2) + Ease.InOut(Ease.Share(seconds % 2, 0, .5f))));
    }

    private static ComicPage Level(Print print, float above = 0) =>
        new(new(new(0, 30 * above, 30), Vector3.Zero, 20), print)
        {
            Camera = { ParallelHeight = Screen.DesignHeight / PointsPerUnit },
        };

    private static void Evening(ComicPage page)
    {
        var view = page.Camera.View;
        page.Daylight.SunPosition = view.Up * 30 + view.Right * -14 + view.Back * 12;
        (page.Daylight.Sun, page.Daylight.Sky) = (new(1.5f, 1.3f, 1.1f), new(.2f, .24f, .36f));
        (page.Daylight.Ground, page.Daylight.Rim) = (new(.2f, .12f, .1f), new(.6f, .5f, .45f));
    }

    /// <summary>The order that a steward was given: one line, crossed out, and room for another.</summary>
    private static void DrawCard(ComicPen pen, Owner steward, Card card)
    {
        var ink = Palette.Of(steward).Mix(Rgb(0x1A1710), .45f);
        pen.Shape(card.At(0, 0), Rgb(0xE9DDC4).AsLight(.92f),
            card.At(-.5f, -.32f), card.At(.5f, -.32f), card.At(.5f, .32f), card.At(-.5f, .32f));
        pen.Shape(card.At(0, -.3f), Palette.Of(steward).AsLight(),
            card.At(-.5f, -.32f), card.At(.5f, -.32f), card.At(.5f, -.27f), card.At(-.5f, -.27f));
        foreach (var part in SignOf(steward))
        {
            Vector2[] corners = [.. part.Select(corner => card.At(-.43f + corner.X / 120, -.2f + corner.Y / 120))];
            var heart = corners.Aggregate(Vector2.Zero, (sum, corner) => sum + corner) / corners.Length;
            pen.Shape(heart, ink.AsLight(), corners);
        }

        foreach (var (from, to) in (ReadOnlySpan<(float, float)>)[(-.16f, .02f), (.06f, .14f), (.18f, .4f)])
            pen.Line([card.At(from, -.09f), card.At(to, -.09f)], .014f * card.Width, ink);
        pen.Line(Curve.Through(card.At(-.2f, -.07f), card.At(0, -.1f), card.At(.2f, -.08f), card.At(.44f, -.115f)),
            .005f * card.Width, Palette.OnLight);
        pen.Line([card.At(-.4f, .18f), card.At(.4f, .18f)], .004f * card.Width, ink, stitch: .035f * card.Width);
        foreach (var x in (ReadOnlySpan<float>)[-.36f, .36f])
        {
            var peg = card.At(x, -.34f);
            pen.Shape(peg, Rgb(0xC89860).AsLight(), peg + new Vector2(-8, -34), peg + new Vector2(8, -34),
                peg + new Vector2(6, 26), peg + new Vector2(-6, 26));
        }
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

    /// <summary>A steward's seat of honour.</summary>
    private static Model Chair(Owner steward)
    {
        var chair = new ThingPlan(new ThingColours(Rgb(0x8A5A40), Rgb(0x6A4034), Palette.Of(steward))) { Plates = 0 };
        chair.Add(Body,
            Box(At(0, -.12, .04), Size(.44, .05, .4), .02), Box(At(.37, .3, -.34), Size(.05, .62, .05), .02),
            Box(At(.37, -.56, -.32), Size(.05, .42, .05), .02), Box(At(.37, -.56, .36), Size(.05, .42, .05), .02));
        chair.Add(Second, Box(At(0, .78, -.34), Size(.42, .14, .035), .03),
            Box(At(0, .4, -.34), Size(.34, .05, .03), .01), Box(At(0, .16, -.34), Size(.34, .05, .03), .01));
        chair.Add(Accent, Box(At(0, -.03, .05), Size(.38, .06, .34), .05));
        return chair.Build();
    }

    /// <summary>A card that hangs a little askew. Places on it are counted in its widths from its middle.</summary>
    private readonly record struct Card(Vector2 Middle, float Width, float Lean)
    {
        public Vector2 At(float x, float y)
        {
            var (sin, cos) = MathF.SinCos(Lean);
            return Middle + new Vector2(x * cos - y * sin, x * sin + y * cos) * Width;
        }
    }
}
