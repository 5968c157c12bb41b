namespace Vexils.World.Config.Tables.Klings;

public sealed class ProgramDropChances
{
    /// <summary>How many rows, from <see cref="cycleFromValue"/> on, repeat for ever.</summary>
    public const int CycleLength = 9;

    public int cycleFromValue;
    public List<Chances> Chances = [];

    public List<ProgramProbability> GetChance(int inCount)
    {
        int wanted = inCount < cycleFromValue ? inCount : cycleFromValue + (inCount - cycleFromValue) % CycleLength;
        return Chances.First(row => row.progCount == wanted).ProgramsProbabilities;
    }
}
