namespace Vexils.World.Foundation.Collections;

public static class EnumerableExtensions
{
    /// <summary>The winner, where the comparer says whether a candidate beats the best so far.</summary>
    public static T? Best<T>(this IEnumerable<T> source, Func<T, T, bool> comparer) =>
        source.Best(element => element, comparer);

    /// <inheritdoc cref="Best{T}"/>
    public static T? Best<T, TKey>(this IEnumerable<T> source, Func<T, TKey> selector, Func<TKey, TKey, bool> comparer)
    {
        (T Element, TKey Key)? best = null;
        foreach (var element in source)
        {
            TKey key = selector(element);
            if (best is null || comparer(key, best.Value.Key))
                best = (element, key);
        }

        return best is null ? default : best.Value.Element;
    }

    public static IEnumerable<T> Except<T>(this IEnumerable<T> source, T element) =>
        source.Where(other => !EqualityComparer<T>.Default.Equals(other, element));

    public static IEnumerable<T> ForEach<T>(this IEnumerable<T> source, Action<T> action)
    {
        foreach (var element in source)
            action(element);

        return source;
    }
}
