/*
 * Draws roads that spread from one place to the stars, with a visitor at the start and five ships
 * under way. The stars come first, because each road is a curve from the start to one of them. The
 * pen callback lets the roads grow with the page's age, while handlers on page.Moves carry the
 * ships along the same points. Everything is reckoned in page places, and page.At turns these into
 * scene places for the models.
 */
using Vexils.Game.Art.Effects;
using Vexils.Game.Art.Hulls;
using Vexils.Game.Art.Sky;
using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Ui.Comics.Pages;

// The way ahead.
public static partial class FinalComic
{
    /// <summary>Roads open like a dandelion, one for each star.</summary>
    public static ComicPage Roads()
    {
        var page = new ComicPage(new(Vector3.Normalize(new(0, .7f, 1)) * 24, Vector3.Zero, 26),
            new BookPrint(Rgb(0x0A1030)));
        Evening(page);
        page.Spawn(new NebulaLook(new Nebula
        {
            Inks = [Rgb(0x0B1230), Rgb(0x152450), Rgb(0x27406E), Rgb(0x3C6C8C)],
            Seed = 2.6f, Detail = .7f, Density = .9f, StarDensity = 0, GlowPlace = new(0, -.2f),
        }) { Order = DrawOrder.Background });
        Vector2 start = new(960, 730);
        var stars = new PaperStars(place => Vector2.Distance(place, start) > 230, bottom: 690);
        // The middle point is pulled back by 12% of the sideways distance and raised by 70, which
        // bends the road. For a star 500 to the right it lies 190 to the right, not 250. Roads
        // keep the order of stars.Places, which the pilots rely on below.
        Vector2[][] roads = [.. stars.Places.Select(star =>
            Curve.Through(start, Vector2.Lerp(start, star, .5f) + new Vector2((star.X - start.X) * -.12f, -70), star))];
        var glow = page.At(start.X, start.Y, 24);
        page.Put(new GlowLook(Rgb(0x4C90C8), page.SizeAt(glow, 820)) { Order = DrawOrder.Decor }, glow);
        // The first two lights are fully transparent, so the roads fade in away from the start.
        Colour[] lights = [.. new[] { 0, 0, .25f, .6f, .85f, .85f, .85f }.Select((opacity, i) =>
            Palette.Gold.Mix(Palette.Bone, i / 6f).AsLight(opacity: opacity))];
        page.Draw(pen =>
        {
            float grown = Ease.Out(Ease.Share(page.Age, 0, 3));
            foreach (var road in roads)
            {
                // Never fewer than the two points a line needs: a road of 33 points shows 2 when
                // grown is 0 and all 33 when it is 1.
                int points = 2 + (int)(grown * (road.Length - 2));
                pen.Line(road.AsSpan(0, points), 1.5f, lights, stitch: 17);
            }

            stars.Draw(pen, size: 1.3f);
        });
        page.AddVisitor(.95f, MathF.PI - .12f).Transform.Position = page.At(start.X, start.Y - 10, 24);

        // People hold the map upside down.
        (Owner Race, Vector2 Towards, float Share, float Size, bool Returns)[] pilots =
        [
            (Owner.Zur, new(420, 120), .62f, .42f, false), (Owner.Vize, new(1300, 60), .6f, .44f, false),
            (Owner.Dirud, new(1780, 300), .55f, .5f, false), (Owner.Duvivu, new(120, 420), .56f, .5f, false),
            (Owner.People, new(1820, 640), .6f, .5f, true),
        ];
        foreach (var (race, towards, share, size, returns) in pilots)
        {
            // Finds the star nearest to the wanted place; its index is also the index of its road.
            var road = roads[stars.Places.IndexOf(stars.Places.MinBy(star => Vector2.Distance(star, towards)))];
            var ship = page.Fly(Shipyard.Ship(race, HullRole.Vexil), Vector3.Zero, size, 0);
            (ship.Flag, ship.FlagSize, ship.Thrust) = (race, 1.4f, 1);
            page.Moves += seconds =>
            {
                // Counted in points of the road. With a share of .6 and 33 points a ship waits at
                // 18.6 for three seconds, then moves a quarter of a point each second, backwards
                // if it returns.
                float way = share * (road.Length - 2) + MathF.Max(0, seconds - 3) * (returns ? -.25f : .25f);
                // The upper limit keeps road[i + 1] inside the array, and the lower one keeps a
                // returning ship from reaching the start.
                way = Math.Clamp(way, 4, road.Length - 3);
                int i = (int)way;
                var ahead = (road[i + 1] - road[i]) * (returns ? -1 : 1);
                var place = Vector2.Lerp(road[i], road[i + 1], way - i);
                ship.Transform.Position = page.At(place.X, place.Y, 24);
                // The camera looks down from a height of .57 of its distance (.7 / 1.22), which
                // shortens the ground's depth on the page by that much. Dividing by .57 undoes
                // this before the heading is taken.
                ship.Transform.LocalRotation = ComicPage.Flying(MathF.Atan2(ahead.X, ahead.Y / .57f), 0, 0);
            };
        }

        return page;
    }
}
