/*
 * Composes the two recovery pages on top of the room that Ward builds. Each page calls Ward first,
 * then hangs its ship outside the window, and adds the doctor and the bed last. AddOutside gives
 * the hulls a layer and a fixed attitude but no place; a handler on page.Moves sets that from the
 * seconds.
 */
using Vexils.Game.Art.Hulls;
using Vexils.Game.Art.Things;
using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Ui.Comics.Pages;

/// <summary>Waking up after being shot down, seen from the bed: the first time, and every other time.</summary>
public static partial class RecoveryComic
{
    /// <summary>The ship drifts past the window in two pieces; the chart has no face yet.</summary>
    public static ComicPage First()
    {
        var page = Ward(Rgb(0x4C8088), Rgb(0xC4D8D4), Rgb(0x9CE0D8));
        HullLook nose = AddOutside(page, Torn(isNose: true), 1.1f, .5f),
            tail = AddOutside(page, Torn(isNose: false), 1.9f, -.7f);
        page.Moves += seconds =>
        {
            // The drift stops after 90 seconds at 45 units, which keeps both pieces within the
            // window.
            float apart = MathF.Min(seconds, 90) / 2;
            nose.Transform.Position = page.At(300 + apart, 236 - apart * .3f, 60);
            tail.Transform.Position = page.At(200 - apart, 350 + apart * .3f, 60);
        };
        // One array is filled again at each drawing. Its 31 folds go with the division by 30,
        // which takes way from 0 to exactly 1.
        var flag = new Fold[31];
        page.Draw(pen =>
        {
            for (int i = 0; i < flag.Length; i++)
            {
                float way = i / 30f;
                flag[i] = new(new(96 + 104 * way, 226 + 13 * MathF.Sin(way * 7 - page.Age * .8f)), new(-6, -27));
            }

            pen.Flag(flag, SewnFlag.Cloth);
        }).Order = DrawOrder.Orbits;
        AddDoctor(page, turn: .5f, Rgb(0x9CE0D8));
        AddBed(page, static pen => DrawChart(pen, visits: 0));
        return page;
    }

    /// <summary>The ship wears more plaster than its captain, and three parts are left over.</summary>
    public static ComicPage Second()
    {
        const float loosenedAfter = 10;
        var page = Ward(Rgb(0xD09A80), Rgb(0xF4E4CC), Rgb(0xFFD4A8));
        var ship = AddOutside(page, ComicCast.CaptainsShip(), 1.15f, -.75f);
        page.Moves += seconds => ship.Transform.Position = page.At(252, 300 + Bob(seconds), 60);
        page.Draw(pen =>
        {
            // The plasters use the same Bob as the ship, so they stay on the hull while it rises
            // and falls.
            Vector2 bob = new(0, Bob(page.Age));
            // Zero for the first ten seconds. After that the middle plaster leaves: at age 20 it
            // has moved 50 left and 40 up.
            float loose = MathF.Max(0, page.Age - loosenedAfter);
            DrawPlaster(pen, new Vector2(306, 306) + bob, 22, .5f);
            DrawPlaster(pen, new Vector2(172 - 5 * loose, 288 - 4 * loose) + bob, 26, -.3f - .4f * loose);
            DrawPlaster(pen, new Vector2(238, 300) + bob, 19, 1.2f);
        }).Order = DrawOrder.Planets - 1;
        AddDoctor(page, turn: .3f, Rgb(0xFFD4A8));
        AddBed(page, static pen => DrawChart(pen, visits: 4),
            EquipmentShapes.Engine(3), EquipmentShapes.Radar(2), EquipmentShapes.Hook(1));
        return page;

        static float Bob(float seconds) => 5 * ComicPage.Swing(seconds, 5);
    }

    private static HullLook AddOutside(ComicPage page, HullModel hull, float heading, float bank)
    {
        var piece = page.Fly(hull, Vector3.Zero, 1.58f, 0);
        (piece.Order, piece.Transform.LocalRotation) = (DrawOrder.Orbits, ComicPage.Standing(heading, bank));
        return piece;
    }
}
