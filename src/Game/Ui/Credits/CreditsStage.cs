/*
 * Sets eight hulls before a sunrise and lets them bow in turn, round after round. The constructor
 * lights the shot, freezes the sky and fills the cast, whose order is the order of the bows.
 * CreditsPage then calls MoveOn in every update with the time that has passed, and Destroy when it
 * closes. A steward has two forms, a frozen picture and a live hull, and MoveOn switches between
 * them.
 */
using Vexils.Game.Art.Hulls;
using Vexils.Game.Art.Planets;
using Vexils.Game.Art.Sky;
using Vexils.Game.Art.Stages;
using Vexils.Game.Intro.Shots;
using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Ui.Credits;

/// <summary>The cast before a sunrise. One after another bows.</summary>
public sealed class CreditsStage
{
    private const float SecondsOfBow = 4, Middle = 1300;

    private readonly IntroShot shot;
    private readonly List<Actor> cast = [];
    private float seconds;

    public CreditsStage()
    {
        shot = new IntroShot(new Nebula
        {
            Inks = [Rgb(0x060A12), Rgb(0x0E2233), Rgb(0x30304C), Rgb(0xA8604C)],
            Seed = 9.3f, Density = 1.05f, StarDensity = .6f, GlowPlace = new(.36f, -.1f),
        }, new Vector3(0, .16f, 1)) { Film = { Vignette = .6f } };
        shot.Daylight.SunPosition = shot.At(900, -500, 8);
        (shot.Daylight.Sun, shot.Daylight.Sky) = (new(1.5f, 1.25f, 1), new(.14f, .17f, .25f));
        shot.Daylight.Rim = new(.7f, .5f, .4f);
        // The sky doesn't move, so it is kept as a picture. The daylight is set before that
        // picture is taken.
        shot.Freeze(() =>
        {
            shot.AddSunrise(92, 820, Middle, 748);
            shot.PutInSky(new PlanetLook(FilmSet.Doorstep with { Rotation = 2.6f, CloudCover = .25f }, 1700)
            {
                Spin = 0, Light = new(new(0, .93f, -.62f), new(1.15f, .95f, .74f), new(.02f, .03f, .05f)),
            }, Middle, 2490);
        });

        EnterSteward(Owner.Ravuvu, 985, 425, 330, .55f, .2f);
        EnterSteward(Owner.Zodire, Middle, 330, 330, 0, .45f);
        EnterSteward(Owner.Ruvaru, 1625, 425, 350, -.5f, .25f);
        Enter(Owner.Dirud, 905, 650, 190, 1.05f);
        Enter(Owner.Duvivu, 1015, 785, 215, 1);
        Enter(Owner.You, 1362, 892, 290, .95f);
        Enter(Owner.Zur, 1600, 785, 215, -1);
        Enter(Owner.Vize, 1695, 650, 200, -1.05f);
        // This gives everybody a first pose and hides the live stewards, which would otherwise
        // stand in front of their own pictures until the first update. It needs the full cast, as
        // the length of a round depends on it.
        MoveOn(0);
    }

    public void MoveOn(float passed)
    {
        shot.MoveTo(seconds += passed);
        for (int i = 0; i < cast.Count; i++)
        {
            var (look, standing, yaw, pitch, bank) = cast[i];
            // Eight actors make a round of 32 seconds, and each has a window of 4. At 10 seconds
            // the third, whose window runs from 8 to 12, is at .5 and bows by the full 8 degrees;
            // for the others the share is 0 or 1, where the sine is as good as nothing.
            float bow = Ease.Share(seconds % (SecondsOfBow * cast.Count), i * SecondsOfBow, SecondsOfBow);
            // The rotation is made anew from the stored angles each time, so that bows don't add
            // up.
            look.Transform.LocalRotation = Quaternion.CreateFromYawPitchRoll(
                yaw, pitch + float.DegreesToRadians(8) * MathF.Sin(bow * MathF.PI), bank);
            // The two conditions exclude each other, so a steward is never seen twice or missing.
            // Whoever has no picture stays live all the time.
            if (standing is not null)
                (look.Object.IsActive, standing.IsEnabled) = (bow is > 0 and < 1, bow is 0 or 1);
        }
    }

    public void Destroy() => shot.Destroy();

    private void Enter(Owner flag, float x, float y, float length, float yaw)
    {
        const float pitch = .13f;
        float bank = yaw * .12f;
        var look = shot.Fly(FilmSet.Vexil(flag), x, y, length, yaw, pitch, bank, depth: flag == Owner.You ? 24 : 30);
        look.Flag = flag;
        cast.Add(new(look, null, yaw, pitch, bank));
    }

    /// <summary>They stand behind, and are so large that only the one who bows is drawn in every frame.</summary>
    private void EnterSteward(Owner steward, float x, float y, float length, float yaw, float pitch)
    {
        // It is called twice, once for the picture and once for the live hull. Both thus share
        // place, size and angles, and nothing jumps when they are swapped.
        HullLook Add() => shot.Fly(
            Shipyard.Kling(steward, KlingSize.Steward), x, y, length, yaw, pitch, depth: 60);
        // Just a square around the steward is kept, 528 wide for a length of 330. A hull that
        // reaches further would be cut off.
        var standing = shot.Freeze(() => Add(), part: Rect.Around(new(x, y), new(1.6f * length)));
        standing.Order = DrawOrder.Trails;
        cast.Add(new(Add(), standing, yaw, pitch, Bank: 0));
    }

    /// <param name="Standing">The picture that takes its place while it does nothing.</param>
    private sealed record Actor(HullLook Look, Tableau? Standing, float Yaw, float Pitch, float Bank);
}
