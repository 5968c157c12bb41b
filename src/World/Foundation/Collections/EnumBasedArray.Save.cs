using System.Runtime.CompilerServices;

namespace Vexils.World.Foundation.Collections;

public abstract partial class EnumBasedArray<StoredType, EnumType> : ISerializable
{
    /// <summary>The first and the last key, then the elements: values as they are, objects as references.</summary>
    public void Serialize(SaveArchive archive)
    {
        int first = archive.Value(intStart);
        int last = archive.Value(intStart + length - 1);
        if (archive.Version < 34)
        {
            // The length, the same two keys once more, and the count.
            archive.Value(length);
            archive.Value(intStart);
            archive.Value(intStart + length - 1);
            last = first + archive.Count(length) - 1;
        }

        // An older save knows fewer keys when the enumeration has grown since; the new ones keep their defaults.
        if (first != intStart || last < first - 1 || last >= intStart + length)
            throw archive.Damaged($"Wrong array count, keys {first} to {last} of {typeof(EnumType).Name}");

        var elements = array.AsSpan(0, last - first + 1);
        if (!RuntimeHelpers.IsReferenceOrContainsReferences<StoredType>())
        {
            archive.RawUnchecked(elements);
            return;
        }

        foreach (ref var element in elements)
        {
            element = archive.Ref((object?)element) switch
            {
                null => default!,
                StoredType fitting => fitting,
                var other => throw archive.Damaged($"{other.GetType().Name} is no {typeof(StoredType).Name}"),
            };
        }
    }
}
