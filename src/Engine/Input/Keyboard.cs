using System.Runtime.InteropServices;

namespace Vexils.Engine.Input;

/// <summary>The keys in this frame. Widgets are asked first; a key that one of them took is not seen here.</summary>
public static class Keyboard
{
    private static readonly HashSet<Key> held = [], taken = [];
    private static readonly List<Key> pressed = [], released = [];
    private static HandState hand = new();

    public static ReadOnlySpan<char> Typed => CollectionsMarshal.AsSpan(hand.Typed);

    internal static ReadOnlySpan<Key> Pressed => CollectionsMarshal.AsSpan(pressed);
    internal static ReadOnlySpan<Key> Repeated => CollectionsMarshal.AsSpan(hand.RepeatedKeys);

    public static bool IsDown(Key key) => held.Contains(key) && !taken.Contains(key);
    public static bool WentDown(Key key) => pressed.Contains(key) && !taken.Contains(key);
    public static bool WentUp(Key key) => released.Contains(key) && !taken.Contains(key);

    /// <summary>Hides a key from everybody else until it has been let go.</summary>
    public static void Take(Key key)
    {
        if (held.Contains(key) && key is not (Key.Shift or Key.Control or Key.Alt))
            taken.Add(key);
    }

    internal static void Follow(HandState state)
    {
        hand = state;
        foreach (var key in released)
            taken.Remove(key);
        released.Clear();
        pressed.Clear();
        foreach (var key in held)
            if (!state.HeldKeys.Contains(key))
                released.Add(key);
        foreach (var key in released)
            held.Remove(key);
        foreach (var key in state.HeldKeys)
        {
            if (!held.Add(key))
                continue;
            if (IsForSystem(key))
                taken.Add(key);
            else
                pressed.Add(key);
        }
    }

    /// <summary>With Alt they open the window's menu or fill the display, and must not play a day besides.</summary>
    private static bool IsForSystem(Key key) => key is Key.Space or Key.Enter && hand.HeldKeys.Contains(Key.Alt);
}
