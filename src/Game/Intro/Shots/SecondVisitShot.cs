/*
 * Composes the eye's strike at the player's ship. The eye flares by the film's time, but the
 * strike waits until the battle tells that "you" has died: that answer stores the time in hit, and
 * the beam, the lean of the camera and the torn flag all count from it. Until then hit is
 * infinite, which keeps the camera level and the other two unseen.
 */
using Vexils.Game.Art.Effects;
using Vexils.Game.Art.Flags;
using Vexils.Game.Art.Hulls;
using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Intro.Shots;

/// <summary>The door counts, and answers.</summary>
public static class SecondVisitShot
{
    private const float FlareAt = .5f, FlareFor = .5f, BeamFor = .9f, Tipped = -.12f;

    private static readonly Vector2 eye = new(1566, 332), heart = new(800, 590);

    public static IntroShot Make()
    {
        var shot = new IntroShot(FilmSet.GuardedSky with { GlowPlace = new(.55f, -.2f) }, new Vector3(.1f, .22f, 1));
        shot.Daylight.SunPosition = shot.At(1900, 0, 30);
        (shot.Daylight.Sun, shot.Daylight.Rim) = (new(1.7f, 1.6f, .9f), new(.7f, .66f, .3f));
        var glow = shot.AddGlow(0x5A5618, 560, eye.X, eye.Y);
        shot.Fly(Shipyard.Kling(Owner.Zodire, KlingSize.Steward), 1570, 330, 470, yaw: -.5f, pitch: .45f, depth: 60);
        var ship = shot.Fly(FilmSet.Vexil(Owner.You), heart.X, heart.Y, 760, yaw: 1.95f, pitch: -.16f, bank: -.2f,
            thrust: .5f);
        ship.Flag = Owner.You;

        float seen = 0, hit = float.PositiveInfinity;
        shot.Moves += seconds =>
            (seen, shot.Roll) = (seconds, Tipped * Ease.Settle(Ease.Share(seconds, hit, .14f)));
        // The ship loses its own flag at the same moment, as DrawTornFlag shows it from now on.
        shot.When(Happening.Dies, "you", () =>
        {
            (hit, ship.Flag) = (seen, null);
            shot.BlowUp(ship, Owner.People, 1.9f, pieces: 40);
        });
        // Copied now, because BlowUp destroys the ship while the beam still needs its place.
        var wreck = ship.Transform.Position;
        // Both ends go through the camera, so the beam leans with the scene when Roll changes;
        // places from IntroShot.On take no account of it.
        shot.Draw(DrawOrder.Shots, view => DrawBeam(
            view, view.ToScreen(glow.Transform.Position), view.ToScreen(wreck), seen, seen - hit));
        shot.Draw(DrawOrder.Flags, view =>
        {
            if (seen >= hit)
                DrawTornFlag(view, shot.At(560 - 80 * (seen - hit), 470 - 14 * (seen - hit), 21), seen - hit);
        }, isSolid: true);
        return shot;
    }

    /// <summary>The eye flares first, then it strikes.</summary>
    private static void DrawBeam(View view, Vector2 from, Vector2 to, float seen, float sinceHit)
    {
        var light = Palette.Of(Owner.Zodire);
        float flare = Ease.In(Ease.Share(seen, FlareAt, FlareFor));
        // Full for .3 seconds after the hit, half at .75 and gone at 1.2.
        float beam = sinceHit < 0 ? 0 : 1 - Ease.Share(sinceHit, .3f, BeamFor);
        Flare.Flash(from, (70 + 190 * flare) * view.Scale, light);
        if (beam == 0)
            return;
        using (ThreadLine.Together())
        {
            ThreadLine.DrawGlow([from, to], 46 * beam * view.Scale, [light.AsLight(1.3f)], [.35f, 1]);
            ThreadLine.DrawGlow([from, to], 15 * beam * view.Scale, [White.AsLight(1.6f)], [.4f, 1]);
            // Beyond the ship the beam goes on for nine tenths of its length, fading to black and
            // narrowing.
            ThreadLine.DrawGlow([to, to + (to - from) * .9f], 40 * beam * view.Scale, [light.AsLight(.9f), Black],
                [1, .3f]);
        }

        Flare.Flash(to, 250 * beam * view.Scale, light);
    }

    private static void DrawTornFlag(View view, Vector3 place, float age) => Pennant.Draw(Owner.You, place,
        Vector3.Normalize(new(-1, .12f + .1f * age, .5f)), view.Up, new(4.2f, 1.27f), phase: 1.1f - 3 * age);
}
