using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Vexils.World.Items.Registry;

/// <inheritdoc cref="IItemService"/>
public sealed partial class ItemManager : IItemService
{
    private const int InitialCapacity = 0x4000;

    private readonly Lock itemSync = new();
    private Dictionary<long, Item> itemsList = new(InitialCapacity);

    // Who changed the registry while a game was being saved; the next save reports it.
    private StackTrace? addInitialStack;
    private StackTrace? removeInitialStack;

    public Item AddItem(Item item) => Register(item);

    public void RemoveItem(Item item)
    {
        item.FScriptItem?.item = null;
        lock (itemSync)
        {
            if (GameController.Instance.isSavingGame)
                removeInitialStack = new StackTrace();

            itemsList.Remove(item.id);
        }

        if (item is Explorer explorer)
            GameController.Instance.player?.ExplorerRemoved(explorer);
    }

    public bool ItemExists(Item item) => FindItem(item.id) is not null;

    public Item? FindItem(long id)
    {
        lock (itemSync)
            return itemsList.GetValueOrDefault(id);
    }

    public ScenarioItem? GetScenarioItem(long id)
    {
        lock (itemSync)
            return itemsList.Values.Select(item => item.FScriptItem).FirstOrDefault(bound => bound?.id == id);
    }

    public int DebugCount()
    {
        lock (itemSync)
            return itemsList.Count;
    }

    public List<Item> AllItems()
    {
        lock (itemSync)
        {
            List<Item> items = [.. itemsList.Values];
            itemsList.Keys.ToArray().AsSpan().Sort(CollectionsMarshal.AsSpan(items));
            return items;
        }
    }

    public void Flush()
    {
        lock (itemSync)
            itemsList.Clear();
    }

    private T Register<T>(T item)
        where T : Item
    {
        lock (itemSync)
        {
            if (GameController.Instance.isSavingGame)
                addInitialStack = new StackTrace();

            itemsList.Add(item.id, item);
        }

        return item;
    }
}
