namespace Vexils.World.Bodies.Planets;

/// <summary>How far a planet has come with each invention, and what it works on now.</summary>
public sealed class ScientificProgress : ISerializable
{
    public const int InventionCount = 20;
    public const int MaxLevel = 8;

    private const float PercentPerLevel = 100f / MaxLevel;

    public int[] mOpenInvention = new int[InventionCount];
    public Invention CurrentInvention;
    public float OpenPointsInvention;

    /// <summary>Only inventions whose percentage lies below this bar are researched, which keeps them level.</summary>
    public int NecessaryPercent;

    public int kNecessaryPercent;

    public int this[Invention invention] => mOpenInvention[(int)invention];

    public int TechLevel => this[Invention.TechLevel];

    internal bool IsComplete => !mOpenInvention.AsSpan().ContainsAnyExcept(MaxLevel);

    public void Serialize(SaveArchive archive)
    {
        archive.Value(ref CurrentInvention);
        archive.Value(ref OpenPointsInvention);
        archive.Value(ref NecessaryPercent);
        archive.Value(ref kNecessaryPercent);
        archive.Values(ref mOpenInvention);
    }

    internal bool IsEligible(int invention) =>
        Maths.Round(mOpenInvention[invention] * PercentPerLevel) < NecessaryPercent
        && IsAvailable(invention)
        && mOpenInvention[invention] <= TechLevel;

    /// <summary>Raises the bar until there is something below it to work on.</summary>
    internal void RaiseBar()
    {
        while (NecessaryPercent < 100 && (!AnyEligible() || AveragePercent() > NecessaryPercent))
            NecessaryPercent = Math.Min(100, NecessaryPercent + Math.Max(1, kNecessaryPercent));
    }

    private bool IsAvailable(int invention) => Galaxy.mInvention[invention].Tech <= TechLevel;

    private bool AnyEligible()
    {
        for (int invention = 0; invention < InventionCount; invention++)
        {
            if (IsEligible(invention))
                return true;
        }

        return false;
    }

    private float AveragePercent()
    {
        float sum = 0;
        int available = 0;
        for (int invention = 0; invention < InventionCount; invention++)
        {
            if (!IsAvailable(invention))
                continue;

            sum += mOpenInvention[invention] * PercentPerLevel;
            available++;
        }

        return sum / Math.Max(1, available);
    }
}
