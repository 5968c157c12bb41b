namespace Vexils.World.Foundation.Collections;

/// <summary>A bounded store of loaded resources. What is not in use makes room, the longest untouched first.</summary>
public sealed class ObjectCache<TObject>(int capacity, Func<string, TObject> load)
{
    private const float ItemLifetime = 120;

    // In the order in which they were last taken.
    private readonly OrderedDictionary<string, CacheItem> items = [];

    public bool Contains(string key) => items.ContainsKey(key);

    /// <summary>Takes the resource; it stays until every take has been freed.</summary>
    public TObject Get(string key)
    {
        if (!items.Remove(key, out CacheItem? item))
        {
            MakeRoom();
            item = new CacheItem(load(key));
        }

        items.Add(key, item);
        item.Takes++;
        item.LastTaken = RealTime.SinceStartup;
        return item.Resource;
    }

    public void Free(string path) => Find(path)?.Takes -= 1;

    public void Remove(string path)
    {
        if (Find(path) is { Resource: IDisposable resource })
            resource.Dispose();

        items.Remove(path);
    }

    /// <summary>Forgets what has not been taken for a long time.</summary>
    public void Validate()
    {
        for (int i = items.Count - 1; i >= 0; i--)
        {
            if (items.GetAt(i).Value is { Takes: <= 0 } item && RealTime.SinceStartup - item.LastTaken >= ItemLifetime)
                items.RemoveAt(i);
        }
    }

    private void MakeRoom()
    {
        if (items.Count >= capacity)
        {
            items.Remove(items.FirstOrDefault(entry => entry.Value.Takes <= 0).Key
                ?? throw new InvalidOperationException("Every cached item is in use."));
        }
    }

    private CacheItem? Find(string path)
    {
        if (!items.TryGetValue(path, out CacheItem? item))
            Log.Error(LogCategoryType.HostLog, "Failed to find item '{0}'", path);

        return item;
    }

    private sealed class CacheItem(TObject resource)
    {
        public TObject Resource => resource;
        public int Takes { get; set; }
        public float LastTaken { get; set; }
    }
}
