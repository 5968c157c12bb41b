using Vexils.Game.Art.Models;
using Vexils.Game.Contexts;
using Vexils.Game.Space;
using Vexils.Game.Space.Visuals;
using Vexils.Game.Start;

namespace Vexils.Bench;

/// <summary>The game's own work in a frame while sixty ships fight around the player. Needs a display.</summary>
public static class FilmBench
{
    private const int Ships = 60, Days = 4, FramesPerPicture = 30;

    private static GameTimeController DayClock => GameTimeController.Instance;

    /// <summary>With a folder as argument, it follows the fight in pictures instead.</summary>
    public static void Run(string[] args)
    {
        GameWindow.Open("Bench", Screen.DesignWidth, Screen.DesignHeight, isHidden: true);
        using (var world = new HeadlessWorld())
        {
            Model.Cache = new MeshCache(Path.Combine("artifacts", "cache", "meshes"));
            world.NewGame(seed: 1);
            StageBattle(GameController.Instance.player!);
            world.PlayDay();
            MainGame.Create();
            ContextManager.Instance.SwitchTo(GameContext.SPACE);
            do Frames.Update();
            while (!ContextManager.Instance.IsAtRest);
            Console.WriteLine($"ships: {TheMovie.Instance.Visuals.OfType<MovieActor>().Count()}");
            if (args is [var folder, ..])
                Photograph(folder);
            else
                Measure();
            Frame.Clear();
        }

        GameWindow.Close();
    }

    private static void StageBattle(Player player)
    {
        GameController.Instance.player!.CheatTakeOff();
        var planet = player.CurrentStar.planetList.Last(planet => planet.inNormalOwner);
        var centre = planet.Position + new Vector2(3, 0);
        player.isGod = true;
        player.ship.position = centre;
        for (int i = 1; i <= Ships; i++)
        {
            var ship = (i % 4) switch
            {
                0 => planet.BuyRurer(TRurerType.K2 + i % 5),
                1 => planet.BuyVexil(100),
                2 => planet.BuyPirate(),
                _ => planet.BuyWarrior(100),
            };
            if (ship.IsLanded())
                ship.TakeOff(IMovieService.STEP_NOW);
            var outwards = new Vector2(MathF.Cos(i * 2.4f), MathF.Sin(i * 2.4f) * .7f);
            ship.ship.SetPosition(centre + outwards * MathF.Sqrt(i) * .9f, i * 50);
        }
    }

    /// <summary>The picture is tiny. Without a graphics card the drawn frames still pay for every vertex.</summary>
    private static void Measure()
    {
        GameWindow.Resize(96, 54);
        Frames.Settle();
        PlayDay(Frames.Draw);
        Frames.Measure("between days, updates alone", 300, Frames.Update);
        Frames.Measure("between days, with drawing", 300, Frames.Draw);
        Frames.Report("in days, the world's steps and updates", PlayDays(Frames.Update));
        Frames.Report("in days, with drawing", PlayDays(Frames.Draw));

        // Only a picture of the usual size needs the usual triangles.
        GameWindow.Resize(Screen.DesignWidth, Screen.DesignHeight);
        Frames.Settle();
        long triangles = Mesh.TrianglesDrawn;
        Frames.Draw();
        Console.WriteLine($"{Mesh.TrianglesDrawn - triangles} triangles in full size");
        Frames.Measure("between days, in full size", 10, Frames.Draw);
    }

    private static void Photograph(string folder)
    {
        Directory.CreateDirectory(folder);
        int frame = 0;
        PlayDays(() =>
        {
            Frames.Update();
            if (++frame % FramesPerPicture != 0)
                return;
            Picture picture;
            do picture = Frame.Photograph();
            while (Baking.Finish());
            File.WriteAllBytes(Path.Combine(folder, $"fight-{frame / FramesPerPicture:00}.png"), picture.ToPng());
        });
    }

    private static List<Frames.Cost> PlayDays(Action step) =>
        [.. Enumerable.Range(0, Days).SelectMany(_ => PlayDay(step))];

    private static List<Frames.Cost> PlayDay(Action step)
    {
        List<Frames.Cost> frames = new(200);
        int day = DayClock.totalDaysPast;
        DayClock.StartNewDay();
        while (DayClock.totalDaysPast == day)
        {
            frames.Add(Frames.Time(step));
            GameController.Instance.WaitForOtherStars();
        }

        return frames;
    }
}
