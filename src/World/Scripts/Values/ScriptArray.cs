using System.Collections;

namespace Vexils.World.Scripts.Values;

/// <summary>A story's list of values. Reading outside of it gives none.</summary>
public sealed class ScriptArray(int capacity) : IEnumerable<ScriptVar?>, ISerializable
{
    private readonly List<ScriptVar?> values = [.. new ScriptVar?[capacity]];

    private ScriptArray()
        : this(0)
    {
    }

    public int Length => values.Count;

    public ScriptVar? this[int index]
    {
        get => Has(index) ? values[index] : null;
        set
        {
            if (Has(index))
                values[index] = value;
        }
    }

    public void Add(ScriptVar? item) => values.Add(item);

    public void Remove(int index)
    {
        if (Has(index))
            values.RemoveAt(index);
    }

    public void Clear() => values.Clear();

    public void Sort() => values.SelfOrderBy(item => (int)item);

    /// <summary>Puts what stood at each of the places in their order.</summary>
    public void Reorder(int[] places)
    {
        ScriptVar?[] before = [.. values];
        for (int i = 0; i < places.Length && i < before.Length; i++)
            values[i] = before[places[i]];
    }

    public IEnumerator<ScriptVar?> GetEnumerator() => values.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public void Serialize(SaveArchive archive) => archive.Optionals(values);

    private bool Has(int index)
    {
        if ((uint)index < (uint)values.Count)
            return true;

        Log.Debug(LogCategoryType.HostLog, "<color=red>Wrong index. Has {0} elements, index = {1}</color>",
            values.Count, index);
        return false;
    }
}
