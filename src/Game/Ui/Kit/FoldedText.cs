namespace Vexils.Game.Ui.Kit;

/// <summary>A text of which only the first lines are shown until it is unfolded.</summary>
public sealed class FoldedText(string text, int mostLines, float size = TextSize.Row) : Paragraph(text, size)
{
    private readonly string whole = text;
    private (float Width, bool IsOpen) shown;

    public bool IsOpen { get; set; }

    protected override Vector2 MeasureContent(Vector2 room)
    {
        if (shown != (room.X, IsOpen))
        {
            shown = (room.X, IsOpen);
            Text = IsOpen ? whole : Fold(room.X);
        }

        return base.MeasureContent(room);
    }

    private string Fold(float width)
    {
        string first = Markup.Strip(whole).ReplaceLineEndings(" ");
        Text = string.Join('\n', Enumerable.Repeat("A", mostLines));
        float most = MeasureText(width).Y + 1;
        bool Fits(string text)
        {
            Text = text;
            return MeasureText(width).Y <= most;
        }

        if (Fits(first))
            return first;
        int fits = 0, tooLong = first.Length;
        while (tooLong - fits > 1)
        {
            int middle = (fits + tooLong) / 2;
            if (Fits(first[..middle] + " …"))
                fits = middle;
            else
                tooLong = middle;
        }

        int word = first.LastIndexOf(' ', Math.Max(0, fits - 1));
        return first[..(word > 0 ? word : fits)].TrimEnd('.', ',', ' ') + " …";
    }
}
