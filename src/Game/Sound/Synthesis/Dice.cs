namespace Vexils.Game.Sound.Synthesis;

/// <summary>Random numbers that are the same on every machine for the same name and seed.</summary>
public sealed class Dice
{
    private ulong state = 14695981039346656037;

    public Dice(string name, int seed = 0)
    {
        foreach (var letter in name)
            state = (state ^ letter) * 1099511628211;
        state += (ulong)seed * 0x9E3779B97F4A7C15;
        Unit();
        Unit();
    }

    /// <summary>0 up to, not including, 1.</summary>
    public double Unit()
    {
        state += 0x9E3779B97F4A7C15;
        var mixed = state;
        mixed = (mixed ^ (mixed >> 30)) * 0xBF58476D1CE4E5B9;
        mixed = (mixed ^ (mixed >> 27)) * 0x94D049BB133111EB;
        return ((mixed ^ (mixed >> 31)) >> 11) * (1.0 / (1UL << 53));
    }

    public double Between(double low, double high) => low + (high - low) * Unit();

    /// <summary>The value, up to <paramref name="share"/> of it more or less.</summary>
    public double Around(double value, double share) => value * (1 + share * (2 * Unit() - 1));

    public int Below(int count) => (int)(Unit() * count);

    public T Pick<T>(IReadOnlyList<T> items) => items[Below(items.Count)];

    public bool Chance(double share) => Unit() < share;
}
