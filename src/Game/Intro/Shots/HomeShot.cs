/*
 * Composes a flag's drift through wreckage to a hook, while a salvager comes out of the dark
 * behind it. One Moves handler records the time and the light, and the drawings read them when
 * they are drawn. Pull lifts lamp, salvager and flag alike after TakenAt, so all three must use it
 * to stay together; the wreck is left behind.
 */
using Vexils.Game.Art.Effects;
using Vexils.Game.Art.Flags;
using Vexils.Game.Art.Hulls;
using Vexils.Game.Art.Sky;
using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Intro.Shots;

/// <summary>The ship is gone, the flag drifts in the dark, and somebody has kept the last call.</summary>
public static class HomeShot
{
    private const float LampAt = 4, LampFor = 1.2f, TakenAt = 6.2f;

    private static readonly Vector2 lamp = new(1042, 372), hook = new(1086, 668);

    public static IntroShot Make()
    {
        var shot = new IntroShot(new Nebula
        {
            Inks = [Rgb(0x04070C), Rgb(0x0A1A28), Rgb(0x18344A), Rgb(0x4C7C94)],
            Seed = 7.7f, Density = .85f, StarDensity = .8f, GlowPlace = new(.2f, 0),
        }, new Vector3(0, .1f, 1));
        shot.Daylight.SunPosition = shot.At(900, -2600, 140);
        (shot.Daylight.Sun, shot.Daylight.Sky) = (new(.5f, .8f, 1.1f), new(.018f, .03f, .05f));
        (shot.Daylight.Ground, shot.Daylight.Rim) = (new(.01f, .018f, .03f), new(.3f, .62f, .95f));

        var salvager = shot.Freeze(() =>
        {
            shot.AddGlow(0x1E5A7C, 760, 1030, 420);
            shot.Fly(Shipyard.Kling(Owner.Ruvaru, KlingSize.Steward), 1030, 420, 1420, yaw: -.2f, pitch: .1f,
                depth: 70);
        });
        float seen = 0, lit = 0;
        // Until 4 seconds the salvager is unseen and the picture dim; by 5.2 it is fully there and
        // the exposure has risen from .42 to .85.
        shot.Moves += seconds =>
        {
            (seen, lit) = (seconds, Ease.InOut(Ease.Share(seconds, LampAt, LampFor)));
            (salvager.Opacity, salvager.Shift, shot.Film.Exposure) = (lit, Pull(seconds), float.Lerp(.42f, .85f, lit));
        };
        shot.Draw(DrawOrder.Shots, view => Flare.Flash(
            IntroShot.On(view, lamp + Pull(seen)), 330 * lit * view.Scale, Palette.Of(Owner.Ruvaru)));
        shot.Draw(DrawOrder.Shots, view => DrawWreck(view, seen));

        // The cloth lets some light through, which would lose it before a bright hook; so it is laid double.
        for (int layer = 0; layer < 2; layer++)
        {
            shot.Draw(DrawOrder.Flags, view =>
            {
                // The way to the hook ends at TakenAt, just when Pull begins to count, so the flag
                // does not jump. At 8.2 seconds it is 18 units above the place where it was
                // caught.
                var place = Vector2.Lerp(new(820, 560), hook, Ease.InOut(Ease.Share(seen, 0, TakenAt))) + Pull(seen);
                Pennant.Draw(Owner.You, shot.At(place.X, place.Y, 20), Vector3.Normalize(new(-1, -.12f, .3f)), view.Up,
                    new(3, .92f), phase: .6f + Pace.PennantWave / 3 * seen);
            }, isSolid: true);
        }

        return shot;
    }

    /// <summary>Once the hook has the flag, both are drawn home.</summary>
    private static Vector2 Pull(float seconds) => new Vector2(0, -9) * MathF.Max(0, seconds - TakenAt);

    /// <summary>
    /// No shard is stored: each frame builds all 34 again from their index and the time.
    /// </summary>
    private static void DrawWreck(View view, float seen)
    {
        using var shards = new Shards();
        for (int i = 0; i < 34; i++)
        {
            var luck = new Luck(i, 11);
            // Two draws added up crowd the shards around y 700, with fewer at the edges.
            var place = new Vector2(luck.Between(0, 330, 1260), 700 + 190 * (luck[1] - .5f) + 120 * (luck[2] - .5f))
                + luck.Direction(7) * 5 * seen;
            // Shapes go by threes and colours by fours, so their pairing repeats only after twelve
            // shards. The product of two draws makes small shards commoner than large ones.
            shards.Add(i % 3 == 0 ? ShardShape.Wing : ShardShape.Lump, IntroShot.On(view, place),
                luck.Between(3, 3, 17) * luck[4] * view.Scale, luck[5] * 6 + .2f * seen, luck[6] * 6 + .3f * seen,
                i % 4 == 0 ? Rgb(0x4C78B8) : Rgb(0x8C949C), .9f);
        }
    }
}
