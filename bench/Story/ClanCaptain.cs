using Vexils.World.Talks.Ships;

namespace Vexils.Bench.Story;

/// <summary>A captain who rises in the clan.</summary>
internal sealed partial class ClanCaptain(HeadlessWorld world, int seed) : StoryCaptain(world)
{
    private const string Hall = "FormRuins_PB_Career_", Government = "FormGov_Career_";
    private const int MostYears = 15;

    /// <summary>What the way to the lion's share costs.</summary>
    public const int Invitation = 9999;

    private readonly Random chance = new(seed);
    private bool hasTalked;
    private readonly int born = Galaxy.turn;

    public double Years => (double)(Galaxy.turn - born) / HeadlessWorld.DaysInYear;

    /// <summary>The stories' hails are answered with what stands first.</summary>
    public override void OpenTalk(Call begun)
    {
        if (begun.Type != TalkType.Scenario)
            base.OpenTalk(begun);
        else
            TalkWith(new CharacterDialog(begun));
    }

    /// <summary>He keeps the ship of a new game. The charts are given to him, and on errands he can't die.</summary>
    protected override void Outfit()
    {
        Player.isGod = true;
        Galaxy.constellationList.ForEach(sector => sector.FVisible = true);
    }

    public void Join()
    {
        HearTheOpening();
        Talk($"{Hall}Join");
        Require(Player.owner == OwnerType.PirateClan, "the clan doesn't take him");
        SaveAndLoad();
    }

    /// <param name="money">What he needs beside the points for that rank.</param>
    public void EarnPoints(int rank, int money = 0)
    {
        Player.isGod = false;
        var usual = Front.Telemetry;
        Front.Telemetry = diary;
        while (Player.pirateRankPoints < RankConfig.Instance.mPirateRank[rank - 1] || Player.propMoney < money)
        {
            Require(Years < MostYears, $"{Player.pirateRankPoints} points in {MostYears} years");
            Raid();
        }

        Front.Telemetry = usual;
        Player.isGod = true;
        if (!Player.isAlive)
            Revive();
        Leave();
        PlayDay();
        SaveAndLoad();
    }

    /// <summary>All that comes before the job for that rank, with the years that it takes.</summary>
    public void BeGiven(int rank)
    {
        const float PointsAYear = 344;
        int points = RankConfig.Instance.mPirateRank[rank - 1];
        while (Years < points / PointsAYear)
            PlayDay();
        while ((int)Player.pirateRank < rank - 1)
            Player.ScriptIncPirateRank();
        Player.IncPirateRankPoints(points);
        BeEquipped();
        Player.propMoney = Math.Max(Player.propMoney, Invitation);
        Leave();
        PlayDay();
        PlayDay();
    }

    private void Call(Character other) => TalkWith(new CharacterDialog(other));

    private void TalkWith(CharacterDialog talk)
    {
        talk.Init();
        while (!talk.finished && talk.GetAnswers() is [var first, ..])
            talk.Choose(first);
        talk.SendCallback();
        hasTalked = true;
    }

    /// <returns>How.</returns>
    public string WinShare(int rank)
    {
        string deed;
        try
        {
            deed = DoJob(rank);
        }
        catch (StoryStuckException stuck) when (rank < (int)PirateRankType.Khan && (int)Player.pirateRank < rank)
        {
            deed = BuyShare(rank, stuck.Message);
        }

        Require((int)Player.pirateRank == rank, $"{deed} brought no share");
        Leave();
        PlayDay();
        SaveAndLoad();
        return deed;
    }

    private string DoJob(int rank) => rank switch
    {
        1 => FetchTaxReturn(),
        2 => CatchInformer(),
        3 => CallKlings(),
        4 => FetchChest(),
        5 => StopPurser(),
        6 => TakeThanks(),
        _ => TakeLionsShare(),
    };

    /// <summary>
    /// With the points for the next share, too, this one is cheap. Somebody else may have done the job in the meantime.
    /// </summary>
    private string BuyShare(int rank, string reason)
    {
        const int FirstPrice = 10, Growth = 4;
        EarnPoints(rank + 1, FirstPrice * (int)Math.Pow(Growth, rank - 1));
        Land(Nearest(TShipType.PirateBase));
        if (Array.Exists(Receive().GetAnswers(), answer => answer.key == $"{Hall}Done"))
        {
            TalkAtBase("Done");
            return $"somebody else's doing, after this: {reason}";
        }

        TalkAtBase("Buy");
        return $"a hundredth of its price, for {reason}";
    }
}
