namespace Vexils.World.Characters.Klings;

/// <summary>
/// How strong a new kling is: its row of the difficulty table, and where between two columns it stands.
/// </summary>
/// <param name="PercentHeld">The klings' share of the galaxy's stars.</param>
/// <param name="MiddlePercent">The share from which on their ships are at their plainest.</param>
/// <param name="CapPercent">The largest share that the row reckons with.</param>
public readonly record struct RurerSpawnSettings(int PercentHeld, int MiddlePercent, int CapPercent, int Difficulty)
{
    private const int DaysAYear = 365;
    private const int PressurePerRow = 1000;

    public static RurerSpawnSettings For(TRurerType type, Star star)
    {
        var config = RurerConfig.Instance;
        var pressure = Pressure(star);
        var row = pressure / PressurePerRow + (KRnd(0, PressurePerRow) < pressure % PressurePerRow ? 1 : 0);
        row += type switch
        {
            RurerConfig.RurerKamikaze => -1,
            RurerConfig.RurerMiniBoss => 1,
            _ => 0,
        };
        row = Maths.Clamp(row, 0, config.DifficultyLevel.Length - 1);
        int cap = config.DifficultyLevel[row][config.SYSTEM_KLINGS_MAX];
        var middle = Maths.Round(OverTheYears(30, cap * 0.25f, cap * 0.75f));
        return new(Galaxy.Instance.PercentOwnersSystem(StarOwners.Klings), middle, cap, row);
    }

    public static int KRnd(int min, int max) => MyRnd.RndOut(min, max, ref Galaxy.Instance.rndOut);

    public static int SpcSize(int avg, int minStep, int maxStep)
    {
        const float Bonus = 0.9f;
        var steps = ItemConfig.Instance.Size;
        return KRnd(Maths.Round(avg * steps[minStep] * Bonus), Maths.Round(avg * steps[maxStep]));
    }

    /// <summary>A value between two columns; the fewer stars the klings hold, the nearer to the second.</summary>
    public int RndRange(int minColumn, int maxColumn) => Math.Min(
        Between(1, MiddlePercent, minColumn, maxColumn), Between(MiddlePercent, CapPercent, minColumn, maxColumn));

    public int KChance(int minColumn, int maxColumn) => Between(1, CapPercent, minColumn, maxColumn);

    public int TechLevel(int minColumn, int maxColumn) => RndRange(minColumn, maxColumn) + 1;

    /// <summary>Grows with the years, with the klings' defeats and with the depth of the star in their space.</summary>
    private static int Pressure(Star star)
    {
        var galaxy = Galaxy.Instance;
        var age = Maths.Round(OverTheYears(60, 0, 3000) + galaxy.FullDiff() * 125);
        var defeats = galaxy.warDeltaWin[(int)StarOwners.Klings] * -150;
        var depth = 40 * Math.Max(
            0, Array.FindIndex(star.starDist, static near => near.star.status.owners != StarOwners.Klings));
        var sum = defeats + depth;
        var war = defeats > 0 ? defeats + depth / 4 : sum >= 0 ? sum / 4 : sum;
        return Math.Max(0, age + war);
    }

    private static float OverTheYears(int years, float atStart, float atEnd)
    {
        var start = GameTimeConfig.Instance.DayBeforeStart;
        return GameUtils.PortionInDiapason(Galaxy.Instance.turn, start, start + years * DaysAYear, atStart, atEnd);
    }

    private int Between(int fromPercent, int toPercent, int minColumn, int maxColumn)
    {
        var row = RurerConfig.Instance.DifficultyLevel[Difficulty];
        return GameUtils.RoundPortionInDiapason(PercentHeld, fromPercent, toPercent, row[maxColumn], row[minColumn]);
    }
}
