namespace Vexils.World.Foundation.Collections;

/// <summary>A stack that can be copied and turned over, as saving it needs.</summary>
public sealed class SerializableStack<T> : Stack<T>
{
    public SerializableStack() { }

    private SerializableStack(IEnumerable<T> bottomToTop) : base(bottomToTop) { }

    public void Reverse()
    {
        var topToBottom = ToArray();
        Clear();
        foreach (var item in topToBottom)
            Push(item);
    }
}
