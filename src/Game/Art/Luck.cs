namespace Vexils.Game.Art;

/// <summary>Chance without a memory: the same numbers always draw the same lot, so nothing has to be kept.</summary>
public readonly struct Luck(int first, int second, int third = 0)
{
    private readonly uint seed = Stir(Stir(Stir((uint)first) + (uint)second) + (uint)third);

    /// <summary>One of its lots, from 0 up to 1.</summary>
    public float this[int lot] => (Stir(seed + (uint)lot) >> 8) / (float)(1 << 24);

    public float Between(int lot, float low, float high) => float.Lerp(low, high, this[lot]);

    public Vector2 Direction(int lot) => Towards(this[lot] * MathF.Tau);

    public static Vector2 Towards(float angle) => new(MathF.Cos(angle), MathF.Sin(angle));

    private static uint Stir(uint bits)
    {
        bits = (bits + 0x9E3779B9) * 0x85EBCA6B;
        bits = (bits ^ (bits >> 15)) * 0xC2B2AE35;
        return bits ^ (bits >> 16);
    }
}
