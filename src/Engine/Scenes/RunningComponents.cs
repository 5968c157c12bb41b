namespace Vexils.Engine.Scenes;

internal enum Moment { Created, Enabled, FirstFrame, Update, LateUpdate, Disabled, Destroyed, Quit }

/// <summary>The components that take part in frames, by update order and then by age.</summary>
internal static class RunningComponents
{
    private static readonly List<Component> all = [];
    private static readonly List<Component> turn = [];

    public static void Add(Component component)
    {
        int place = all.Count;
        while (place > 0 && all[place - 1].UpdateOrder > component.UpdateOrder)
            place--;
        all.Insert(place, component);
    }

    public static void Remove(Component component) => all.Remove(component);

    public static void Tick(Moment moment)
    {
        // Components come and go while others have their turn, so the turn walks a copy.
        turn.AddRange(all);
        foreach (var component in turn)
            component.Tick(moment);
        turn.Clear();
    }
}
