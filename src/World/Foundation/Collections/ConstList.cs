namespace Vexils.World.Foundation.Collections;

/// <summary>A scratch list that is filled again and again without allocating.</summary>
public sealed class ConstList<T> : List<T>
    where T : class
{
    public ConstList(int capacity = 4) : base(capacity) { }

    public ConstList(IEnumerable<T> source) : base(source) { }

    public int GetLength() => Count;

    public T[] GetBuffer() => ToArray();

    public void CopyFrom(IEnumerable<T> source)
    {
        Clear();
        AddRange(source);
    }

    public void Where(List<T> result, Func<T, bool> statement)
    {
        result.Clear();
        foreach (var item in this)
        {
            if (statement(item))
                result.Add(item);
        }
    }
}
