namespace Vexils.World.Config.Tables.Klings;

/// <summary>The combat programs: what pirate bases ask for them, how long they run, when they are awarded.</summary>
[CompleteByDefault]
public sealed class ProgramsConfig : Config<ProgramsConfig>
{
    // By ProgramType.
    public string[] programsSysName = Enum.GetNames<ProgramType>();
    public int[] PBProgramCount_ = [0, 0, 0, 0, 0, 5, 3, 3, 3, 3, 1, 1];
    public int[] PBProgramCost_ = [0, 0, 0, 0, 0, 500, 1000, 800, 300, 200, 1200, 900];
    public int[] mProgrammsDayRun = [0, 0, 0, 0, 0, 0, 0, 10, 23, 7, 0, 0];

    public int MoneyForSubCrack = 100_000;
    public int MinHaveSimpleProgramms = 2;
    public int MaxHaveSimpleProgramms = 10;
    public int MinIntercom = 10;
    public int MinBaseHitEnemyAfterTakeProgramms = 500;
    public int MaxBaseHitEnemyAfterTakeProgramms = 3000;
    public int BaseDayAfterTakeProgramms = 365;

    public ProgramType[] SimpleProgramms = From(ProgramType.Shipwreck);
    public ProgramType[] WBProgramms = From(ProgramType.Intercom);
    public ProgramType[] AllProgramms = From(ProgramType.LogicalNegation);
    public ProgramType[] BattlePrograms = From(ProgramType.Shipwreck);

    public string ProgramSysName(ProgramType prog) => programsSysName[(int)prog];

    public int ProgrammsDayRun(ProgramType prog) => mProgrammsDayRun[(int)prog];

    public int PBProgramCount(ProgramType prog) => PBProgramCount_[(int)prog];

    public int PBProgramCost(ProgramType prog) => PBProgramCost_[(int)prog];

    private static ProgramType[] From(ProgramType first) => Enum.GetValues<ProgramType>()[(int)first..];
}
