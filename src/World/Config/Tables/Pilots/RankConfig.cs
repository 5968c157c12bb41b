namespace Vexils.World.Config.Tables.Pilots;

/// <summary>The military and pirate ranks, and the points that deeds earn towards them.</summary>
[CompleteByDefault]
public sealed class RankConfig : Config<RankConfig>
{
    public const RankType MaxRank = RankType.Admiral;
    public const PirateRankType MaxPirateRank = PirateRankType.Baron;

    public static readonly string[] mSysRank = Enum.GetNames<RankType>();
    public static readonly string[] mSysPirateRank = Enum.GetNames<PirateRankType>();

    // The points at which each rank is left for the next. They are fixed: no file sets them.
    public readonly int[] mRank = [100, 250, 450, 700, 1000, 1500, 2000, 0];
    public readonly int[] mPirateRank = [100, 250, 450, 700, 1000, 1500, 3000, 0];

    public int RankPointsForLiberationSystem = 30;
    public int RankPointsForDeadPirates = 10;
    public int RankPointsForDeadPiratesInGiperSpace = 2;
    public int RankPointsForCreateWarBase = 100;
    public int RankPointsForHunt = 20;

    /// <summary>
    /// How much of a pirate's or kling's damage on its last day has to be the player's, for a kill that others finish.
    /// </summary>
    public int PercentOfDamageForKill = 20;

    public int PirateRankPointsForLiberationSystem = 16;
    public int RankPointsForDeadRCWB = 48;
    public int RankPointsForDeadSBBK = 32;
    public int RankPointsForDeadVexils = 24;
    public int RankPointsForDeadWarriors = 16;
    public int RankPointsForDeadFlagmans = 48;
    public int RankPointsForDeadTransport = 8;
    public int RankPointsForCreatePirateBase = 100;
    public int RankPointsForExortsTransport = 1;
    public int RankPointsForExortsVexil = 2;
    public int ContrabandProfitPerRankPoint = 3000;

    public int[] RanksExp => mRank;

    public static string RankSysName(RankType rank) => mSysRank[(int)rank];

    public static string PirateRankSysName(PirateRankType rank) => mSysPirateRank[(int)rank];

    public int RankExp(RankType rank) => mRank[(int)rank];

    public string GetRankName(RankType rank) => $"Rank_{RankSysName(rank)}_Name".Translate();

    public string GetPirateRankName(PirateRankType rank) => $"RankPirate_{PirateRankSysName(rank)}_Name".Translate();
}
