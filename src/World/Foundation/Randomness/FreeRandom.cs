namespace Vexils.World.Foundation.Randomness;

/// <summary>Draws that belong to no saved generator: one stream a thread, repeatable once seeded.</summary>
public static class FreeRandom
{
    [ThreadStatic] private static ulong state;
    [ThreadStatic] private static bool seeded;

    /// <summary>From 0 up to, but without, 1.</summary>
    public static float Value => (Next() >> 8) / (float)(1 << 24);

    public static void Seed(int seed)
    {
        state = (uint)seed;
        seeded = true;
    }

    /// <summary>The upper bound is excluded; equal bounds give that value.</summary>
    public static int Range(int min, int max) => max >= min
        ? min + Below((long)max - min)
        : min - Below((long)min - max);

    public static float Range(float min, float max) => min + (max - min) * Value;

    /// <summary>Both bounds are included, in either order.</summary>
    public static int Between(int a, int b) => Math.Min(a, b) + Below(Math.Abs((long)a - b) + 1);

    private static int Below(long count) => (int)((Next() * (ulong)count) >> 32);

    // A counter run through a bit mixer, so that neighbouring seeds give unrelated streams.
    private static uint Next()
    {
        if (!seeded)
            Seed(Random.Shared.Next());

        ulong bits = state += 0x9E3779B97F4A7C15;
        bits = (bits ^ (bits >> 30)) * 0xBF58476D1CE4E5B9;
        bits = (bits ^ (bits >> 27)) * 0x94D049BB133111EB;
        return (uint)((bits ^ (bits >> 31)) >> 32);
    }
}
