namespace Vexils.World.Foundation.Collections;

/// <summary>
/// Queries that run at once and fill containers of the caller, so that a repeated call allocates nothing.
/// </summary>
public static partial class VarnelLinq
{
    /// <summary>Replaces the result's content by the matching elements.</summary>
    public static void Where<T>(this IReadOnlyList<T>? collection, List<T>? result, Func<T, bool> statement)
    {
        if (collection is null || result is null)
            return;

        result.Clear();
        for (int i = 0; i < collection.Count; i++)
        {
            if (statement(collection[i]))
                result.Add(collection[i]);
        }
    }

    public static void Where<TKey, TValue>(
        this Dictionary<TKey, TValue>? dict, Dictionary<TKey, TValue>? result,
        Func<KeyValuePair<TKey, TValue>, bool> statement) where TKey : notnull
    {
        if (dict is null || result is null)
            return;

        result.Clear();
        foreach (var pair in dict)
        {
            if (statement(pair))
                result[pair.Key] = pair.Value;
        }
    }

    /// <summary>Replaces the result's content by the selected values.</summary>
    public static void Select<T, TResult>(this List<T> collection, List<TResult> result, Func<T, TResult> select)
    {
        result.Clear();
        for (int i = 0; i < collection.Count; i++)
            result.Add(select(collection[i]));
    }

    /// <summary>Appends the selected values to what the result holds.</summary>
    public static void Select<T, TResult>(this T[] collection, List<TResult> result, Func<T, TResult> select)
    {
        foreach (var element in collection)
            result.Add(select(element));
    }

    public static T WhereAndFirst<T>(this IReadOnlyList<T> collection, Func<T, bool> predicate) =>
        IndexOf(collection, predicate) is >= 0 and int index ? collection[index] : throw new KeyNotFoundException();

    public static int IndexOf<T>(this IReadOnlyList<T> list, Func<T, bool> predicate)
    {
        for (int i = 0; i < list.Count; i++)
        {
            if (predicate(list[i]))
                return i;
        }

        return -1;
    }
}
