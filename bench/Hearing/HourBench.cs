using System.Diagnostics;
using Vexils.Engine.Sound;
using Vexils.Game.Art.Models;
using Vexils.Game.Contexts;
using Vexils.Game.Sound;
using Vexils.Game.Start;
using Vexils.World.Shortcuts;

namespace Vexils.Bench.Hearing;

/// <summary>
/// An hour of flight as it comes out of the mixer: quiet days, fights, ports and jumps, and for each piece when it was
/// heard, how loud, and whether anything was missing. Needs a display.
/// </summary>
internal sealed class HourBench
{
    private const float FrameTime = 1 / 30f, Thinking = 2.5f;

    private readonly Tape tape;
    private readonly Listener listener = new();
    private readonly double pace;
    private readonly long began = Stopwatch.GetTimestamp();
    private double now, end;
    private int travels;

    private HourBench(Tape tape, double pace) => (this.tape, this.pace) = (tape, pace);

    private bool IsOver => now >= end;

    private static GameTimeController Days => GameTimeController.Instance;

    /// <summary>
    /// hour [--minutes 60] [--seed 1] [--effects 0] [--pace 0] [--fresh 0]. At pace 1 it takes as long as it lasts.
    /// With a fresh shelf that shows what is heard of pieces while they are still being made.
    /// </summary>
    public static void Run(string[] args)
    {
        string cache = Path.Combine("artifacts", "cache");
        if (args.Option("--fresh", 0) == 1 && Directory.Exists(cache = Path.Combine(cache, "hour")))
            Directory.Delete(cache, recursive: true);
        using var tape = new Tape();
        GameWindow.Open("Bench", 480, 270, isHidden: true);
        using (var world = new HeadlessWorld())
        {
            Model.Cache = new MeshCache(Path.Combine("artifacts", "cache", "meshes"));
            world.NewGame(args.Option("--seed", 1));
            GameController.Instance.player!.isGod = true;
            MainGame.Create();
            SoundManager.Start(cache);
            if (!SoundCard.IsOpen)
                throw new InvalidOperationException("The tape is no sound card here.");
            MusicPlayer.SetMusicVolume(1);
            MusicPlayer.SetSFXVolume(args.Option("--effects", 0));
            var bench = new HourBench(tape, args.Option("--pace", 0));
            bench.Fly(args.Option("--minutes", 60) * 60);
            bench.listener.Report();
            tape.RunOut();
            SoundManager.Close();
            Session.Instance.DeinitThread();
            Frame.Clear();
        }

        GameWindow.Close();
    }

    private void Fly(double seconds)
    {
        end = seconds;
        ShortcutTable.ShowPlaceAnew();
        while (!IsOver)
        {
            Stay(90);
            Go("Out into space");
            Travel();
            Travel();
            Go("Klings come here");
            PlayDays(12);
            Go("The klings here die");
            PlayDays(25);
            Go("Jump anywhere");
            PlayDays(25);
            Go("To a steward");
        }
    }

    /// <summary>To one of the star's ports, a look around there, and out again.</summary>
    private void Travel()
    {
        var player = GameController.Instance.player!;
        var ports = player.CurrentStar.planetList.Where(planet => planet.inNormalOwner).ToArray();
        ServiceLocator.Get<IPlayerControllerService>().SetOrderLand(ports[travels++ % ports.Length]);
        for (int days = 0; days < 40 && !player.IsLanded(); days++)
            PlayDays(1);
        if (!player.IsLanded())
            return;
        Stay(45);
        Go("Out into space");
    }

    private void Go(string shortcut)
    {
        if (IsOver)
            return;
        StepUntil(() => ShortcutTable.All.First(row => row.Name == shortcut).WhyNot() is null);
        Console.WriteLine($"{TimeSpan.FromSeconds(now):mm\\:ss}    {shortcut}");
        ShortcutTable.Take(shortcut);
        Stay(1);
        StepUntil(() => ContextManager.Instance.IsAtRest);
    }

    private void PlayDays(int count)
    {
        for (; count > 0 && !IsOver; count--)
        {
            Stay(Thinking);
            int day = Days.totalDaysPast;
            StepUntil(() =>
            {
                // Somebody who wants to talk takes the click back.
                if (!Days.IsDayRunning)
                    Days.StartNewDay();
                return Days.totalDaysPast > day;
            });
            Days.SetForcePause();
        }
    }

    private void Stay(double seconds)
    {
        for (double until = now + seconds; now < until;)
            Step();
    }

    private void StepUntil(Func<bool> condition)
    {
        for (double patience = now + 60; !condition(); Step())
        {
            if (now > patience)
                throw new InvalidOperationException($"Stuck at {now:0} s on {UIManager.Instance.CurrentScreen(true)}");
            if (UIManager.Instance.HasOpenWindow || GameScreens.Instance.Current is not null)
                ((ScriptedHand)Hand.Current).Strike(Key.Escape);
        }
    }

    private void Step()
    {
        Frame.StepUnseen(FrameTime);
        GameController.Instance.WaitForOtherStars();
        Baking.Finish();
        now += FrameTime;
        listener.Hear(now, MusicPlayer.CurrentTrack, tape.Play(FrameTime));
        if (pace > 0 && now / pace - Stopwatch.GetElapsedTime(began).TotalSeconds is > 0 and var early)
            Thread.Sleep(TimeSpan.FromSeconds(early));
    }
}
