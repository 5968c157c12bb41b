/*
 * Composes a flight of five ships towards a planet with Ravuvu's hulls over it. Make sets the sky
 * and the light, freezes the far scene from AddSite, and then adds the ships from the rows of
 * line, paired by index with FilmSet.Five. Each ship drifts by the film's time, but its jump
 * starts only when the battle tells of its arrival.
 */
using Vexils.Game.Art.Effects;
using Vexils.Game.Art.Hulls;
using Vexils.Game.Art.Planets;
using Vexils.Game.Art.Sky;
using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Intro.Shots;

/// <summary>The others fly ahead, each under a flag of their own; the last and nearest is the player.</summary>
public static class FiveFlagsShot
{
    private static readonly (float X, float Y, float Length)[] line =
        [(1300, 470, 170), (1060, 330, 215), (1190, 640, 270), (770, 470, 350), (735, 705, 540)];

    public static IntroShot Make()
    {
        var shot = new IntroShot(new Nebula
        {
            Inks = [Rgb(0x060912), Rgb(0x0E2436), Rgb(0x2C3450), Rgb(0x9A6248)],
            Seed = 11.2f, StarDensity = .7f, GlowPlace = new(-.7f, .25f),
        }, new Vector3(-.05f, .34f, 1));
        shot.Daylight.SunPosition = shot.At(-700, -300, 40);
        (shot.Daylight.Sun, shot.Daylight.Sky) = (new(1.9f, 1.5f, 1.1f), new(.12f, .16f, .24f));
        shot.Daylight.Rim = new(.8f, .6f, .45f);
        shot.Freeze(() => AddSite(shot));
        foreach (var (i, (name, flag)) in FilmSet.Five.Index())
        {
            var (x, y, length) = line[i];
            // Starts 40 units to the left of its place; at 12 units a second the drift brings it
            // there after about 3.3 seconds and carries it on. Depth falls from 44 to 20, but Fly
            // allows for depth in the scale, so the lengths in the table hold on screen.
            var ship = shot.Fly(FilmSet.Vexil(flag), x - 40, y, length, yaw: 2 + .06f * i, pitch: -.06f, bank: -.18f,
                thrust: 1.1f, depth: 44 - 6 * i);
            (ship.Flag, ship.FlagSize, ship.Dive) = (flag, 1.15f, 1);
            shot.Drift(ship, new(12, 0));
            shot.When(Happening.Arrives, name, () => ship.Object.Spawn(new WarpJump(ship, isArriving: true)));
        }

        return shot;
    }

    /// <summary>Where they are going: the planet, and whoever is at work over it.</summary>
    private static void AddSite(IntroShot shot)
    {
        // With its centre at y 1500 and a radius of 900, the planet shows only its cap, from y 600
        // down.
        shot.PutInSky(new PlanetLook(FilmSet.Doorstep with { Rotation = 5.6f }, 900)
        {
            Spin = 0, Light = new(new(-.75f, .45f, -.25f), new(1.7f, 1.3f, .95f), new(.012f, .02f, .04f)),
        }, 1560, 1500);
        shot.AddGlow(0x5A1C0E, 430, 1640, 330);
        shot.Fly(Shipyard.Kling(Owner.Ravuvu, KlingSize.Steward), 1640, 330, 210, yaw: -.9f, depth: 90);
        shot.Fly(Shipyard.Ship(Owner.People, HullRole.Transport), 1420, 640, 60, yaw: -1.9f, thrust: 2, depth: 60);
        for (int i = 0; i < 7; i++)
        {
            var luck = new Luck(i, 5);
            shot.Fly(Shipyard.Kling(Owner.Ravuvu, KlingSize.Runner), luck.Between(0, 1500, 1800),
                luck.Between(1, 430, 640), luck.Between(2, 16, 28), yaw: -1.6f + luck[3], pitch: .3f, thrust: 1.5f,
                depth: 70);
        }
    }
}
