namespace Vexils.Game.Ui.Items;

/// <summary>What stands below a name in a list: one line, or two where one is too short, and no more.</summary>
public sealed class ShortNote : PlainLabel
{
    private const float LineHeight = 1.3f, HeightOfTwo = 1.15f;

    private (string Whole, float Room, float Scale) asked;

    public ShortNote() : base(size: TextSize.Label) => Width = Length.Fill;

    public string Whole { get; set; } = "";

    public bool IsShortened { get; private set; }

    protected override Vector2 MeasureContent(Vector2 room)
    {
        var now = (Whole, room.X, Screen.PixelsPerUnit);
        if (asked != now)
        {
            asked = now;
            Shorten(room);
        }

        return base.MeasureContent(room);
    }

    private void Shorten(Vector2 room)
    {
        (Text, Wraps, IsShortened) = (Whole, false, false);
        Style = Style with { LineHeight = LineHeight };
        float line = base.MeasureContent(room).Y;
        if (!IsCut)
            return;

        string left = Whole.Split(" · ") is [var first, var second] ? $"{first}\n{second}" : Whole;
        (Text, Wraps) = (left, true);
        Style = Style with { LineHeight = HeightOfTwo };
        while (base.MeasureContent(room).Y > 2 * line && left.LastIndexOf(' ') is > 0 and var end)
        {
            left = left[..end].TrimEnd(',', ':');
            (Text, IsShortened) = (left + "…", true);
        }
    }
}
