using Vexils.Game.Art;
using Vexils.Game.Art.Hulls;
using Vexils.Game.Art.Models;
using Vexils.Game.Art.Planets;
using Vexils.Game.Art.Sky;
using Vexils.Game.Art.Stages;
using Vexils.Game.Intro.Shots;
using Vexils.Game.Start;

namespace Vexils.Bench;

/// <summary>What a frame costs: whole pictures, and the engine's own work. Needs a display.</summary>
public static class FrameBench
{
    /// <summary>With a folder as argument, it keeps the pictures that it measured.</summary>
    public static void Run(string[] args)
    {
        GameWindow.Open("Bench", Screen.DesignWidth, Screen.DesignHeight, isHidden: true);
        Launch.Begin(Path.Combine("artifacts", "cache"));
        DrawCalls.Watch();
        Console.WriteLine($"{(GameWindow.HasGraphicsCard ? "graphics card" : "software OpenGL")}, 1920 x 1080");
        AutoResolution.Stop();
        string? folder = args.FirstOrDefault();
        MeasurePicture("title", folder, () => _ = new TitleScene());
        MeasurePicture("space", folder, () => Space(ships: 6, spread: 11, SpaceStage.UsualDistance));
        MeasurePicture("space with 60 ships", folder, () => Space(ships: 60, spread: 26, distance: 70));
        foreach (var shot in Enum.GetValues<ShotName>())
            MeasurePicture($"film, {shot}", folder, () => Film(shot));
        MeasureOwnWork();
        GameWindow.Close();
    }

    private static void MeasurePicture(string name, string? folder, Action setUp)
    {
        setUp();
        double longest = 0;
        do longest = Math.Max(longest, Frames.Milliseconds(Frames.Draw));
        while (Baking.IsBusy);
        Console.WriteLine($"{name}: {DrawCalls.Of(Frames.Draw)}; longest frame while loading {longest:0} ms");
        foreach (var resolution in (float[])[.75f, 1])
        {
            Camera.Resolution = resolution;
            Frames.Measure($"  resolution {resolution}", 25, Frames.Draw);
        }
        if (folder is not null)
            File.WriteAllBytes(Path.Combine(folder, name + ".png"), Frame.Photograph().ToPng());
        Frame.Clear();
    }

    /// <summary>
    /// The objects stand outside the picture, which is tiny, so that the driver has next to nothing to do.
    /// </summary>
    private static void MeasureOwnWork()
    {
        GameWindow.Resize(96, 54);
        var stage = new Stage("Crowd");
        for (int i = 0; i < 200; i++)
        {
            stage.Spawn(new HullLook(Shipyard.Ship(Owner.Zur, HullRole.Vexil))
            {
                Flag = Owner.Zur, Thrust = 1, Spin = Vector3.UnitY,
            }, new Vector3(i, 0, -50));
        }
        var rows = Enumerable.Range(0, 50).Select(row => new Row
        {
            Items = [.. Enumerable.Range(0, 9).Select(i => new PlainLabel($"Cargo {row * 9 + i}"))],
        });
        _ = new WidgetRoot { Items = [new Column { Items = [.. rows] }] };
        Frames.Measure("200 objects and 500 widgets, updates alone", 500, Frames.Update);
        Frames.Measure("200 objects and 500 widgets, with drawing", 500, Frames.Draw);
    }

    /// <summary>With everybody on the stage.</summary>
    private static void Film(ShotName name)
    {
        var shot = ShotTable.Make(name);
        foreach (var (who, _) in FilmSet.Five)
            shot.Tell(Happening.Arrives, who);
        shot.Tell(Happening.Arrives, "zodire");
        shot.MoveTo(5);
    }

    private static void Space(int ships, float spread, float distance)
    {
        var stage = new SpaceStage(Nebula.OfSystem(0));
        var sun = new Vector3(-10.6f, 0, -9.2f);
        stage.ShineLike(StarKind.All[3]);
        stage.Spawn(new SunLook(StarKind.All[3], 1.95f), sun);
        stage.Daylight.SunPosition += sun;
        stage.Follow.Distance = distance;
        stage.Follow.Snap();
        (PlanetDesign Design, float Radius, Vector3 Place)[] planets =
        [
            (PlanetDesigns.Grey, .6f, new(-3.6f, 0, -7.6f)), (PlanetDesigns.Giant, 1.45f, new(10.6f, 0, -7.2f)),
            (PlanetDesigns.Red, 1.15f, new(-13, 0, 2.2f)), (PlanetDesigns.Blue, 3.3f, new(12.5f, 0, 2.5f)),
        ];
        foreach (var (design, radius, place) in planets)
            stage.Spawn(new PlanetLook(design, radius), place).Object.AddComponent(new OrbitLook { Centre = sun });
        stage.Spawn(new HullLook(Shipyard.Station(StationKind.Vexil)) { Flag = Owner.People }, new(6.2f, 0, 4))
            .Transform.LocalScale = new Vector3(1.35f);
        for (int i = 0; i < 3; i++)
            stage.Spawn(new ModelLook(Rocks.Build(RockKind.Rock, i)), new(i - 5, 0, 7)).Transform.LocalScale /= 2 + i;

        for (int i = 0; i < ships; i++)
        {
            var (race, role) = ((Owner)((i + 2) % 5), (HullRole)(i % 4));
            var outwards = new Vector3(MathF.Cos(i * 2.4f), 0, MathF.Sin(i * 2.4f) * .6f);
            var ship = new HullLook(Shipyard.Ship(race, role)) { Thrust = 1, Flag = role == HullRole.Vexil ? race
                : null };
            stage.Spawn(ship, outwards * spread * MathF.Sqrt((i + .5f) / ships)).Transform.Face(outwards, bank: .2f);
        }
    }
}
