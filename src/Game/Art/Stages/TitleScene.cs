using Vexils.Game.Art.Effects;
using Vexils.Game.Art.Finish;
using Vexils.Game.Art.Hulls;
using Vexils.Game.Art.Models;
using Vexils.Game.Art.Planets;
using Vexils.Game.Art.Sky;
using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Art.Stages;

/// <summary>Behind the title: a planet before sunrise, the captain's ship, and other pilots on their way.</summary>
public sealed class TitleScene : Stage
{
    private const float ShipDepth = 24, SkyDepth = 60;
    private const float FadeInSeconds = 1.2f, FullExposure = 1.03f;

    /// <summary>The planet is so large that only its upper edge is seen.</summary>
    public const float PlanetRadius = 1330;

    /// <summary>In the 1920 x 1080 at the right of the window.</summary>
    public static readonly Vector2 PlanetCentre = new(1180, 2010);

    private static readonly Vector2 heroPlace = new(1372, 436);

    /// <summary>From the planet's middle to where the sun rises.</summary>
    private static readonly Vector2 sunrise = new(.39f, -.921f);

    private static readonly Nebula sky = new()
    {
        Inks = [Rgb(0x060A12), Rgb(0x0E2233), Rgb(0x2B3048), Rgb(0x94584C)],
        Seed = 9.3f, Density = 1.05f, StarDensity = .6f, GlowPlace = new(.52f, -.05f),
    };

    private static readonly PlanetDesign world = new()
    {
        Kind = SurfaceKind.SeaAndLand, Seed = 5.2f, Detail = 3.1f, Rotation = 2.2f, Tilt = 1.5f, Lean = .15f,
        Inks = [Rgb(0x0E3048), Rgb(0x2A6E7C), Rgb(0xC8B480), Rgb(0x6E8450), Rgb(0xA89868)],
        Air = Rgb(0x8CC4E8), CloudCover = .9f, CityLight = Rgb(0xFFB868), CityDetail = 4,
    };

    private static readonly Lane[] lanes =
    [
        new(From: new(900, -70), To: new(2260, 400), Seconds: 34, Start: .6f, Size: .5f, Owner.Vize, Owner.Dirud),
        new(From: new(960, -60), To: new(2160, 340), Seconds: 46, Start: .45f, Size: .36f, Owner.Zur, Owner.Duvivu),
    ];

    private readonly PlanetLook planet;
    private readonly SceneObject sun;
    private readonly HullLook hero;
    private readonly HullLook[] passers;
    private SceneObject[] folded = [];

    public TitleScene() : base("Title")
    {
        (Film.Bloom, Film.BloomFrom, Film.Vignette) = (.4f, 1.1f, .7f);
        Camera.FieldOfView = 20;
        Aim(Vector3.Normalize(new(-.15f, .62f, 1)) * ShipDepth, Vector3.Zero);
        (Daylight.Sun, Daylight.Sky) = (new(1.45f, 1.12f, .80f), new(.15f, .20f, .30f));
        (Daylight.Ground, Daylight.Rim) = (new(.10f, .12f, .16f), new(.75f, .52f, .34f));

        // The sky's sizes are units of the picture; Arrange scales them into the world.
        Spawn(new NebulaLook(sky));
        sun = Spawn(new SunLook(StarKind.All[3], 74)).Object;
        sun.AddComponent(new GlowLook(Rgb(0xA8603A), 900) { Order = DrawOrder.Suns });
        sun.AddComponent(new GlowLook(Rgb(0xFFB870), 300) { Order = DrawOrder.Belts, HasRays = true });
        planet = Spawn(new PlanetLook(world, PlanetRadius)
        {
            Spin = -.006f,
            Light = new PlanetLight(new(sunrise.X, -sunrise.Y, -1.12f), new(1.7f, 1.35f, 1), new(.016f, .028f, .05f)),
        });

        hero = Spawn(new HullLook(Shipyard.Ship(Owner.People, HullRole.Vexil)) { Flag = Owner.You, FlagSize = 1.05f });
        passers = [.. lanes.Select(lane => Spawn(new HullLook(hero.Hull) { FlagSize = 1.85f, Thrust = 1.35f }))];
        AddComponent(new Director(this));
        Arrange(0);
    }

    /// <summary>On the planet's edge, clockwise from its right.</summary>
    public static float SunriseAngle => MathF.Atan2(sunrise.Y, sunrise.X);

    /// <summary>How much of an unfolding scene is there.</summary>
    public float Presence => folded.Length == 0 ? 1 : folded.Count(part => part.IsActive) / (folded.Length + 1f);

    /// <summary>From 0 to 1 while it fades in.</summary>
    public float Light => Film.Exposure / FullExposure;

    /// <summary>For a loading screen, whose own pictures should not hold up those it waits for.</summary>
    public static TitleScene Brief()
    {
        var scene = new TitleScene();
        scene.planet.FinestMap = 2048;
        return scene;
    }

    /// <summary>
    /// At the program's start, when no shader is there yet: shows nothing until <see cref="Unfold"/> is run.
    /// </summary>
    public static TitleScene Folded()
    {
        var scene = new TitleScene();
        scene.folded = [.. scene.Children.Where(part => part.Get<Renderer>() is not null)];
        foreach (var part in scene.folded)
            part.IsActive = false;
        return scene;
    }

    /// <summary>Adds a part in each frame, in the dark, and fades in when it is whole.</summary>
    public IEnumerator<Wait> Unfold()
    {
        foreach (var part in folded)
        {
            yield return Wait.NextFrame;
            if (!this.Exists())
                yield break;
            part.IsActive = true;
        }

        folded = [];
    }

    private void Arrange(float seconds)
    {
        var view = Camera.View;
        Film.Exposure = FullExposure * Ease.InOut(Ease.Share(seconds, 0, FadeInSeconds));
        Daylight.SunPosition = PlaceOf(heroPlace, ShipDepth) + view.Right * 9 + view.Up * 3.8f + view.Back * 2;
        PutInSky(planet.Transform, PlanetCentre);
        PutInSky(sun.Transform, PlanetCentre + sunrise * PlanetRadius * 1.012f);
        FlyHero(seconds);
        for (int i = 0; i < lanes.Length; i++)
            FlyPasser(passers[i], lanes[i], seconds);
    }

    private void PutInSky(Transform body, Vector2 point)
    {
        body.Position = PlaceOf(point, SkyDepth);
        body.LocalScale =
            new Vector3(Camera.View.Height / Screen.DesignHeight / Camera.View.PixelsPerUnit(body.Position));
    }

    /// <summary>The picture travels with the captain, who only drifts and rocks in it.</summary>
    private void FlyHero(float seconds)
    {
        var drift = new Vector2(26 * MathF.Sin(seconds * .23f), 11 * MathF.Sin(seconds * .41f));
        Fly(hero, heroPlace + drift, 1.9f, heading: 1.08f + .025f * MathF.Sin(seconds * .31f),
            bank: -.28f + .07f * MathF.Sin(seconds * .47f));
        hero.Thrust = .8f + .03f * MathF.Sin(seconds * 9);
    }

    private void FlyPasser(HullLook ship, Lane lane, float seconds)
    {
        float laps = lane.Start + seconds / lane.Seconds;
        var race = (int)laps % 2 == 0 ? lane.First : lane.Second;
        if (ship.Flag != race)
            (ship.Hull, ship.Flag) = (Shipyard.Ship(race, HullRole.Vexil), race);
        Fly(ship, Vector2.Lerp(lane.From, lane.To, laps % 1), lane.Size, heading: 1, bank: -.2f);
    }

    private void Fly(HullLook ship, Vector2 point, float size, float heading, float bank)
    {
        ship.Transform.Position = PlaceOf(point, ShipDepth);
        ship.Transform.LocalRotation = Quaternion.CreateFromYawPitchRoll(heading, 0, bank);
        ship.Transform.LocalScale = new Vector3(size);
    }

    /// <summary>
    /// A point of the 1920 x 1080 design. In a wider window it keeps to the right; the menu has the left.
    /// </summary>
    private Vector3 PlaceOf(Vector2 point, float depth)
    {
        var view = Camera.View;
        float scale = view.Height / Screen.DesignHeight;
        return view.FromScreen(point * scale + new Vector2(view.Width - Screen.DesignWidth * scale, 0), depth);
    }

    /// <summary>A way across the picture, on which two races take turns.</summary>
    private sealed record Lane(
        Vector2 From, Vector2 To, float Seconds, float Start, float Size, Owner First, Owner Second);

    private sealed class Director(TitleScene scene) : Component
    {
        private float seconds;

        protected override void Update() => scene.Arrange(scene.folded.Length > 0 ? 0 : seconds += Clock.Delta);
    }
}
