/*
 * Composes a huge hull over a planet's horizon, with a ground plan thrown on the surface,
 * descending workers and a small fight. Make freezes the background and the house apart, so that
 * the house alone can be shifted. Sunk gives that shift and also moves the projector's flash and
 * the start of the plan's rays, which keeps the light on the hull. AddWorkers and AddVictims add
 * what drifts by itself; the shots and the guard's end wait until the battle tells of them.
 */
using Vexils.Game.Art.Effects;
using Vexils.Game.Art.Hulls;
using Vexils.Game.Art.Planets;
using Vexils.Game.Art.Sky;
using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Intro.Shots;

/// <summary>Ravuvu over a sleeping planet. The plan of the new house already lies on the old towns.</summary>
public static class LandlordShot
{
    private const float PlanetRadius = 1350;

    /// <summary>
    /// The planet's centre lies far below the picture; with a radius of 1350 its top reaches y 660.
    /// </summary>
    private static readonly Vector2 planet = new(560, 2010), projector = new(1322, 535);

    public static IntroShot Make()
    {
        var shot = new IntroShot(new Nebula
        {
            Inks = [Rgb(0x04060B), Rgb(0x0A1422), Rgb(0x1E2036), Rgb(0x6A3632)],
            Seed = 4.3f, Density = .9f, StarDensity = .7f, GlowPlace = new(-.75f, -.1f),
        }, new Vector3(-.1f, -.11f, 1));
        shot.Daylight.SunPosition = shot.At(-1700, 300, 60);
        (shot.Daylight.Sun, shot.Daylight.Sky) = (new(1.05f, .68f, .5f), new(.05f, .06f, .11f));
        (shot.Daylight.Ground, shot.Daylight.Rim) = (new(.11f, .035f, .02f), new(.10f, .06f, .05f));
        shot.Freeze(() =>
        {
            shot.AddSunrise(52, 700, -12, 800);
            shot.PutInSky(new PlanetLook(FilmSet.Doorstep with { Rotation = 1.5f }, PlanetRadius)
            {
                Spin = 0, Light = new(new(-.80f, .07f, -.46f), new(1.7f, 1.25f, .9f), new(.014f, .022f, .042f)),
            }, planet.X, planet.Y);
        });
        var house = shot.Freeze(() => shot.Fly(
            Shipyard.Kling(Owner.Ravuvu, KlingSize.Steward), 1300, 322, 980, yaw: -.95f, pitch: .04f, thrust: .3f,
            depth: 40));
        house.Order = DrawOrder.Hulls - 1;

        var fire = Palette.Of(Owner.Ravuvu);
        // The plan's middle has to lie within the planet's disc, because GroundPlan works out from
        // it a point on the ball: (425, -1168) from the centre is about .92 of the radius.
        var plan = new GroundPlan(planet, PlanetRadius, new(985, 842), projector, fire);
        float seen = 0;
        shot.Moves += seconds => (seen, house.Shift) = (seconds, new(0, Sunk(seconds)));
        // The plan grows from 1 to 2.5 seconds. The flash starts at .8, so there is light before
        // the first wall.
        shot.Draw(DrawOrder.Trails, view => plan.Draw(view, Sunk(seen), Ease.Share(seen, 1, 1.5f)));
        shot.Draw(DrawOrder.Shots, view => Flare.Flash(IntroShot.On(view, projector + new Vector2(0, Sunk(seen))),
            120 * view.Scale * Ease.Share(seen, .8f, .4f), fire));
        AddWorkers(shot);
        AddVictims(shot);
        return shot;
    }

    /// <summary>
    /// Sinks 5 units in 3 seconds and stops after 7 seconds, about 11.7 units down.
    /// </summary>
    private static float Sunk(float seconds) => MathF.Min(seconds, 7) * 10 / 6;

    private static void AddWorkers(IntroShot shot)
    {
        for (int i = 0; i < 16; i++)
        {
            var luck = new Luck(i, 3);
            // Draw 0 gives both the height and a factor for the length, so workers are smaller the
            // lower they start: one of 30 units becomes 39 at y 430 and 24 at y 640. Depth is the
            // same for all, so the length alone suggests distance.
            shot.Drift(shot.Fly(Shipyard.Kling(Owner.Ravuvu, (KlingSize)(1 + i % 3)), luck.Between(1, 880, 1660),
                luck.Between(0, 430, 640), luck.Between(2, 18, 40) * luck.Between(0, 1.3f, .8f), yaw: -.9f + luck[3],
                pitch: .8f, thrust: 1.2f, depth: 36), new(0, 40));
        }
    }

    /// <summary>Who flees, who stays, and who is in the way.</summary>
    private static void AddVictims(IntroShot shot)
    {
        shot.Drift(shot.Fly(Shipyard.Ship(Owner.People, HullRole.Transport), 670, 585, 190, yaw: -1.95f, pitch: -.1f,
            bank: .2f, thrust: 1.9f, depth: 18), new(-60, -6));
        var guard = shot.Fly(Shipyard.Ship(Owner.People, HullRole.Warrior), 648, 332, 120, yaw: 1.2f, pitch: -.1f,
            thrust: .6f, depth: 30);
        shot.When(Happening.Dies, "guard", () => shot.BlowUp(guard, Owner.People, .85f, pieces: 26));
        foreach (var (name, x, y) in ((string, float, float)[])[("hammer", 872, 560), ("chisel", 800, 610)])
        {
            var worker = shot.Fly(Shipyard.Kling(Owner.Ravuvu, KlingSize.Backbone), x, y, 62, yaw: -1.1f, pitch: -.3f,
                thrust: 1, depth: 30);
            shot.When(Happening.Fires, name, () => shot.Shoot(ItemType.LaserManufactured, worker, guard));
        }
    }
}
