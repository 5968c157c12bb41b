/*
 * Builds three comic pages, each in a public method that returns a finished ComicPage. A method
 * creates the page with its camera and inks, sets the light, paints the backdrop and then adds
 * drawings and models. Motion comes from handlers on page.Moves, which work out each transform
 * afresh from the seconds they are given, or from page.Age read inside a drawing. The private
 * methods sculpt props in their own coordinates, and the pages place, scale and turn them.
 */
using Vexils.Game.Art.Hulls;
using Vexils.Game.Art.Models;
using Vexils.Game.Art.Planets;
using Vexils.Game.Art.Solids;
using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Hulls.HullPaint;
using static Vexils.Game.Art.Solids.Shapes;

namespace Vexils.Game.Ui.Comics.Pages;

/// <summary>Ravuvu was given the end of his order, and worked out who was in the way.</summary>
public static class RavuvuProgramComic
{
    private static readonly int[] inks = [0x191422, 0x46303F, 0x98584E, 0xE2A272, 0xF8E6C2];

    /// <summary>Everyone is a stroke, and you are the one with a flag. The landlord hangs on the thread home.</summary>
    public static ComicPage Count()
    {
        var page = new ComicPage(ComicPage.Flat, new Press(inks) { Colourfulness = .12f });
        page.Light(new(9, 7, 6), 0xFFE0B0, 0x6A4A58);
        page.Paint("comic-count");
        // All three points share y 410, so the two pieces of thread form one straight line. The
        // landlord is placed at ravuvu.X, on the joint between them.
        Vector2 you = new(862, 410), ravuvu = new(1250, 410), home = new(1650, 410);
        page.Draw(pen =>
        {
            // Only this piece takes page.Age and so runs; the piece from ravuvu to home is a plain
            // line.
            pen.RunningLine(you, ravuvu, 1.8f, Palette.Thread, 22, page.Age);
            pen.Line([ravuvu, home], 1.8f, Palette.Thread, 22);
            pen.Line([new(850, 386), new(850, 434)], 3, Palette.Gold);
            pen.Shape(new(838, 395), Palette.Gold.AsLight(),
                new(850, 384), new(812, 386), new(822, 395), new(812, 404), new(850, 406));
        });
        var place = page.At(home.X, home.Y, 30);
        page.Put(new PlanetLook(PlanetDesigns.Blue, page.SizeAt(place, 84))
        {
            Light = new PlanetLight(new(-.3f, .5f, .8f), new(1.1f, 1, .9f), new(.05f, .06f, .1f)),
        }, place);
        page.AddLandlord(page.At(ravuvu.X, 420, 30), 1.55f, -.9f, nose: .3f);
        return page;
    }

    /// <summary>He sweeps with a broom on his own crane, while the last machines fly into the evening.</summary>
    public static ComicPage Broom()
    {
        const int count = 12;
        var page = new ComicPage(new(new(0, 3.2f, 17), new(0, 2, 0), 26), inks);
        page.Light(new(12, 6, -9), 0xFFE0A8, 0x5E4250);
        page.PaintLand(sun: new(.36f, .04f, .15f, 1.5f), tones: new(1.4f, 2.3f, 2.7f, 1.3f), sweep: .55f);
        page.Draw(static pen =>
        {
            pen.Shadow(new(-2.6f, 0, -3), 2, new(-2.6f, 0, 4.4f));
            pen.Shadow(new(-.2f, 0, -1.2f), .2f, new(-.4f, 0, 1.4f));
        });
        page.AddLandlord(new(-2.6f, 1.02f, -3), 2.5f, .75f);
        var broom = page.Stand(ComicCast.Broom(), new(-.22f, 0, -1.2f), 1.74f);
        page.Stand(Dust(), new(.75f, 0, -1), .8f);
        // The sizes alternate between two values, as i * 3 % 6 gives 0, 3, 0, 3. The spread makes
        // an array, so the handler below moves the same twelve machines each time; Vector3.Zero
        // only holds until it sets their places.
        HullLook[] machines = [.. Enumerable.Range(0, count).Select(i =>
            page.Fly(Shipyard.Kling(Owner.Ravuvu, (KlingSize)(i * 3 % 6)), Vector3.Zero, .62f, 2.5f))];
        page.Moves += seconds =>
        {
            broom.Transform.LocalRotation =
                ComicPage.Standing(.3f, -.1f + float.DegreesToRadians(4) * ComicPage.Swing(seconds, 3));
            for (int i = 0; i < count; i++)
            {
                // At the start the machines are spread from 0 to 1, and all of them advance by 1
                // in about 83 seconds, without wrapping. Way 0 is at (620, 110) and depth 24, way
                // 1 near (1360, 360) and depth 114. The squares make them drop and recede faster
                // as they go, and i * 5 % 3 * 12 staggers the row by 0, 24 and 12.
                float way = i / (count - 1f) + seconds * .012f;
                machines[i].Transform.Position =
                    page.At(620 + 740 * way, 110 + 250 * way * way + i * 5 % 3 * 12, 24 + 90 * way * way);
            }
        };
        return page;
    }

    /// <summary>The last wall stands alone and has a doorway. A Dirud knocks all the same.</summary>
    public static ComicPage Wall()
    {
        var page = new ComicPage(new(new(0, 1.7f, 15), new(0, 1.45f, 0), 24), inks);
        page.Light(new(-9, 7, 3), 0xFFE8C0, 0x6A4A58, 1.1f);
        page.PaintLand(sun: new(-.42f, .16f, .1f, 1.2f), tones: new(2.1f, 3.1f, 3.2f, 2.1f), sweep: .5f,
            clean: new(1.5f, 14, 2.4f, 1.5f));
        page.Draw(static pen =>
        {
            // The wall gets two shadows with room between them for the doorway; the third belongs
            // to the person who knocks.
            pen.Shadow(new(.42f, 0, 0), .62f, new(1.1f, 0, 1.5f), .4f);
            pen.Shadow(new(2.5f, 0, 0), .7f, new(1.1f, 0, 1.5f), .4f);
            pen.Shadow(new(.85f, 0, .45f), .2f, new(.7f, 0, .9f), .4f);
        });
        page.Stand(LastWall(), new(1.5f, 0, 0), 2.2f);
        page.Stand(ComicCast.Broom(), new(3.05f, 0, .35f), 1.5f, 0, .14f);
        page.AddPerson(Owner.Dirud, new(.78f, 0, .45f), 1.2f, 1.5f);
        var note = page.Stand(Note(), new(.84f, 1.98f, .12f), 2.2f);
        // The arm is modelled in the coordinates of the body, so its place, size and turn must
        // equal those of the person above. The handler repeats the same base position.
        var arm = page.Stand(Arm(), new(.78f, 0, .45f), 1.2f, 1.5f);
        page.Moves += seconds =>
        {
            // Each round lasts five seconds and has two knocks, at 0 to .3 and at .4 to .7
            // seconds.
            float knock = seconds % 5;
            float forward = Ease.Flash(Ease.Share(knock, 0, .3f)) + Ease.Flash(Ease.Share(knock, .4f, .3f));
            arm.Transform.Position = new(.78f + .05f * forward, 0, .45f);
            // Adding 2 before the remainder starts the flutter at second 3 of the round, well
            // after the knocks, and it lasts until 4.6.
            float lift = .5f * Ease.Flash(Ease.Share((seconds + 2) % 5, 0, 1.6f));
            note.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitX, -lift);
        };
        return page;
    }

    private static Model LastWall()
    {
        var wall = new Sculpture { IsMirrored = false };
        wall.Add(Plating, Box(At(0, .62, 0), Size(.78, .62, .05)));
        // Sizes are measured from the centre, so the cut reaches from -.01 to .85 in height and
        // leaves no sill. Its depth of .2 goes right through the wall's .05. The frame pieces
        // overlap the edges of the hole.
        wall.Cut(Trim, Box(At(.12, .42, 0), Size(.17, .43, .2)));
        wall.Add(Trim, Box(At(.12, .87, .03), Size(.21, .025, .05)), Box(At(-.07, .43, .03), Size(.022, .43, .05)),
            Box(At(.31, .43, .03), Size(.022, .43, .05)));
        return ComicCast.Cast(wall, new Livery(Rgb(0xA8806C), Rgb(0x6A4440), default, default), plates: 5);
    }

    /// <summary>It hangs from its upper edge.</summary>
    private static Model Note()
    {
        var note = new Sculpture { IsMirrored = false };
        // The centre lies as far below zero as the sheet is half high, which puts the origin on
        // the upper edge. The rotation in Wall depends on that.
        note.Add(Lamp, Box(At(0, -.095, 0), Size(.075, .095, .006), 0).Turned(0, 0, 5));
        for (int i = 0; i < 3; i++)
        {
            // Each line is shorter and shifted to the left, so the left ends stay nearly flush
            // while the right ends step inwards.
            note.Add(Dark,
                Box(At(-.01 * i, -.055 - .04 * i, .007), Size(.05 - .012 * i, .008, .008), 0).Turned(0, 0, 5));
        }

        return ComicCast.Cast(note, new Livery(default, default, default, Rgb(0xF8ECD0)), size: .2f);
    }

    private static Model Arm()
    {
        var arm = new Sculpture { IsMirrored = false };
        arm.Add(Trim, Rod(At(.15, .48, .08), At(.13, .63, .3), .05));
        arm.Add(Accent, Box(At(.13, .68, .34), Size(.065), .01));
        return ComicCast.Cast(arm, new Livery(default, Rgb(0x8A5038), Rgb(0xC0A888), default));
    }

    private static Model Dust()
    {
        var dust = new Sculpture { IsMirrored = false };
        dust.Add(Plating, Egg(At(0, 0, 0), Size(.42, .2, .3)), Egg(At(.2, 0, .1), Size(.3, .13, .2)));
        dust.Add(Trim, Box(At(-.1, .2, .05), Size(.05), .004).Turned(20, 30, 10),
            Box(At(.24, .12, .16), Size(.04), .004));
        return ComicCast.Cast(dust, new Livery(Rgb(0xC89878), Rgb(0x6A4440), default, default));
    }
}
