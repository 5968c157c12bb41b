namespace Vexils.World.Foundation.Randomness;

/// <summary>An index that walks in a circle over 0..maxValue from a seeded start.</summary>
public class IndexRS(int maxValue, int seed)
{
    private readonly int maxValue = maxValue;
    private int index = MyRnd.Rnd(0, maxValue, seed == -1 ? MyRnd.RndValue : seed);

    public static implicit operator int(IndexRS walk) => walk.index;

    public static IndexRS operator ++(IndexRS walk)
    {
        GameUtils.NextI(ref walk.index, 0, walk.maxValue);
        return walk;
    }

    public override string ToString() => index.ToString();
}
