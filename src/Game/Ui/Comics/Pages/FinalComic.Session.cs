/*
 * Builds the council page in layers: a painted sky with ships leaving, a wall with a window and
 * counted days, the seated councillors, and in front of them the table, a nest and paper birds.
 * The flat parts need two Draw calls, since the models sit between them. The wall is the same at
 * every age, whereas the falling sheets and the bird follow page.Age and the ships are moved
 * through page.Moves. The Draw helpers keep no state; whatever looks random in them comes from
 * fixed numbers.
 */
using Vexils.Game.Art.Hulls;
using Vexils.Game.Art.Speakers;
using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Ui.Comics.Pages;

// The Five Flags look for a name for the day.
public static partial class FinalComic
{
    /// <summary>The session: paper grows, days are counted on the wall, and outside somebody leaves.</summary>
    public static ComicPage Session()
    {
        var page = ComicPage.Level(new BookPrint(Rgb(0x1C0C18), quiet: .6f));
        Evening(page);
        page.PaintAir([Rgb(0xFFD8A0), Rgb(0xF0A47C), Rgb(0x7C88A8), Rgb(0x30507C)], horizon: .42f, clouds: .8f,
            seed: 52, sun: new(960, 600));
        (Owner Flag, float X, float Y, float Size)[] leaving =
            [(Owner.You, 1130, 190, .5f), (Owner.Vize, 960, 262, .36f), (Owner.Duvivu, 846, 200, .26f)];
        // Made in the order of the leaving list, because the movement below pairs ships and
        // entries by index. Their real places are set only there.
        HullLook[] ships = [.. leaving.Select(each =>
        {
            var ship = each.Flag == Owner.You ? page.AddVisitor(each.Size, 1.3f)
                : page.Fly(Shipyard.Ship(each.Flag, HullRole.Vexil), Vector3.Zero, each.Size, 1.3f);
            (ship.Flag, ship.Thrust, ship.Order) = (each.Flag, 1, DrawOrder.Orbits);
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
            // Concatenate applies the turn about the upright axis first and the lean second, so
            // the lean tips a councillor sideways on the page whichever way they face.
            page.Put(new SpeakerLook(SpeakerModels.Councillor(race), Palette.Of(race)), page.At(x, y, 30), size)
                .Transform.LocalRotation = Quaternion.Concatenate(
                    Quaternion.CreateFromAxisAngle(Vector3.UnitY, turn),
                    Quaternion.CreateFromAxisAngle(Vector3.UnitZ, lean));
        }

        page.Draw(pen =>
        {
            // A sheet lands every six seconds and falls during the last .6 of them. At 17.5
            // seconds two are down, and the third has just started, as 17.5 % 6 = 5.5. The fall
            // ends at the moment newSheets goes up, so the falling sheet turns into a lying one
            // without a jump.
            DrawTable(pen, newSheets: (int)(page.Age / 6), falling: Ease.Share(page.Age % 6, 5.4f, .6f));
            // The bird looks back during the last second of every five.
            DrawNest(pen, new(250, 498), isLookingBack: page.Age % 5 > 4);
            DrawPaperBirds(pen);
        }, isInFront: true);
        page.Moves += seconds =>
        {
            // Reckoned from the starting place and the whole time, not step by step, so the frame
            // rate has no influence: 8 to the right each second.
            for (int i = 0; i < ships.Length; i++)
                ships[i].Transform.Position = page.At(leaving[i].X + 8 * seconds, leaving[i].Y, 50);
        };
        return page;
    }

    /// <summary>A wall with one large round window.</summary>
    private static void DrawWall(ComicPen pen)
    {
        const float middle = 960, radius = 400, sill = 560;
        const int bends = 61;
        // The curve has 61 points, and two more are the feet at the bottom of the page. The same
        // array serves as the edge of the wall and as the window frame.
        var arch = new Vector2[bends + 2];
        (arch[0], arch[^1]) = (new(middle - radius, Screen.DesignHeight), new(middle + radius, Screen.DesignHeight));
        for (int i = 0; i < bends; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * i / (bends - 1));
            // Half an ellipse from left to right: i = 0 gives (560, 560), i = 30 the top at (960,
            // 80) and i = 60 gives (1360, 560).
            arch[i + 1] = new(middle - radius * cos, sill - radius * 1.2f * sin);
        }

        var wall = Rgb(0x6C3C40).AsLight();
        pen.Box(0, 0, middle - radius, Screen.DesignHeight, wall);
        pen.Box(middle + radius, 0, Screen.DesignWidth - middle - radius, Screen.DesignHeight, wall);
        // Fills the wall above the window with narrow pieces, each reaching from the top of the
        // page down to one stretch of the arch.
        for (int i = 1; i < arch.Length; i++)
        {
            // The upright stretches at the two feet have no width, and the side boxes already
            // cover the wall beside them.
            if (arch[i].X > arch[i - 1].X)
                pen.Shape(arch[i], wall, new(arch[i - 1].X, 0), new(arch[i].X, 0), arch[i], arch[i - 1]);
        }

        // Comes after the wall, so that it covers the seam between wall and window.
        pen.Line(arch, 9, Rgb(0xB88850));
        pen.Line([new(middle, sill - radius * 1.2f), new(middle, Screen.DesignHeight)], 4, Rgb(0xB88850));
    }

    /// <summary>Four strokes and one across them, for every five days.</summary>
    private static void DrawDays(ComicPen pen, float left, float right)
    {
        // Runs on through all rows, so that the rows do not repeat the same tilts.
        int count = 0;
        for (float y = 70; y < 520; y += 74)
        {
            // A group reaches 50 to the right of x with its cross stroke, so stopping 60 before
            // the edge keeps it inside.
            for (float x = left; x < right - 60; x += 82)
            {
                // Scatters the tilt between -4 and 4 without random numbers, so a group looks the
                // same at each drawing: the first gets -4, the second .118 * 8 = .94.
                float tilt = (count++ * .618f % 1 - .5f) * 8;
                for (int day = 0; day < 4; day++)
                {
                    pen.Line([new(x + 13 * day + tilt / 2, y + tilt), new(x + 13 * day, y + 42 + tilt)], 1.8f,
                        Rgb(0xE0C8A4), strength: .55f);
                }

                pen.Line([new(x - 10, y + 34 + tilt), new(x + 50, y + 8 + tilt)], 1.8f, Rgb(0xE0C8A4), strength: .55f);
            }
        }
    }

    /// <summary>Dirud sat so still that somebody moved in.</summary>
    private static void DrawNest(ComicPen pen, Vector2 place, bool isLookingBack)
    {
        // The fixed seed gives the same twigs at each drawing; otherwise the nest would flicker.
        var random = new Random(4);
        for (int i = 0; i < 26; i++)
        {
            float x = 84 * (random.NextSingle() - .5f), y = 16 * (random.NextSingle() - .5f);
            float slant = 12 * (random.NextSingle() - .5f);
            pen.Line([place + new Vector2(x - 22, y - 3), place + new Vector2(x + 22, y + slant)], 1.8f,
                Rgb(i % 3 == 0 ? 0xC89C60 : 0x8C6438));
        }

        var bird = place + new Vector2(6, -24);
        // A -1 mirrors the bird sideways about its own place, and the eye below is multiplied by
        // it too, so that it stays in the head.
        Vector2 way = new(isLookingBack ? -1 : 1, 1);
        pen.Shape(bird + new Vector2(0, -4), Palette.Bone.AsLight(),
            [.. new Vector2[]
            {
                new(-34, -12), new(-8, -6), new(8, -20), new(20, -20), new(34, -12), new(22, -8), new(16, 10),
                new(-10, 12),
            }.Select(point => bird + point * way)]);
        pen.Star(bird + new Vector2(17, -13) * way, 3, Palette.OnLight.AsLight());
    }

    /// <summary>What Vize make of the minutes.</summary>
    private static void DrawPaperBirds(ComicPen pen)
    {
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)
            [(1560, 350, 1), (1430, 262, .85f), (1290, 214, .7f), (1180, 130, .55f)])
        {
            // Turns places along and across the flight into page places. Ahead points left and a
            // little up, so the tip at 46 lands about 43 to the left and 16 higher at full size.
            Vector2 At(float ahead, float aside) =>
                new Vector2(x, y) + new Vector2(-ahead * .94f + aside * .2f, -ahead * .34f - aside) * size;
            pen.Shape(At(0, 9), Palette.Bone.AsLight(), At(46, 0), At(-30, 26), At(-18, 2));
            // The darker wing shares the edge from (46, 0) to (-18, 2) with the light one, which
            // looks like the fold in the paper.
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
            // The growing pile is recognised by its 52 sheets, so that number must match one entry
            // of the list, and only one.
            bool isHighest = sheets == 52;
            // Stops growing at 90 sheets, which is 38 new ones or 228 seconds.
            int count = isHighest ? Math.Min(sheets + newSheets, 90) : sheets;
            // Goes one step past the lying sheets; that extra step is the sheet in the air.
            for (int i = 0; i <= count; i++)
            {
                // Depends only on the sheet's number and its pile, so lying sheets stay put and a
                // falling one already has the shift it will lie with.
                float shift = 14 * MathF.Sin(i * 1.7f + x) + 10 * MathF.Sin(i * .31f + x), above = 0;
                if (i == count)
                {
                    if (!isHighest || falling == 0)
                        break;
                    // Starts 260 above its resting place and reaches 0 there; halfway it is 130
                    // above.
                    above = 260 * (1 - falling);
                }

                // Sheets lie 7 apart but are 6 thick, which leaves a thin gap between them.
                pen.Box(x - 58 + shift, edge + 4 - sheet * (i + 1) - above, 116, sheet - 1,
                    (i % 3 == 0 ? Rgb(0xC8B898) : Palette.Bone).AsLight(.9f));
            }
        }
    }
}
