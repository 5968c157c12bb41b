namespace Vexils.Engine.Text;

/// <summary>A text broken into lines. It does its work again only when text, style or room have changed.</summary>
public sealed class TextLayout
{
    /// <summary>A line that is too long first gets this much smaller, and only then loses its end.</summary>
    private const float SmallestShare = .8f;

    /// <summary>A text must fit into the width that it was measured at, in spite of rounding.</summary>
    private const float Slack = .05f;

    private readonly List<MarkedLetter> letters = [];
    private readonly List<TextLine> lines = [];
    private (string? Text, TextStyle Style, float Room, bool Wraps, float Scale) asked;
    private TextStyle style;

    private readonly record struct TextLine(int Start, int End, float Width, bool IsCut = false);

    public Vector2 Size { get; private set; }

    /// <summary>Some of the text found no room.</summary>
    public bool IsCut => lines.Exists(line => line.IsCut);

    public void Set(string text, in TextStyle wanted, float room, bool wraps, float scale)
    {
        if (asked == (text, wanted, room, wraps, scale))
            return;
        asked = (text, wanted, room, wraps, scale);
        letters.Clear();
        Markup.Read(text, letters);

        style = wanted.ReadableAt(scale);
        float lineHeight = style.Size * style.LineHeight;
        float width = Break(wraps ? room + Slack : float.MaxValue);
        if (!wraps && width > room + Slack)
            width = Squeeze(width, room + Slack, scale);
        Size = new Vector2(width, lines.Count * lineHeight);
    }

    /// <param name="isOneColour">The colours of the markup are left out, as for an outline.</param>
    public void Draw(Canvas canvas, Rect box, Anchor align, Colour colour, bool isOneColour = false)
    {
        float lineHeight = Size.Y / Math.Max(1, lines.Count), top = box.Y + (box.Height - Size.Y) * align.Y;
        foreach (var line in lines)
        {
            var pen = new Vector2(box.X + (box.Width - line.Width) * align.X,
                top + (lineHeight + style.Face.CapHeight * style.Size) / 2);
            top += lineHeight;
            if (top + lineHeight < canvas.Visible.Y || top - 2 * lineHeight > canvas.Visible.Bottom)
                continue;

            for (int i = line.Start; i < line.End; i++)
            {
                var (letter, own) = letters[i];
                var ink = own is { } marked && !isOneColour ? marked.Fade(colour.A / 255f) : colour;
                style.Face.Draw(canvas, letter, pen, style, ink);
                pen.X += style.Advance(letter);
            }
            if (line.IsCut)
                style.Face.Draw(canvas, '…', pen, style, colour);
        }
    }

    /// <returns>The width of the longest line.</returns>
    private float Break(float room)
    {
        lines.Clear();
        float widest = 0;
        for (int start = 0; start <= letters.Count;)
        {
            int end = EndOfLine(start, room);
            lines.Add(new TextLine(start, end, WidthOf(start, end)));
            widest = MathF.Max(widest, lines[^1].Width);
            start = end == letters.Count || letters[end].Letter is ' ' or '\n' ? end + 1 : end;
        }
        return widest;
    }

    private int EndOfLine(int start, float room)
    {
        float width = -style.Tracking * style.Size;
        int lastGap = start, lastFolder = start;
        for (int i = start; i < letters.Count; i++)
        {
            char letter = letters[i].Letter;
            if (letter == '\n')
                return i;
            if (letter == ' ' && !IsInFigure(i))
                lastGap = i;
            width += style.Advance(letter);
            if (width > room)
                return lastGap > start ? lastGap : lastFolder > start ? lastFolder : Math.Max(i, start + 1);
            if (letter is '/' or '\\')
                lastFolder = i + 1;
        }
        return letters.Count;
    }

    /// <summary>A figure keeps its unit beside it, and a gain what it is a gain of: 5 %, 2100 cr, charm +1.</summary>
    private bool IsInFigure(int gap)
    {
        bool IsLetter(int i) => i < letters.Count && char.IsLetter(letters[i].Letter);
        if (gap + 2 < letters.Count && letters[gap + 1].Letter is '+' or '−' && char.IsDigit(letters[gap + 2].Letter))
            return true;
        return gap > 0 && char.IsDigit(letters[gap - 1].Letter) && gap + 1 < letters.Count
            && (letters[gap + 1].Letter == '%' || (IsLetter(gap + 1) && IsLetter(gap + 2) && !IsLetter(gap + 3)));
    }

    private float Squeeze(float width, float room, float scale)
    {
        style = (style with { Size = style.Size * MathF.Max(SmallestShare, (room - Slack) / width) }).ReadableAt(scale);
        width = Break(float.MaxValue);
        float dots = style.Advance('…');
        for (int i = 0; i < lines.Count; i++)
        {
            if (lines[i].Width <= room)
                continue;
            var (start, end) = (lines[i].Start, lines[i].End);
            while (end > start && WidthOf(start, end) + dots > room)
                end--;
            lines[i] = new TextLine(start, end, WidthOf(start, end) + dots, IsCut: true);
        }
        return MathF.Min(width, room - Slack);
    }

    private float WidthOf(int start, int end)
    {
        float width = 0;
        for (int i = start; i < end; i++)
            width += style.Advance(letters[i].Letter);
        return MathF.Max(0, width - style.Tracking * style.Size);
    }
}
