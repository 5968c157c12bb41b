namespace Vexils.World.Foundation.Collections;

public static class DictionaryExtensions
{
    public static TValue? GetValue<TKey, TValue>(this IDictionary<TKey, TValue> dict, TKey key) =>
        dict.TryGetValue(key, out TValue? value) ? value : default;

    public static TValue GetValue<TKey, TValue>(this IDictionary<TKey, TValue> dict, TKey key, TValue fallback) =>
        dict.TryGetValue(key, out TValue? value) ? value : fallback;

    /// <summary>Asks about every entry before it removes the first.</summary>
    public static void RemoveWhere<TKey, TValue>(
        this Dictionary<TKey, TValue> dict, Func<KeyValuePair<TKey, TValue>, bool> query) where TKey : notnull
    {
        foreach (var entry in dict.Where(query).ToList())
            dict.Remove(entry.Key);
    }
}
