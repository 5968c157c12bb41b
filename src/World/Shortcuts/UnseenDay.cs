namespace Vexils.World.Shortcuts;

/// <summary>A day of the running game in which everything happens but to the player.</summary>
public static class UnseenDay
{
    /// <summary>One is being lived. Nobody needs to be told of it, or to save it.</summary>
    public static bool IsOn { get; private set; }

    /// <summary>
    /// At once and without a film. The player stays where they are, is not hurt, and says no to whoever asks.
    /// </summary>
    public static void Live()
    {
        var clock = GameTimeController.Instance;
        var player = GameController.Instance.player!;
        var (movie, notices, readouts, flow) = (Front.Movie, Front.Notices, Front.Readouts, Front.Flow);
        bool wasGod = player.isGod;
        var unseen = new UnseenFlow();
        Front.Movie = Silence.Instance;
        Front.Notices = Silence.Instance;
        Front.Readouts = Silence.Instance;
        Front.Flow = unseen;
        player.isGod = IsOn = true;
        try
        {
            while (player.HasNotAnsweredRequests())
                player.PlayerAnswer(false);
            clock.PlayDay();
        }
        finally
        {
            (player.isGod, IsOn) = (wasGod, false);
            (Front.Movie, Front.Notices, Front.Readouts, Front.Flow) = (movie, notices, readouts, flow);
        }

        if (unseen.Comic != GameContext.NONE)
            ServiceLocator.Get<IDominatorService>().SetComicsContext(unseen.Comic);
        clock.StopAutoStartNewDay();
        clock.StopDayStart();
    }

    /// <summary>A steward's end and the war's are told once, so their comics wait for a day that is seen.</summary>
    private sealed class UnseenFlow : IPlayerFlow
    {
        public GameContext Comic { get; private set; }

        public void SwitchTo(GameContext context, Action<bool>? done = null)
        {
            if (context is >= GameContext.COMICS_WIN_RAVUVU_DEAD and <= GameContext.COMICS_FINAL)
                Comic = context;
            done?.Invoke(true);
        }
    }
}
