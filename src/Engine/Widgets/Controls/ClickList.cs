using System.Collections.Immutable;

namespace Vexils.Engine.Widgets.Controls;

/// <summary>What a click does, in order. Two buttons may share one list.</summary>
public sealed class ClickList
{
    private ImmutableArray<Action> handlers = [];

    public bool IsEmpty => handlers.IsEmpty;

    public void Set(Action handler) => handlers = [handler];
    public void Add(Action handler) => handlers = handlers.Add(handler);
    public void Remove(Action handler) => handlers = handlers.Remove(handler);
    public void Clear() => handlers = [];

    /// <summary>Runs the list as it is now, whatever its handlers do to it, and also if one of them fails.</summary>
    public void Run()
    {
        foreach (var handler in handlers)
            Problems.Guard(handler);
    }
}
