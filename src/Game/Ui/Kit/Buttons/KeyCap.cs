namespace Vexils.Game.Ui.Kit.Buttons;

/// <summary>The name of a key in a thin frame.</summary>
public sealed class KeyCap : Label
{
    private Key key;

    public KeyCap() : base("", Fonts.Strong(TextSize.Small), Palette.Dim) =>
        (Anchor, Align, Padding, MinWidth) = (Anchor.Left, Anchor.Centre, (6, 0), 22);

    public Key Key
    {
        set
        {
            if (value != key)
                (key, Text) = (value, NameOf(value));
        }
    }

    public static string NameOf(Key key) => key switch
    {
        Key.Escape => "Esc",
        Key.Space => "UI_Key_Space".Translate(),
        >= Key.D0 and <= Key.D9 => $"{key - Key.D0}",
        Key.Plus => "+",
        Key.Minus => "−",
        _ => key.ToString(),
    };

    protected override void Draw(Canvas canvas)
    {
        canvas.Box(Bounds, new Paint(Colour.Clear) { Border = Colour.Fade(.45f) });
        base.Draw(canvas);
    }
}
