/*
 * Builds two shots of the door, its bolt and the five ships. Build sets up what both share and
 * takes the eye's width as a function, so that each shot can drive the eye from its own variables.
 * AddFive places the ships; Opens and Knock then add movements by the film's time and answers to
 * what the battle tells. These lambdas work together through captured locals, which Moves has to
 * refresh in every frame.
 */
using Vexils.Game.Art.Effects;
using Vexils.Game.Art.Hulls;

namespace Vexils.Game.Intro.Shots;

/// <summary>Zodire is a door with an eye in its keyhole, and five ships stand before it.</summary>
public static class DoorShots
{
    private const float Turning = 3;

    private static readonly Vector2 eye = new(1010, 400);

    /// <summary>
    /// Row i belongs to FilmSet.Five[i], so both tables need the same order, and this one at least
    /// as many rows.
    /// </summary>
    private static readonly (float X, float Y, float Length, float Yaw)[] arc =
    [
        (250, 610, 230, 2.3f), (560, 770, 270, 2.65f), (1480, 770, 280, 3.7f), (1668, 590, 220, 4),
        (1012, 770, 270, 3.12f),
    ];

    /// <summary>It leaps in across the road with its bolt, and opens the eye.</summary>
    public static IntroShot Opens()
    {
        const float opensAt = 1, spreadFrom = 1.2f, spreadFor = 2;
        var shot = new IntroShot(FilmSet.GuardedSky, new Vector3(0, .3f, 1));
        float open = 0;
        var (door, bolt) = Build(shot, () => open);
        door.Dive = bolt.Dive = 1;
        shot.When(Happening.Arrives, "zodire", () =>
        {
            door.Object.Spawn(new WarpJump(door, isArriving: true));
            door.Gate = 0; // it is its own gate
        });
        shot.When(Happening.Arrives, "bolt", () => bolt.Object.Spawn(new WarpJump(bolt, isArriving: true)));
        shot.Moves += seconds => open = Ease.InOut(Ease.Share(seconds, opensAt, .8f));
        shot.Fly(Shipyard.Ship(Owner.People, HullRole.Transport), 330, 330, 130, yaw: 2.4f, thrust: .4f, depth: 46);
        foreach (var (i, ship) in AddFive(shot).Index())
        {
            // A share above 1 lies beyond the target: the first ship starts near (128, 644),
            // further from the eye than its place at (250, 610), and closes in.
            var (place, near) = (new Vector2(arc[i].X, arc[i].Y), Vector2.Lerp(eye, new(arc[i].X, arc[i].Y), 1.16f));
            shot.Moves += seconds =>
            {
                // The thrust swells in the middle of the way: .3 at both ends, .6 halfway.
                float way = Ease.InOut(Ease.Share(seconds, spreadFrom, spreadFor));
                var now = Vector2.Lerp(near, place, way);
                (ship.Transform.Position, ship.Thrust) = (shot.At(now.X, now.Y), .3f + 1.2f * way * (1 - way));
            };
        }

        return shot;
    }

    /// <summary>Five shots meet at the bolt, the transport slips past, and the eye looks at who knocked.</summary>
    public static IntroShot Knock()
    {
        const float turnsToYou = 6.2f;
        var shot = new IntroShot(FilmSet.GuardedSky, new Vector3(0, .3f, 1));
        // Infinity stands for a bolt that has not burst: whatever is counted from it stays at 0
        // until the answer below stores the time.
        float seen = 0, burst = float.PositiveInfinity;
        // The eye goes from 1 to 1.5 after the burst and gains .7 more from 6.2 seconds on, so 2.2
        // is its widest.
        var (_, bolt) = Build(shot, () => 1 + .5f * Ease.Out(Ease.Share(seen, burst, .6f))
            + .7f * Ease.InOut(Ease.Share(seen, turnsToYou, 1.4f)));
        shot.Moves += seconds => seen = seconds;
        foreach (var (i, ship) in AddFive(shot).Index())
        {
            var weapon = i % 2 == 0 ? ItemType.LaserManufactured : ItemType.Treton;
            shot.When(Happening.Fires, FilmSet.Five[i].Name, () => shot.Shoot(weapon, ship, bolt));
        }

        shot.When(Happening.Dies, "bolt", () =>
        {
            burst = seen;
            shot.BlowUp(bolt, Owner.Zodire, 2.1f, pieces: 34);
        });

        var transport = shot.Fly(
            Shipyard.Ship(Owner.People, HullRole.Transport), 330, 330, 130, yaw: 2.15f, pitch: .06f, depth: 70);
        // Taken once, since each frame sets the scale anew from it. Two seconds after the burst
        // the ship is at (570, 286) and at 64% of its size.
        float size = transport.Transform.Size;
        shot.Moves += seconds =>
        {
            float under = MathF.Max(0, seconds - burst);
            transport.Transform.Position = shot.At(330 + 120 * under, 330 - 22 * under, 70);
            transport.Transform.LocalScale = new Vector3(size / (1 + .28f * under));
            transport.Thrust = .4f + 1.8f * Ease.Share(under, 0, .5f);
        };
        return shot;
    }

    /// <param name="open">How wide the eye is: 1 as a rule.</param>
    private static (HullLook Door, HullLook Bolt) Build(IntroShot shot, Func<float> open)
    {
        shot.Daylight.SunPosition = shot.At(2600, -900, 10);
        var glow = shot.AddGlow(0x4C4A18, 700, eye.X, eye.Y);
        var door = shot.Fly(Shipyard.Kling(Owner.Zodire, KlingSize.Steward), eye.X, eye.Y, 760, yaw: 0, depth: 50);
        var bolt = shot.Fly(Shipyard.Kling(Owner.Zodire, KlingSize.Captain), eye.X, 560, 210, yaw: .5f, depth: 34);
        var leaning = Quaternion.CreateFromYawPitchRoll(0, .5f, 0);
        shot.Moves += seconds =>
        {
            // The turn comes first, about the door's own axis, and the lean second, so the door
            // spins within its leaning plane. The angle follows from the time alone: 30 degrees
            // after ten seconds.
            door.Transform.LocalRotation = Quaternion.Concatenate(Quaternion.CreateFromAxisAngle(
                Stewards.DoorFaces, float.DegreesToRadians(Turning) * seconds), leaning);
            // The glow stops growing at 1120 units, while the flash below follows the eye to its
            // full width.
            glow.Radius = 700 * MathF.Min(open(), 1.6f);
        };
        shot.Draw(DrawOrder.Shots, view => Flare.Flash(
            IntroShot.On(view, eye - new Vector2(0, 8)), 110 * view.Scale * open(), Palette.Of(Owner.Zodire)));
        return (door, bolt);
    }

    private static HullLook[] AddFive(IntroShot shot) =>
    [
        .. FilmSet.Five.Select((each, i) =>
        {
            var (x, y, length, yaw) = arc[i];
            var ship = shot.Fly(FilmSet.Vexil(each.Flag), x, y, length, yaw, pitch: -.1f, thrust: .7f);
            (ship.Flag, ship.FlagSize) = (each.Flag, each.Flag == Owner.You ? 1.35f : 1);
            return ship;
        }),
    ];
}
