namespace Vexils.World.Foundation.Collections;

/// <summary>Hands out idle objects, the last returned first, and makes ever larger batches when it runs dry.</summary>
public class ManagedObjectPool<T> where T : new()
{
    private readonly Stack<T> idle = new();
    private int batchSize;

    public ManagedObjectPool(int capacity = 4)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(capacity, 1);
        batchSize = capacity;
        MakeBatch();
    }

    public T GetItem()
    {
        if (idle.Count == 0)
        {
            MakeBatch();
            batchSize *= 2;
        }

        return idle.Pop();
    }

    public void ReturnItem(T item) => idle.Push(item);

    private void MakeBatch()
    {
        for (int i = 0; i < batchSize; i++)
            idle.Push(new T());
    }
}
