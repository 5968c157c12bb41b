/*
 * Builds the page of the long letter and holds Moonlight, the cool light that other pages of the
 * class use too. Peace lays a curve whose third number is half the letter's height, keeps the
 * stars clear of it, and turns each of its points into a fold again for each drawing. The nebula
 * lies behind, the ships hold the bends, and smoke goes in front of them.
 */
using Vexils.Game.Art.Hulls;
using Vexils.Game.Art.Sky;
using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Ui.Comics.Pages;

/// <summary>How everything began.</summary>
public static partial class IntroComic
{
    /// <summary>An apology winds through the whole sky. One sentence was shot out of it.</summary>
    public static ComicPage Peace()
    {
        // An index into the finished curve, used for both the gap and a star. Other points or
        // another density of the curve would move the gap.
        const int burntFold = 302;
        const float ripple = 12;
        var page = new ComicPage(new(Vector3.Normalize(new(-.1f, .8f, 1)) * 24, Vector3.Zero, 26),
            new BookPrint(Rgb(0x0A1030)));
        Moonlight(page);
        page.Spawn(new NebulaLook(new Nebula
        {
            Inks = [Rgb(0x0B1230), Rgb(0x152450), Rgb(0x27406E), Rgb(0x3C6C8C)],
            Seed = 2.6f, Detail = .7f, Density = .9f, StarDensity = 0, GlowPlace = new(.1f, .42f),
        }) { Order = DrawOrder.Background });

        // Everybody holds a bend, as one holds wool for somebody who winds it. Dirud holds it down.
        (Owner Race, Vector2 Place, float Heading, float Size)[] holders =
        [
            (Owner.Vize, new(716, 146), 1.75f, .62f), (Owner.Zur, new(1316, 214), -1.7f, .7f),
            (Owner.People, new(404, 306), 1.6f, .95f), (Owner.Duvivu, new(1704, 534), -1.45f, 1.1f),
            (Owner.Dirud, new(960, 424), 2.3f, 1.15f),
        ];
        foreach (var (race, place, heading, size) in holders)
            page.Fly(Shipyard.Ship(race, HullRole.Warrior), page.At(place.X, place.Y, 24), size, heading);

        // The third number is half the letter's height.
        var way = Curve.Through(
        [
            new(930, 96, 5), new(800, 150, 9), new(1010, 196, 13), new(1230, 226, 17), new(1080, 270, 22),
            new(760, 282, 28), new(520, 330, 36), new(640, 420, 44), new(1000, 540, 54), new(1420, 520, 62),
            new(1560, 610, 72), new(1200, 700, 86), new(700, 650, 96), new(220, 690, 112), new(-260, 760, 130),
        ], 24);
        // A star may stand only where it clears both letter and ships. The margin grows with the
        // letter: at half height 50 it is 50 * 1.1 + 14 = 69.
        var stars = new PaperStars(place =>
            way.All(point => Vector2.Distance(point.AsVector2(), place) > point.Z * 1.1f + 14)
            && holders.All(holder => Vector2.Distance(holder.Place, place) > 130), bottom: 850);
        // Set by hand after the search, because the rule above would refuse this place: it puts
        // one star right on the burnt fold.
        stars.Places[8] = way[burntFold].AsVector2();

        var letter = new Fold[way.Length];
        page.Draw(pen =>
        {
            for (int i = 0; i < letter.Length; i++)
            {
                var (x, y, half) = (way[i].X, way[i].Y, way[i].Z);
                // The wave is 9 % of the half height, so it stays in scale: 11.7 at the near end,
                // .45 at the far one. Adding the time makes it run towards the far end.
                float wave = .09f * half * MathF.Sin(i * .055f + page.Age / ripple * MathF.Tau);
                letter[i] = new Fold(new(x, y + wave), new(half * -.22f, half));
            }

            // The stars come first, so the letter lies over them.
            stars.Draw(pen, age: page.Age);
            pen.Letter(letter, burntFold);
        });
        page.Draw(pen =>
        {
            foreach (var (i, holder) in holders.Index())
                pen.Smoke(holder.Place, 70 + 90 * holder.Size, i, page.Age);
        }, isInFront: true);
        return page;
    }

    /// <summary>
    /// Writes the sun's place and the four light colours into the page's Daylight, from above, the
    /// left and the front. Callers that want another light must set it afterwards.
    /// </summary>
    private static void Moonlight(ComicPage page)
    {
        var view = page.Camera.View;
        page.Daylight.SunPosition = view.Up * 30 + view.Right * -14 + view.Back * 12;
        (page.Daylight.Sun, page.Daylight.Sky) = (new(1.35f, 1.25f, 1.1f), new(.16f, .22f, .36f));
        (page.Daylight.Ground, page.Daylight.Rim) = (new(.05f, .07f, .14f), new(.35f, .45f, .62f));
    }
}
