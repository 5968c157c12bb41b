namespace Vexils.World.Account;

/// <summary>What is known of the player across games. It has a section of its own in the save file.</summary>
public sealed class AccountInfo : ISerializable
{
    private int totalPlaytime;
    private int supressorQuestState;
    private QuorlQuestState quorlQuestState;
    private bool gameRated;
    private bool rewardForRate;

    public bool Modified { get; set; }

    public int AttemptNumber { get; private set; }

    public int SessionNumberAttempt { get; private set; }

    public int SessionNumberGlobal { get; private set; }

    public int PurchasesNumber { get; private set; }

    public JammerQuestStartStates JammerQuestState
    {
        get => (JammerQuestStartStates)supressorQuestState;
        set => supressorQuestState = (int)value;
    }

    /// <summary>The player has been to the page for a mark, and is never asked again.</summary>
    public bool GameRated => gameRated;

    /// <summary>The present for an answer has been given.</summary>
    public bool RewardForRate => rewardForRate;

    /// <summary>Who invites the player at the end of the partner's errand.</summary>
    public long QuorlScienceCenterId { get; set; }

    /// <summary>Where that errand leads, and goes on.</summary>
    public long QuorlPlanetId { get; set; }

    public QuorlQuestState GetQuorlQuestState() => quorlQuestState;

    public void IncQuorlQuestState() => quorlQuestState++;

    public TimeSpan TotalPlaytimeTimeSpan() => TimeSpan.FromMinutes(totalPlaytime);

    public void AddTotalPlaytime(int minutes)
    {
        totalPlaytime += minutes;
        Modified |= minutes > 0;
    }

    public void CountPurchase()
    {
        PurchasesNumber++;
        Modified = true;
    }

    public void SetGameRated() => gameRated = Modified = true;

    public void SetRewardForRate() => rewardForRate = Modified = true;

    public void DropOnNewGame()
    {
        JammerQuestState = JammerQuestStartStates.NotActive;
        quorlQuestState = QuorlQuestState.NotStarted;
        QuorlScienceCenterId = QuorlPlanetId = 0;
        AttemptNumber++;
        SessionNumberAttempt = 0;
        CountSession();
    }

    public void CountSession()
    {
        AttemptNumber = Math.Max(AttemptNumber, 1);
        SessionNumberAttempt++;
        SessionNumberGlobal++;
        Modified = true;
    }

    /// <summary>The file of a captain who has waited knows nothing of the player's games with others since.</summary>
    public void CatchUpWith(AccountInfo latest)
    {
        AttemptNumber = Math.Max(AttemptNumber, latest.AttemptNumber);
        SessionNumberGlobal = Math.Max(SessionNumberGlobal, latest.SessionNumberGlobal);
        PurchasesNumber = Math.Max(PurchasesNumber, latest.PurchasesNumber);
        totalPlaytime = Math.Max(totalPlaytime, latest.totalPlaytime);
        gameRated |= latest.gameRated;
        rewardForRate |= latest.rewardForRate;
    }

    // The zeros keep the places of counters that nothing counts yet.
    public void Serialize(SaveArchive archive)
    {
        AttemptNumber = archive.Value(AttemptNumber);
        SessionNumberAttempt = archive.Value(SessionNumberAttempt);
        SessionNumberGlobal = archive.Value(SessionNumberGlobal);
        PurchasesNumber = archive.Value(PurchasesNumber);
        archive.Skip(16);
        archive.Text("");
        archive.Skip(5);
        archive.Value(ref totalPlaytime);
        if (archive.Version >= 58)
        {
            archive.Skip(17);
            archive.Value(ref gameRated);
            archive.Value(ref rewardForRate);
        }
        else
        {
            archive.Skip(19);
        }

        archive.DateText(DateTime.MinValue);
        if (archive.Version < 56)
        {
            archive.Skip(49);
        }
        else
        {
            archive.Skip(8);
            archive.Value(ref quorlQuestState);
            QuorlScienceCenterId = archive.Value(QuorlScienceCenterId);
            QuorlPlanetId = archive.Value(QuorlPlanetId);
            archive.Skip(21);
        }

        archive.Value(ref supressorQuestState);
    }
}
