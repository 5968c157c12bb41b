using System.Diagnostics;
using Vexils.Game.Art.Models;
using Vexils.Game.Contexts;
using Vexils.Game.Space;
using Vexils.Game.Space.Visuals;
using Vexils.Game.Start;

namespace Vexils.Bench;

/// <summary>The game's own work in a frame while sixty ships fight around the player. Needs a display.</summary>
public static class FilmBench
{
    private const float FrameTime = 1 / 60f;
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
            do Frame.StepUnseen(FrameTime);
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
        GameController.Instance.LeaveHomePort();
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
        do Frame.Step(FrameTime);
        while (Baking.Finish());
        PlayDay(Frame.Step);
        Report("between days, updates alone", [.. Enumerable.Range(0, 300).Select(_ => Time(Frame.StepUnseen))]);
        Report("between days, with drawing", [.. Enumerable.Range(0, 300).Select(_ => Time(Frame.Step))]);
        Report("in days, the world's steps and updates", PlayDays(Frame.StepUnseen));
        Report("in days, with drawing", PlayDays(Frame.Step));
    }

    private static void Photograph(string folder)
    {
        Directory.CreateDirectory(folder);
        int frame = 0;
        PlayDays(seconds =>
        {
            Frame.StepUnseen(seconds);
            if (++frame % FramesPerPicture != 0)
                return;
            Picture picture;
            do picture = Frame.Photograph();
            while (Baking.Finish());
            picture.SavePng(Path.Combine(folder, $"fight-{frame / FramesPerPicture:00}.png"));
        });
    }

    private static List<Cost> PlayDays(Action<float> step) =>
        [.. Enumerable.Range(0, Days).SelectMany(_ => PlayDay(step))];

    private static List<Cost> PlayDay(Action<float> step)
    {
        List<Cost> frames = new(200);
        int day = DayClock.totalDaysPast;
        DayClock.StartNewDay();
        while (DayClock.totalDaysPast == day)
        {
            frames.Add(Time(step));
            GameController.Instance.WaitForOtherStars();
        }

        return frames;
    }

    private static Cost Time(Action<float> step)
    {
        long garbage = GC.GetAllocatedBytesForCurrentThread(), start = Stopwatch.GetTimestamp();
        step(FrameTime);
        return new(Stopwatch.GetElapsedTime(start).TotalMilliseconds, GC.GetAllocatedBytesForCurrentThread() - garbage);
    }

    private static void Report(string name, List<Cost> frames)
    {
        double[] times = [.. frames.Select(frame => frame.Milliseconds).Order()];
        long garbage = frames.Select(frame => frame.Garbage).Order().ElementAt(frames.Count / 2);
        Console.WriteLine($"{name}: median {times[times.Length / 2]:0.00} ms and {garbage} bytes of garbage, "
            + $"99 % under {times[times.Length * 99 / 100]:0.00} ms, longest {times[^1]:0.0} ms");
    }

    private readonly record struct Cost(double Milliseconds, long Garbage);
}
