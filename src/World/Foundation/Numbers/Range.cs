namespace Vexils.World.Foundation.Numbers;

/// <summary>Two bounds; no order between them is enforced.</summary>
public class Range<T> where T : struct
{
    public T min;
    public T max;

    public void Set(T min, T max)
    {
        this.min = min;
        this.max = max;
    }
}

