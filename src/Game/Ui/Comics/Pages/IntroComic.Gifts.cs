/*
 * Builds a page with three gifts, five small ships and one ribbon. The beams and the outer gifts
 * are frozen; the middle gift stays outside because it turns. In front, the ribbon is drawn first
 * and then DrawGiftCard for each gift, so that bows and cards lie on it. Places, headings and
 * ComicCast.Stewards are matched by index and must keep the same order.
 */
using Vexils.Game.Art.Hulls;
using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Ui.Comics.Pages;

// The day of the peace.
public static partial class IntroComic
{
    /// <summary>Three gifts with one ribbon. Each has its order on a card, and a second line to write on.</summary>
    public static ComicPage Gifts()
    {
        var page = new ComicPage(new(Vector3.Normalize(new(0, .62f, 1)) * 24, Vector3.Zero, 26),
            new BookPrint(Rgb(0x1A0E26)))
        {
            Camera = { Background = Rgb(0x2A1C40) },
        };
        var view = page.Camera.View;
        page.Daylight.SunPosition = view.Up * 40 + view.Back * 9;
        (page.Daylight.Sun, page.Daylight.Sky) = (new(1.5f, 1.4f, 1.3f), new(.2f, .18f, .26f));
        (page.Daylight.Ground, page.Daylight.Rim) = (new(.06f, .04f, .08f), new(.5f, .4f, .45f));

        float[] places = [370, 960, 1550], headings = [2.28f, .3f, .8f];
        HullLook AddGift(int i) => page.Fly(
            ComicCast.Steward(ComicCast.Stewards[i]), page.At(places[i], 300, 24), 2.35f, headings[i]);
        page.Freeze(() =>
        {
            page.Draw(pen =>
            {
                foreach (var (i, steward) in ComicCast.Stewards.Index())
                    pen.Beam(new(places[i], -20), 60, 310, 780, Palette.Of(steward), new(.34f, 0));
            });
            AddGift(0);
            AddGift(2);
        });
        var wheel = AddGift(1);
        // The row is centred on index 2, at x 960: the heights run 800, 788, 776, 788, 800, and
        // the outer ships turn by up to .3.
        foreach (var (i, race) in ComicCast.Races.Index())
        {
            var guest = page.Fly(Shipyard.Ship(race, HullRole.Vexil),
                page.At(740 + 110 * i, 776 + 12 * MathF.Abs(i - 2), 24), .42f, MathF.PI - .15f * (i - 2));
            (guest.Flag, guest.Thrust) = (race, .5f);
        }

        page.Draw(pen =>
        {
            pen.Ribbon(new(-40, 440), new(370, 490), new(660, 466), new(960, 496), new(1260, 466), new(1550, 490),
                new(1960, 440));
            // The knots sit at 493, between the heights 490 and 496 at which the ribbon passes the
            // gifts. Move a gift and the ribbon's points must follow.
            for (int i = 0; i < places.Length; i++)
                DrawGiftCard(pen, i, new(places[i], 493), page.Age);
        }, isInFront: true);
        // The spin comes first, about the wheel's own axis, and the resting heading second; the
        // other way round the axis itself would wander. A full turn takes 120 seconds.
        page.Moves += seconds => wheel.Transform.LocalRotation = Quaternion.Concatenate(
            Quaternion.CreateFromAxisAngle(Stewards.DoorFaces, float.DegreesToRadians(3) * seconds),
            ComicPage.Flying(headings[1], 0, 0));
        return page;
    }

    /// <summary>A bow, and what hangs from it.</summary>
    private static void DrawGiftCard(ComicPen pen, int number, Vector2 knot, float age)
    {
        const float width = 190;
        // Each card has its own period (5, 5.8 and 6.6) and its own start, so the three don't
        // swing in step.
        float swing = float.DegreesToRadians(2) * ComicPage.Swing(age, 5 + number * .8f, number * .37f);
        var (sin, cos) = MathF.SinCos(swing);
        Vector2 hanging = new(24 - 14 * number, 128);
        // Turns the hanging point about the knot. The card gets the same swing added to its tilt,
        // so thread and card move as one piece.
        var middle = knot + new Vector2(hanging.X * cos - hanging.Y * sin, hanging.X * sin + hanging.Y * cos);
        var card = new OrderCard(ComicCast.Stewards[number], middle, width, .05f - .05f * number + swing);
        pen.Line([knot, card.At(0, -.27f)], 1.5f, Palette.Thread);
        card.Draw(pen, isDone: false);
        // Drawn after the thread to cover its upper end; the bone-coloured knot then covers the
        // middle of the bow.
        pen.Ribbon(knot, knot + new Vector2(46, -52), knot + new Vector2(112, -50), knot + new Vector2(98, 8), knot,
            knot + new Vector2(-98, 8), knot + new Vector2(-112, -50), knot + new Vector2(-46, -52), knot);
        pen.Shape(knot, Palette.Bone.AsLight(), knot + new Vector2(0, -26), knot + new Vector2(26, 0),
            knot + new Vector2(0, 26), knot + new Vector2(-26, 0));
    }
}
