/*
 * Holds the state of a one-line text field and draws it. Caret and mark are indices into the text,
 * and the editing methods move them while Draw turns them into places by measuring the text before
 * them. Draw also settles how far the text is scrolled, which IndexAt then uses to find the letter
 * under a point. The setter of Text is for the program and stays silent, while the player's edits
 * invoke Changed.
 */
namespace Vexils.Engine.Widgets.Controls;

/// <summary>One line that the player writes. Markup is not read in it.</summary>
public partial class TextInput : Widget
{
    private const float BlinkPeriod = 1;

    private string text = "";

    // The marked text lies between these two.
    private int caret, mark;
    /// <summary>
    /// Units by which the text is shifted to the left, as of the last Draw.
    /// </summary>
    private float scrolled;
    private double touchedAt;

    public TextInput(TextStyle style, Colour colour) =>
        (Style, Colour, CaretColour, IsSolid) = (style, colour, colour, true);

    /// <summary>Setting it tells nobody, and marks all of it for writing over.</summary>
    public string Text
    {
        get => text;
        // Caret and mark are replaced along with the text, because an index past its end would
        // make the slices throw.
        set => (text, mark, caret) = (value, 0, value.Length);
    }

    /// <summary>Shown while there is no text.</summary>
    public string Placeholder { get; set; } = "";

    public int MaxLength { get; set; } = 64;
    public Func<char, bool>? Accepts { get; set; }
    public TextStyle Style { get; set; }
    public Colour Colour { get; set; }
    public Colour CaretColour { get; set; }

    public Action<string>? Changed { get; set; }

    /// <summary>The player pressed Enter or Escape, or touched something else.</summary>
    public Action<string>? Ended { get; set; }

    /// <summary>
    /// The caret may stand before the mark, after marking to the left, so the two are put in order
    /// here.
    /// </summary>
    private Range Marked => Math.Min(caret, mark)..Math.Max(caret, mark);

    protected override Vector2 MeasureContent(Vector2 room) =>
        Vector2.Max(base.MeasureContent(room), new Vector2(0, Style.Size * Style.LineHeight));

    protected override void Draw(Canvas canvas)
    {
        var box = Bounds.Inside(Padding);
        float caretX = WidthUpTo(caret);
        // After the text got shorter, this pulls it back so that no needless gap stays at the
        // right; a text that fits is not scrolled at all.
        scrolled = MathF.Min(scrolled, MathF.Max(0, WidthUpTo(text.Length) - box.Width));
        // Scrolls just enough to keep the caret in the box: with a box of 100, a caret at 180 and
        // no scrolling yet, it becomes 80.
        scrolled = MathF.Min(caretX, MathF.Max(scrolled, caretX - box.Width));

        // Two units more on each side leave room for the caret, which is 2 wide and may start
        // right at the box's edge.
        using var _ = canvas.Clip(Bounds with { X = box.X - 2, Width = box.Width + 4 });
        float left = box.X - scrolled, height = Style.Size * Style.Face.CapHeight * 1.5f;
        Rect Between(float from, float to) => new(left + from, box.Centre.Y - height / 2, to - from, height);
        if (HasFocus && caret != mark)
            canvas.Fill(Between(WidthUpTo(Marked.Start.Value), WidthUpTo(Marked.End.Value)), CaretColour.Fade(.25f));
        Style.Draw(canvas, text == "" ? Placeholder : text, new Vector2(left, box.Centre.Y), Anchor.Left,
            text == "" ? Colour.Fade(.35f) : Colour);
        // Counted from the last movement, so the caret is visible for the first half second after
        // each.
        if (HasFocus && (Clock.UnscaledTime - touchedAt) % BlinkPeriod < BlinkPeriod / 2)
            canvas.Fill(Between(caretX, caretX + 2), CaretColour);
    }

    private float WidthUpTo(int index) => Style.ReadableAt(Screen.PixelsPerUnit).WidthOf(text.AsSpan(0, index));

    private int IndexAt(Vector2 point)
    {
        float x = point.X - Bounds.X - Padding.Left + scrolled;
        int index = 0;
        // Goes on while the point is past the middle of the next letter: with letters 10 wide, x =
        // 14 passes 5 but not 15, and gives index 1.
        while (index < text.Length && (WidthUpTo(index) + WidthUpTo(index + 1)) / 2 < x)
            index++;
        return index;
    }
}
