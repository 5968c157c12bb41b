/*
 * Builds three pages of one place by day, at dusk and at night, and the small models they need.
 * Tiptoe and Noise share AddVillage, which puts the landlord on his legs over the cottage and lets
 * the trees breathe; Chair has its own scene with a scaffold and a sinking roof. Models are built
 * by Legs, Pillow, Scaffold and Roof as sculptures and cast with their colours. The static places
 * and sizes keep body, legs, pillows and trees together.
 */
using Vexils.Game.Art.Hulls;
using Vexils.Game.Art.Models;
using Vexils.Game.Art.Solids;
using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Hulls.HullPaint;
using static Vexils.Game.Art.Solids.Shapes;

namespace Vexils.Game.Ui.Comics.Pages;

/// <summary>Ravuvu came down among neighbours. He stands over a cottage and takes care of its roof.</summary>
public static class RavuvuLandComic
{
    /// <summary>
    /// Shared by the landlord's body, legs and pillows; turned separately, they would come apart.
    /// </summary>
    private const float Heading = 1.25f;

    /// <summary>
    /// The three sets run from the darkest ink to the lightest.
    /// </summary>
    private static readonly int[] day = [0x12262C, 0x27544E, 0x6A9A68, 0xD8CC84, 0xFAF0CC];
    private static readonly int[] dusk = [0x14182C, 0x3A3450, 0x86586A, 0xE09C78, 0xFCE6BC];
    private static readonly int[] night = [0x0A1020, 0x182C48, 0x3C6080, 0xB0A890, 0xFCE8B8];

    private static readonly Livery timber = new(Rgb(0xC8A888), Rgb(0xB04A34), default, default);

    /// <summary>
    /// The place of the landlord's body. The legs use it with Y = 0 and the pillows as an offset,
    /// but the shadow in Tiptoe repeats X and Z as plain numbers and must be changed with it.
    /// </summary>
    private static readonly Vector3 stand = new(1.2f, 3.15f, -2);

    private static readonly (float X, float Z, float Size)[] trees =
    [
        (-3.4f, -1, 1.5f), (-4.5f, -3, 1.9f), (-5.4f, -1.5f, 1.3f), (5.4f, -2, 1.7f), (6.4f, -4, 2), (-1.6f, -6, 1.6f),
    ];

    /// <summary>He stands on tiptoe, with a saucer under every leg.</summary>
    public static ComicPage Tiptoe()
    {
        var page = new ComicPage(new(new(0, 2.3f, 19), new(0, 2.15f, 0), 25), day);
        page.Light(new(-14, 11, 9), 0xFFF2CC, 0x4E7A74, 1.25f);
        page.PaintLand(sun: new(-.5f, .24f, .09f, 1.1f), tones: new(2.3f, 3.2f, 2.5f, 1.5f), hills: .32f);
        page.Draw(static pen =>
        {
            pen.Shadow(new(1.2f, 0, -2), 1.9f, new(2.6f, 0, -.8f), .3f);
            foreach (var (x, z, size) in trees)
                pen.Shadow(new(x, 0, z), .2f * size, new(.9f * size, 0, -.3f), .3f);
        });
        AddVillage(page);
        page.AddPerson(Owner.Duvivu, new(-1.7f, 0, .4f), .95f, 1);
        return page;
    }

    /// <summary>The chair gets a roof and a scaffold before anybody can say that it is for one.</summary>
    public static ComicPage Chair()
    {
        const float roofHeight = 12 / 230f;
        var page = new ComicPage(new(new(0, 1.5f, 13), new(0, 1.5f, 0), 22), dusk);
        page.Light(new(0, 4, -30), 0xFFD8A0, 0x4A3A56);
        page.PaintLand(sun: new(0, -.02f, .02f, 1.5f), tones: new(1.2f, 2.4f, 1.9f, 1.1f), hills: .1f, stars: .1f,
            clean: new(0, 12.9f, 1.3f, 1));
        (Owner Race, float X, float Z)[] neighbours =
            [(Owner.Zur, -3.1f, -.2f), (Owner.Duvivu, -2.2f, .2f), (Owner.Dirud, 2.1f, .1f), (Owner.People, 2.9f, .3f)];
        page.Draw(pen =>
        {
            // The light stands far behind the scene, at z -30, so the shadows fall forwards, and
            // outwards from the middle.
            foreach (var (_, x, z) in neighbours)
                pen.Shadow(new(x, 0, z), .16f, new(x * .3f, 0, .8f));
            pen.Shadow(Vector3.Zero, .2f, new(0, 0, .9f));
        });
        page.AddLandlord(new(0, 3.95f, -11), 4.2f, MathF.PI / 2);
        page.Stand(ComicCast.Chair(), Vector3.Zero, .9f, .4f);
        // Scaffold and roof take the chair's place and scale, .9, so that they fit round it. The
        // chair alone is turned.
        page.Stand(Scaffold(), Vector3.Zero, .9f);
        var roof = page.Stand(Roof(), Vector3.Zero, .9f);
        // Those on the left and on the right turn by opposite angles, towards the chair in the
        // middle.
        foreach (var (race, x, z) in neighbours)
            page.AddPerson(race, new(x, 0, z), 1, x < 0 ? 1.1f : -1.1f);
        // The roof starts about .05 too high and settles on the scaffold within ten seconds.
        page.Moves += seconds =>
            roof.Transform.Position = new(0, roofHeight * (1 - Ease.Share(seconds, 0, 10)), 0);
        return page;
    }

    /// <summary>Music from below, a pillow round the top floor, and the broom knocks on the neighbours' roof.</summary>
    public static ComicPage Noise()
    {
        const int rings = 8;
        var page = new ComicPage(new(new(0, 2.1f, 17), new(0, 2.15f, 0), 25), night);
        page.Light(new(-10, 12, 4), 0xB8D0E8, 0x24405C, .9f);
        page.PaintLand(sun: new(-.6f, .36f, .05f, .9f), tones: new(.4f, 1.5f, 1.1f, .6f), hills: .32f, stars: .2f);
        var lamplight = Rgb(0xFCE8B8);
        AddVillage(page);
        var broom = page.Stand(ComicCast.Broom(), new(2.95f, 3.95f, -.4f), 2.4f, 0, 2.77f);
        var pillow = Pillow();
        page.Stand(pillow, stand + new Vector3(-.72f, 1.56f, .1f), 1, Heading, .2f);
        page.Stand(pillow, stand + new Vector3(.62f, 1.56f, .3f), 1, Heading, -.2f);
        page.AddPerson(Owner.Zur, new(-.9f, 0, .2f), .95f, .6f);
        page.AddPerson(Owner.Duvivu, new(-1.9f, 0, -.3f), .95f, 1);
        page.AddPerson(Owner.People, new(3.6f, 0, .1f), .95f, -.8f);

        // One knock in three seconds, lasting .4: at age 6.2 the remainder is .2, the middle of a
        // knock. Broom and strokes both ask here and so stay in time.
        float Knock() => Ease.Flash(Ease.Share(page.Age % 3, 0, .4f));
        page.Draw(pen =>
        {
            var window = pen.PlaceOf(new(1.3f, .5f, -1));
            for (int i = 0; i < rings; i++)
            {
                // Within a second each ring grows to where the next one began, so the jump back to
                // 0 can't be seen. The outermost fades from .1 to 0 by then.
                float way = i + page.Age % 1;
                pen.Circle(window, 130 + 70 * way, 2.2f, lamplight, stitch: 26, MathF.Max(0, .8f - .1f * way));
            }
        });
        page.Draw(pen =>
        {
            var knock = pen.PlaceOf(new(1.85f, 1.15f, -.4f));
            foreach (var angle in (ReadOnlySpan<float>)[-.5f, .1f, .7f])
            {
                var away = new Vector2(MathF.Cos(angle), MathF.Sin(angle));
                // The strokes begin 26 from the point of the knock and grow from 10 long to as
                // much as 24.
                pen.Line([knock + away * 26, knock + away * (36 + 14 * Knock())], 2.4f, lamplight);
            }
        }, isInFront: true);
        // Starts from the resting place each time, so the broom comes back to it exactly. The
        // numbers repeat those given to Stand above.
        page.Moves += _ =>
            broom.Transform.Position = new Vector3(2.95f, 3.95f, -.4f) - new Vector3(.05f, .12f, 0) * Knock();
        return page;
    }

    private static void AddVillage(ComicPage page)
    {
        page.AddLandlord(stand, 2.3f, Heading);
        // Same x, z, scale and heading as the body, but on the ground, so the legs end up under
        // him.
        page.Stand(Legs(), stand with { Y = 0 }, 2.3f, Heading);
        page.Stand(ComicCast.Cottage(), new(1.3f, 0, -1.5f), 1.5f, .25f);
        var tree = ComicCast.Tree();
        // One tree model serves the whole grove, and at.X doubles as the heading so that no two
        // trees stand alike.
        ModelLook[] grove = [.. trees.Select(at => page.Stand(tree, new(at.X, 0, at.Z), at.Size, at.X))];
        page.Moves += seconds =>
        {
            for (int i = 0; i < grove.Length; i++)
            {
                float breath = 1 + .01f * ComicPage.Swing(seconds, 6, i * .3f);
                // LocalScale is replaced, not multiplied, so the tree's own size has to go in
                // again: size 2 breathes between about 1.98 and 2.02.
                grove[i].Transform.LocalScale = new Vector3(trees[i].Size * breath);
            }
        };
    }

    private static Model Legs()
    {
        var legs = new Sculpture();
        // Two legs are built at x .42 and the sculpture mirrors them to the other side, which
        // makes four, each with its saucer.
        foreach (var z in (ReadOnlySpan<double>)[-.8, .7])
        {
            legs.Add(Plating, Rod(At(.42, .04, z), At(.42, 1, z), .022));
            legs.Add(Accent, Drum(At(.42, .015, z), .11, .015).Turned(90, 0, 0));
        }

        return ComicCast.Cast(legs, new Livery(Rgb(0x6A5A5C), default, Rgb(0xF4ECD8), default));
    }

    private static Model Pillow()
    {
        // The pillow lies across the middle, where mirroring would only double it. Its four
        // corners are therefore set out by hand.
        var pillow = new Sculpture { IsMirrored = false };
        pillow.Add(Plating, Box(At(0, .1, 0), Size(.15, .32, .37), .13));
        foreach (var y in (ReadOnlySpan<double>)[-.17, .37])
            pillow.Grow(Plating, .07, Egg(At(0, y, .32), Size(.06)), Egg(At(0, y, -.32), Size(.06)));
        return ComicCast.Cast(pillow, new Livery(Rgb(0xF4ECDC), default, default, default), lowest: -.4f);
    }

    private static Model Scaffold()
    {
        var scaffold = new Sculpture();
        // Mirroring turns the two posts into four. The crossbars start at x 0, so each half meets
        // its mirror image and makes a full bar.
        foreach (var z in (ReadOnlySpan<double>)[-.32, .32])
            scaffold.Add(Plating, Rod(At(.36, 0, z), At(.36, 1.2, z), .014), Rod(At(0, .6, z), At(.36, .6, z), .01));
        return ComicCast.Cast(scaffold, timber);
    }

    private static Model Roof()
    {
        var roof = new Sculpture();
        // The gable already spans both sides, from -.46 to .46, so it goes in unmirrored. Its peak
        // is at 1.3 + .3 = 1.6; the pole starts at 1.58, just inside it, to leave no gap.
        roof.AddUnmirrored(Trim, Slab(At(0, 1.3, 0), .4, .006, (-.46, 0), (0, .3), (.46, 0)).Turned(-90, 0, 0));
        roof.AddUnmirrored(Plating, Rod(At(0, 1.58, 0), At(0, 2.24, 0), .01));
        return ComicCast.Cast(roof, timber, size: 2.4f);
    }
}
