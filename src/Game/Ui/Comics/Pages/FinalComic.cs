using Vexils.Game.Art.Effects;
using Vexils.Game.Art.Hulls;
using Vexils.Game.Art.Models;
using Vexils.Game.Art.Sky;
using Vexils.Game.Art.Speakers;
using Vexils.Game.Art.Things;
using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Solids.Shapes;
using static Vexils.Game.Art.Things.ThingPaint;

namespace Vexils.Game.Ui.Comics.Pages;

/// <summary>How everything ends, and goes on.</summary>
public static class FinalComic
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
        sun.Object.AddComponent(new GlowLook(Rgb(0xFFF2D8), 170 / PointsPerUnit) { Order = Art.DrawOrder.Belts });
        sun.Object.AddComponent(new GlowLook(Rgb(0xFFF2D8), 130 / PointsPerUnit) { Order = Art.DrawOrder.Belts });
        (Vector2 Place, float Lean)[] cards = [(new(350, 350), -.06f), (new(960, 394), .035f), (new(1570, 344), -.04f)];
        float Lean(int card) =>
            cards[card].Lean + float.DegreesToRadians(1) * ComicPage.Swing(page.Age, 5 + card * .7f, card * .3f);

        page.Draw(pen =>
        {
            pen.Hill(822, 18, 3.1f, Rgb(0x1C4450).AsLight());
            for (int i = 0; i < races.Length; i++)
            {
                Vector2 shift = new(0, (i - 2) * 11);
                pen.Line(Comics.Curve.Through(new Vector2(-60, 96) + shift, new Vector2(350, 176) + shift,
                    new Vector2(960, 226) + shift, new Vector2(1570, 170) + shift, new Vector2(1980, 90) + shift),
                    5.5f, Palette.Of(races[i]));
            }

            for (int i = 0; i < cards.Length; i++)
                DrawOrder(pen, stewards[i], new Card(cards[i].Place, width, Lean(i)));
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

    /// <summary>The session: paper grows, days are counted on the wall, and outside somebody leaves.</summary>
    public static ComicPage Session()
    {
        var page = Level(new BookPrint(Rgb(0x1C0C18), quiet: .6f));
        Evening(page);
        page.Paint("comic-evening", [Rgb(0xFFD8A0), Rgb(0xF0A47C), Rgb(0x7C88A8), Rgb(0x30507C), Colour.Black],
            ("air", [new(.42f, .8f, 52, 0)]), ("sun", [new(0, -.056f, 0, 0)]));
        (Owner Flag, float X, float Y, float Size)[] leaving =
            [(Owner.You, 1130, 190, .5f), (Owner.Vize, 960, 262, .36f), (Owner.Duvivu, 846, 200, .26f)];
        HullLook[] ships = [.. leaving.Select(each =>
        {
            var ship = each.Flag == Owner.You ? page.AddVisitor(each.Size, 1.3f)
                : page.Fly(Shipyard.Ship(each.Flag, HullRole.Vexil), Vector3.Zero, each.Size, 1.3f);
            (ship.Flag, ship.Thrust, ship.Order) = (each.Flag, 1, Art.DrawOrder.Orbits);
            return ship;
        })];
        page.Draw(static pen =>
        {
            DrawWall(pen);
            DrawDays(pen, 70, 560);
            DrawDays(pen, 1400, 1870);
        });
        (Owner Race, float X, float Y, float Size, float Turn, float Lean)[] seats =
        [
            (Owner.Dirud, 250, 672, 1.16f, .5f, 0), (Owner.Duvivu, 610, 640, 1.5f, .4f, -.06f),
            (Owner.People, 970, 690, 1.5f, .2f, .62f), (Owner.Zur, 1320, 640, 1.5f, -.2f, 0),
            (Owner.Vize, 1670, 640, 1.5f, -.5f, .05f),
        ];
        foreach (var (race, x, y, size, turn, lean) in seats)
        {
            page.Put(new SpeakerLook(SpeakerModels.Councillor(race), Palette.Of(race)), page.At(x, y, 30), size)
                .Transform.LocalRotation = Quaternion.Concatenate(
                    Quaternion.CreateFromAxisAngle(Vector3.UnitY, turn),
                    Quaternion.CreateFromAxisAngle(Vector3.UnitZ, lean));
        }

        page.Draw(pen =>
        {
            DrawTable(pen, newSheets: (int)(page.Age / 6), falling: Ease.Share(page.Age % 6, 5.4f, .6f));
            DrawNest(pen, new(250, 498), isLookingBack: page.Age % 5 > 4);
            DrawPaperBirds(pen);
        }, isInFront: true);
        page.Moves += seconds =>
        {
            for (int i = 0; i < ships.Length; i++)
                ships[i].Transform.Position = page.At(leaving[i].X + 8 * seconds, leaving[i].Y, 50);
        };
        return page;
    }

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
        }) { Order = Art.DrawOrder.Background });
        Vector2 start = new(960, 730);
        var stars = ScatterStars(place => Vector2.Distance(place, start) > 230, bottom: 690);
        Vector2[][] roads = [.. stars.Select(star =>
            Comics.Curve.Through(start, Vector2.Lerp(start, star, .5f) + new Vector2((star.X - start.X) * -.12f, -70), star))];
        var glow = page.At(start.X, start.Y, 24);
        page.Put(new GlowLook(Rgb(0x4C90C8), page.SizeAt(glow, 820)) { Order = Art.DrawOrder.Decor }, glow);
        Colour[] lights = [.. new[] { 0, 0, .25f, .6f, .85f, .85f, .85f }.Select((opacity, i) =>
            Palette.Gold.Mix(Palette.Bone, i / 6f).AsLight(opacity: opacity))];
        page.Draw(pen =>
        {
            float grown = Ease.Out(Ease.Share(page.Age, 0, 3));
            foreach (var road in roads)
            {
                int points = 2 + (int)(grown * (road.Length - 2));
                pen.Line(road.AsSpan(0, points), 1.5f, lights, stitch: 17);
            }

            for (int i = 0; i < stars.Length; i++)
            {
                float large = MathF.Pow(i * .618034f % 1, 2.5f);
                pen.Star(stars[i], (4.5f + 11 * large) * 1.3f,
                    (i % 3 == 0 ? Rgb(0xFFD9A0) : Palette.Bone).AsLight(1, .62f + .38f * large));
            }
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
            var road = roads[Array.IndexOf(stars, stars.MinBy(star => Vector2.Distance(star, towards)))];
            var ship = page.Fly(Shipyard.Ship(race, HullRole.Vexil), Vector3.Zero, size, 0);
            (ship.Flag, ship.FlagSize, ship.Thrust) = (race, 1.4f, 1);
            page.Moves += seconds =>
            {
                float way = share * (road.Length - 2) + MathF.Max(0, seconds - 3) * (returns ? -.25f : .25f);
                way = Math.Clamp(way, 4, road.Length - 3);
                int i = (int)way;
                var ahead = (road[i + 1] - road[i]) * (returns ? -1 : 1);
                var place = Vector2.Lerp(road[i], road[i + 1], way - i);
                ship.Transform.Position = page.At(place.X, place.Y, 24);
                ship.Transform.LocalRotation = ComicPage.Flying(MathF.Atan2(ahead.X, ahead.Y / .57f), 0, 0);
            };
        }

        return page;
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

    /// <summary>Spread evenly over the sky.</summary>
    /// <param name="isFree">Keeps them from hiding behind something.</param>
    private static Vector2[] ScatterStars(Func<Vector2, bool> isFree, float bottom)
    {
        const int tries = 24;
        var random = new Random(GalaxyGenerator.StarCount);
        List<Vector2> stars = [];
        while (stars.Count < GalaxyGenerator.StarCount)
        {
            var free = Enumerable.Range(0, tries)
                .Select(_ => new Vector2(30 + random.NextSingle() * 1860, 26 + random.NextSingle() * (bottom - 26)))
                .Where(isFree).ToList();
            if (free.Count > 0)
                stars.Add(free.MaxBy(place => stars.Count == 0 ? 0 : stars.Min(star => Vector2.Distance(star, place))));
        }

        return [.. stars];
    }

    /// <summary>The order that a steward was given: its one line is crossed out, and there is room for another.</summary>
    private static void DrawOrder(ComicPen pen, Owner steward, Card card)
    {
        var ink = Palette.Of(steward).Mix(Rgb(0x1A1710), .45f);
        pen.Shape(card.At(0, 0), Rgb(0xE9DDC4).AsLight(.92f),
            card.At(-.5f, -.32f), card.At(.5f, -.32f), card.At(.5f, .32f), card.At(-.5f, .32f));
        pen.Shape(card.At(0, -.3f), Palette.Of(steward).AsLight(),
            card.At(-.5f, -.32f), card.At(.5f, -.32f), card.At(.5f, -.27f), card.At(-.5f, -.27f));
        foreach (var part in SignOf(steward))
        {
            Vector2[] corners = [.. part.Select(corner => card.At(-.43f + corner.X / 120, -.2f + corner.Y / 120))];
            pen.Shape(corners.Aggregate(Vector2.Zero, (sum, corner) => sum + corner) / corners.Length, ink.AsLight(), corners);
        }

        foreach (var (from, to) in (ReadOnlySpan<(float, float)>)[(-.16f, .02f), (.06f, .14f), (.18f, .4f)])
            pen.Line([card.At(from, -.09f), card.At(to, -.09f)], .014f * card.Width, ink);
        pen.Line(Comics.Curve.Through(card.At(-.2f, -.07f), card.At(0, -.1f), card.At(.2f, -.08f), card.At(.44f, -.115f)),
            .005f * card.Width, Palette.OnLight);
        pen.Line([card.At(-.4f, .18f), card.At(.4f, .18f)], .004f * card.Width, ink, stitch: .035f * card.Width);
        foreach (float x in (ReadOnlySpan<float>)[-.36f, .36f])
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

    /// <summary>A wall with one large round window.</summary>
    private static void DrawWall(ComicPen pen)
    {
        const float middle = 960, radius = 400, sill = 560;
        const int bends = 61;
        var arch = new Vector2[bends + 2];
        (arch[0], arch[^1]) = (new(middle - radius, Screen.DesignHeight), new(middle + radius, Screen.DesignHeight));
        for (int i = 0; i < bends; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * i / (bends - 1));
            arch[i + 1] = new(middle - radius * cos, sill - radius * 1.2f * sin);
        }

        var wall = Rgb(0x6C3C40).AsLight();
        pen.Box(0, 0, middle - radius, Screen.DesignHeight, wall);
        pen.Box(middle + radius, 0, Screen.DesignWidth - middle - radius, Screen.DesignHeight, wall);
        for (int i = 1; i < arch.Length; i++)
        {
            if (arch[i].X > arch[i - 1].X)
                pen.Shape(arch[i], wall, new(arch[i - 1].X, 0), new(arch[i].X, 0), arch[i], arch[i - 1]);
        }

        pen.Line(arch, 9, Rgb(0xB88850));
        pen.Line([new(middle, sill - radius * 1.2f), new(middle, Screen.DesignHeight)], 4, Rgb(0xB88850));
    }

    /// <summary>Four strokes and one across them, for every five days.</summary>
    private static void DrawDays(ComicPen pen, float left, float right)
    {
        int count = 0;
        for (float y = 70; y < 520; y += 74)
        {
            for (float x = left; x < right - 60; x += 82)
            {
                float tilt = (count++ * .618f % 1 - .5f) * 8;
                for (int day = 0; day < 4; day++)
                    pen.Line([new(x + 13 * day + tilt / 2, y + tilt), new(x + 13 * day, y + 42 + tilt)], 1.8f, Rgb(0xE0C8A4), strength: .55f);
                pen.Line([new(x - 10, y + 34 + tilt), new(x + 50, y + 8 + tilt)], 1.8f, Rgb(0xE0C8A4), strength: .55f);
            }
        }
    }

    /// <summary>Dirud sat so still that somebody moved in.</summary>
    private static void DrawNest(ComicPen pen, Vector2 place, bool isLookingBack)
    {
        var random = new Random(4);
        for (int i = 0; i < 26; i++)
        {
            float x = 84 * (random.NextSingle() - .5f), y = 16 * (random.NextSingle() - .5f);
            pen.Line([place + new Vector2(x - 22, y - 3), place + new Vector2(x + 22, y + 12 * (random.NextSingle() - .5f))],
                1.8f, Rgb(i % 3 == 0 ? 0xC89C60 : 0x8C6438));
        }

        var bird = place + new Vector2(6, -24);
        Vector2 way = new(isLookingBack ? -1 : 1, 1);
        pen.Shape(bird + new Vector2(0, -4), Palette.Bone.AsLight(),
            [.. new Vector2[]
            {
                new(-34, -12), new(-8, -6), new(8, -20), new(20, -20), new(34, -12), new(22, -8), new(16, 10), new(-10, 12),
            }.Select(point => bird + point * way)]);
        pen.Star(bird + new Vector2(17, -13) * way, 3, Palette.OnLight.AsLight());
    }

    /// <summary>What Vize make of the minutes.</summary>
    private static void DrawPaperBirds(ComicPen pen)
    {
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)
            [(1560, 350, 1), (1430, 262, .85f), (1290, 214, .7f), (1180, 130, .55f)])
        {
            Vector2 At(float ahead, float aside) =>
                new Vector2(x, y) + new Vector2(-ahead * .94f + aside * .2f, -ahead * .34f - aside) * size;
            pen.Shape(At(0, 9), Palette.Bone.AsLight(), At(46, 0), At(-30, 26), At(-18, 2));
            pen.Shape(At(0, -4), Rgb(0xB4A58C).AsLight(), At(46, 0), At(-18, 2), At(-26, -14));
        }
    }

    /// <param name="newSheets">That have come down on the highest pile.</param>
    /// <param name="falling">How far the next one has come.</param>
    private static void DrawTable(ComicPen pen, int newSheets, float falling)
    {
        const float edge = 740, sheet = 7;
        pen.Box(0, edge, Screen.DesignWidth, Screen.DesignHeight - edge, Rgb(0x4A2830).AsLight());
        pen.Box(0, edge, Screen.DesignWidth, 26, Rgb(0xA86C48).AsLight());
        foreach (var (x, sheets) in (ReadOnlySpan<(float, int)>)
            [(425, 34), (836, 21), (1150, 52), (1500, 22), (60, 16), (1860, 40)])
        {
            bool isHighest = sheets == 52;
            int count = isHighest ? Math.Min(sheets + newSheets, 90) : sheets;
            for (int i = 0; i <= count; i++)
            {
                float shift = 14 * MathF.Sin(i * 1.7f + x) + 10 * MathF.Sin(i * .31f + x), above = 0;
                if (i == count)
                {
                    if (!isHighest || falling == 0)
                        break;
                    above = 260 * (1 - falling);
                }

                pen.Box(x - 58 + shift, edge + 4 - sheet * (i + 1) - above, 116, sheet - 1,
                    (i % 3 == 0 ? Rgb(0xC8B898) : Palette.Bone).AsLight(.9f));
            }
        }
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
