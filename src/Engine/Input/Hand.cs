namespace Vexils.Engine.Input;

/// <summary>Feeds <see cref="Mouse"/> and <see cref="Keyboard"/>: the real window, or a script.</summary>
public abstract class Hand
{
    private readonly HandState state = new();

    /// <summary>Until a window is shown, nothing is pressed and the pointer is outside.</summary>
    public static Hand Current { get; set; } = new ScriptedHand();

    public virtual string Clipboard { get; set; } = "";

    /// <summary>Begins the frame's input.</summary>
    internal static void Poll()
    {
        var state = Current.state;
        state.Wheel = 0;
        state.RepeatedKeys.Clear();
        state.Typed.Clear();
        Current.Read(state);
        Mouse.Follow(state);
        Keyboard.Follow(state);
    }

    /// <summary>Pointer, buttons and held keys are still those of the last frame; the rest is empty.</summary>
    protected abstract void Read(HandState state);
}
