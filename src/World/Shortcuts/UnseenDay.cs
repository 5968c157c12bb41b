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
        Front.Movie = Silence.Instance;
        Front.Notices = Silence.Instance;
        Front.Readouts = Silence.Instance;
        Front.Flow = Silence.Instance;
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

        clock.StopAutoStartNewDay();
        clock.StopDayStart();
    }
}
