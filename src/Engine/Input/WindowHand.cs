namespace Vexils.Engine.Input;

/// <summary>The real mouse and keyboard.</summary>
public sealed class WindowHand : Hand
{
    private static readonly Key[] keys = Enum.GetValues<Key>()[1..];

    private readonly ButtonReader left = new(MouseButton.Left), right = new(MouseButton.Right);

    public override string Clipboard
    {
        get => Raylib.GetClipboardText_();
        set => Raylib.SetClipboardText(value);
    }

    protected override void Read(HandState state)
    {
        state.Pointer = Raylib.GetMousePosition() * GameWindow.PixelsPerPoint;
        state.IsButtonDown = left.Read();
        state.IsRightButtonDown = right.Read();
        state.Wheel = Raylib.GetMouseWheelMoveV().Y;

        state.HeldKeys.Clear();
        foreach (var key in keys)
        {
            if (Raylib.IsKeyDown((KeyboardKey)key) || Raylib.IsKeyDown(TwinOf(key)))
                state.HeldKeys.Add(key);
            if (Raylib.IsKeyPressedRepeat((KeyboardKey)key))
                state.RepeatedKeys.Add(key);
        }
        // A key that went down and up within one slow frame is only found in the queue.
        for (int key; (key = Raylib.GetKeyPressed()) != 0;)
            state.HeldKeys.Add((Key)key);
        for (int letter; (letter = Raylib.GetCharPressed()) != 0;)
            if (letter <= char.MaxValue)
                state.Typed.Add((char)letter);
    }

    private static KeyboardKey TwinOf(Key key) => key switch
    {
        // A Mac copies and pastes with Command.
        Key.Control when OperatingSystem.IsMacOS() => Raylib.IsKeyDown(KeyboardKey.RightSuper)
            ? KeyboardKey.RightSuper
            : KeyboardKey.LeftSuper,
        Key.Enter => KeyboardKey.KpEnter,
        Key.Shift => KeyboardKey.RightShift,
        Key.Control => KeyboardKey.RightControl,
        Key.Alt => KeyboardKey.RightAlt,
        Key.Plus => KeyboardKey.KpAdd,
        Key.Minus => KeyboardKey.KpSubtract,
        _ => KeyboardKey.Null,
    };
}
