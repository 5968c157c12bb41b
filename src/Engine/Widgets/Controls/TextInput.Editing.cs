/*
 * Turns focus, presses, drags and keys into changes of the text, the caret and the mark. Movements
 * go through MoveCaret, which either drags the mark along or leaves it behind to mark text.
 * Typing, pasting and erasing all end in Write, which replaces the marked stretch and tells
 * Changed. Losing focus tells Ended.
 */
namespace Vexils.Engine.Widgets.Controls;

public partial class TextInput
{
    private int focusedInFrame;

    protected internal override void OnFocus(bool hasFocus)
    {
        // Mark at 0 and caret at the end leave the whole text marked; the frame number lets
        // OnPress know the click that brought the focus.
        if (hasFocus) (mark, caret, touchedAt, focusedInFrame) =
            (0, text.Length, Clock.UnscaledTime, Clock.FrameNumber);
        else
            Ended?.Invoke(text);
    }

    protected internal override void OnPress(Vector2 point)
    {
        // The first click leaves everything marked, so that the player can simply write over it.
        if (focusedInFrame != Clock.FrameNumber)
            MoveCaret(IndexAt(point), marks: false);
    }

    protected internal override bool TakesDrag(Vector2 way) => true;

    protected internal override void OnDrag(Vector2 point, Vector2 step) => MoveCaret(IndexAt(point), marks: true);

    protected internal override void OnTyped(char letter) => Write(letter.ToString());

    protected internal override bool OnFocusedKey(Key key)
    {
        bool marks = Keyboard.IsDown(Key.Shift), isCommand = Keyboard.IsDown(Key.Control) && !Keyboard.IsDown(Key.Alt);
        switch (key)
        {
            case Key.Enter or Key.Escape: Root?.Select(null); break;
            case Key.Left: MoveCaret(caret - 1, marks); break;
            case Key.Right: MoveCaret(caret + 1, marks); break;
            case Key.Home: MoveCaret(0, marks); break;
            case Key.End: MoveCaret(text.Length, marks); break;
            case Key.Backspace: Erase(-1); break;
            case Key.Delete: Erase(1); break;
            // The setter of Text marks everything, so setting the same text again selects it all.
            case Key.A when isCommand: Text = text; break;
            case Key.C when isCommand: Hand.Current.Clipboard = text[Marked]; break;
            case Key.V when isCommand: Write(Hand.Current.Clipboard); break;
        }
        // While the player writes, letters are no shortcuts.
        return key is < Key.F1 or > Key.F12;
    }

    private void MoveCaret(int to, bool marks)
    {
        (caret, touchedAt) = (Math.Clamp(to, 0, text.Length), Clock.UnscaledTime);
        if (!marks)
            mark = caret;
    }

    private void Erase(int direction)
    {
        // With nothing marked, the caret steps away from the mark, so that one letter is marked
        // for Write to remove. At an end of the text the clamp keeps both together and Write does
        // nothing.
        if (caret == mark)
            MoveCaret(caret + direction, marks: true);
        Write("");
    }

    private void Write(string written)
    {
        string before = text[..Marked.Start], after = text[Marked.End..];
        // The marked letters make room for new ones: with 64 allowed, 60 present and 10 of them
        // marked, up to 14 are taken. Without Accepts only control characters are dropped.
        string taken = string.Concat(
            written.Where(letter => !char.IsControl(letter) && Accepts?.Invoke(letter) != false)
            .Take(MaxLength - before.Length - after.Length));
        // An empty string erases what is marked, but input of which no letter is taken must leave
        // the marked text alone.
        if (taken == "" && (written != "" || caret == mark))
            return;
        text = before + taken + after;
        MoveCaret(before.Length + taken.Length, marks: false);
        Changed?.Invoke(text);
    }
}
