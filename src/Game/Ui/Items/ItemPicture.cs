using Vexils.Game.Art.Stages;

namespace Vexils.Game.Ui.Items;

/// <summary>A thing in its small dark case, with its technology sewn on to the lower corner.</summary>
public class ItemPicture : Widget
{
    /// <summary>Stills have room around them that a case doesn't need.</summary>
    private const float Margins = .13f;

    private Item? item;
    private Still? still;

    public ItemPicture(float size = 58) => (Width, Height, Anchor) = (size, size, Anchor.Left);

    public Item? Item
    {
        get => item;
        set
        {
            if (item == value && value is not null)
                return;
            (item, still) = (value, value is null ? null : Pictures.Of(value));
        }
    }

    /// <summary>What an empty case waits for.</summary>
    public Icon? Awaited { get; set; }

    /// <summary>0 for things without one.</summary>
    public int Level { get; set; }

    /// <summary>A gold diamond: it would serve better than what is fitted.</summary>
    public bool IsBetter { get; set; }

    public bool IsFaint { get; set; }
    public Colour Frame { get; set; } = Palette.Thread.Fade(.35f);

    protected override void Draw(Canvas canvas)
    {
        var box = canvas.Snap(Bounds);
        canvas.Gradient(box, Palette.Case, Palette.Ink);
        if (still is not null)
        {
            using var clip = canvas.Clip(box);
            using var _ = canvas.Directly();
            still.Draw(Bounds.Grown(Bounds.Width * Margins), Colour.White.Fade(canvas.Opacity * (IsFaint ? .45f : 1)));
        }
        else if (Awaited is { } icon)
            canvas.DrawIcon(icon, canvas.Snap(box.Centre), MathF.Min(26, box.Height * .45f), Palette.Faint);
        canvas.Box(box, new Paint(Colour.Clear) { Border = Frame });
    }

    protected override void DrawOver(Canvas canvas)
    {
        var corner = canvas.Snap(Bounds).At(Anchor.BottomRight);
        if (Level > 0)
        {
            canvas.Fill(new Rect(corner - new Vector2(17, 18), new Vector2(16, 17)), Palette.Ink.Fade(.85f));
            Fonts.Strong(TextSize.Small).Draw(canvas, $"{Level}", corner - new Vector2(9, 9.5f), Anchor.Centre,
                Palette.Straw);
        }
        if (IsBetter)
            canvas.Diamond(Bounds.At(Anchor.TopRight) + new Vector2(0, 1), 5.5f, Palette.Gold);
    }
}
