using Vexils.World.Intro.Cast;
using Vexils.World.Intro.Clips;

namespace Vexils.World.Intro;

/// <summary>
/// Plays the battle of the beginning, in a galaxy of one star that is thrown away with it. The film has a clock of its
/// own, which stands while a clip waits; the days in it are the game's.
/// </summary>
public sealed partial class IntroScene : IDisposable
{
    /// <summary>Then whoever spoke last says a word to a player who takes his time.</summary>
    private const float Patience = 15;

    private readonly IntroConfig config;
    private readonly Cue[] cues;
    private readonly List<Pause> scenarioPause = [];
    private readonly HashSet<string> saidInPatience = [];
    private int next, answered;
    private bool executesDays;
    private string speaker = "";

    /// <param name="other">In place of the film that the game has.</param>
    public IntroScene(IIntroView view, IntroConfig? other = null)
    {
        (View, config) = (view, other ?? IntroConfig.Instance);
        cues = [.. config.Film.SelectMany(CuesOf).OrderBy(cue => cue.At)];
        GameSettings.ChangeAttackTypeOnIntroStart();
        try
        {
            SetStage();
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    public IIntroView View { get; }

    /// <summary>Seconds of the film.</summary>
    public float Time { get; private set; }

    /// <summary>Over or skipped: the player is on the way to the ward.</summary>
    public bool IsFinished { get; private set; }

    /// <summary>The film stands until the player has done something.</summary>
    public bool WaitsForPlayer => scenarioPause.Exists(static pause => pause.Words is not null);

    private static GameTimeController Days => GameTimeController.Instance;

    /// <summary>One frame, after the world's.</summary>
    public void Update(float seconds)
    {
        if (IsFinished || ApplicationPauseHandler.Instance.IsPaused)
            return;

        foreach (var pause in scenarioPause)
            Wait(pause, seconds);
        DropPauses();
        PlayUntil(MathF.Min(Time + seconds, config.Length));
        if (executesDays && !Days.IsDayRunning)
            StartDay();
        if (Time >= config.Length && scenarioPause.Count == 0)
            Finish();
    }

    /// <summary>Leads on to the ward, at the film's end or before it. Either way the film has been seen.</summary>
    public void Finish()
    {
        if (IsFinished)
            return;

        IsFinished = true;
        if (Time < config.Length)
            Front.Telemetry.LogEvent("Funnels_Tutor2_Battle_Skipped");
        GameSettings.TutorialComplete(true);
        Front.Flow.SwitchTo(GameContext.COMICS_REGEN_FIRST);
    }

    /// <summary>The film's time stands until this is over. Several may wait at once.</summary>
    /// <param name="patience">
    /// None unless the player is waited for: the key of what is then said after a while, or nothing.
    /// </param>
    public void PauseScenario(Func<bool> isOver, string? patience = null) =>
        scenarioPause.Add(new Pause(isOver, patience));

    /// <summary>Lets one day follow the other, or lets the running one be the last.</summary>
    public void ExecuteGame(bool enable)
    {
        executesDays = enable;
        if (!enable)
            PauseScenario(static () => !Days.IsDayRunning);
    }

    public void Say(string who, string text)
    {
        speaker = who;
        if (config.Part(who) is ActorSpawn part)
            View.Say(part, text);
    }

    /// <summary>The one way out, whatever the reason: nothing of the battle is left behind.</summary>
    public void Dispose()
    {
        Session.ResetGame();
        GameSettings.RestoreAttackTypeAfterIntro();

        // Whoever begins with the battle is new here.
        ServiceLocator.Get<ITutorialService>().SetPlayerAgreed(true);
    }

    /// <summary>One day, even if the captain's order would go on.</summary>
    private static void StartDay()
    {
        Days.StartNewDay();
        Days.SetForcePause();
    }

    private IEnumerable<Cue> CuesOf(ClipRow row)
    {
        foreach (var clip in row.Clips)
        {
            yield return new Cue(row.At, () => clip.Start(this));
            if (clip.Seconds > 0)
                yield return new Cue(row.Until, () => clip.Stop(this));
        }
    }

    private void PlayUntil(float goal)
    {
        while (scenarioPause.Count == 0)
        {
            if (next == cues.Length || cues[next].At > goal)
            {
                Time = goal;
                return;
            }

            // What belongs to one moment comes together, even if some of it waits.
            Time = cues[next].At;
            while (next < cues.Length && cues[next].At == Time)
                cues[next++].Run();
            DropPauses();
        }
    }

    private void DropPauses()
    {
        foreach (var pause in scenarioPause.FindAll(static pause => pause.IsOver()))
        {
            scenarioPause.Remove(pause);
            if (pause.Words is not null)
                Front.Telemetry.LogEvent($"Funnels_Tutor2_Battle_Click{++answered}", ("tap_time", (int)pause.Waited));
        }
    }

    private void Wait(Pause pause, float seconds)
    {
        pause.Waited += seconds;
        if (pause is { Waited: >= Patience, Words: { Length: > 0 } words } && saidInPatience.Add(words))
            Say(speaker, words);
    }

    private sealed record Cue(float At, Action Run);

    private sealed record Pause(Func<bool> IsOver, string? Words)
    {
        public float Waited { get; set; }
    }
}
