using Vexils.Game.Ui.Hud.Overlay;

namespace Vexils.Game.Ui.Hud.Shortcuts;

/// <summary>A pennant that sticks out of the right edge. It is light while its panel is open.</summary>
public sealed class EdgePennant : Button, IHintedAtLeft
{
    public const float ClothWidth = 62;

    private const float ClothHeight = 58, CaptionRoom = 20, Cut = 12;

    private static readonly Paint resting = Cloths.Banner with { ShadowWidth = 14 };
    private static readonly TextStyle countStyle = Fonts.Strong(TextSize.Badge);
    private static readonly TextStyle captionStyle = Fonts.Plain(TextSize.Small);

    private Icon icon;
    private string count = "";
    private bool isRunning;
    private float hover, light;

    public EdgePennant() => (Width, Height) = (ClothWidth, ClothHeight);

    /// <summary>Below it, for who doesn't know the icon yet.</summary>
    public string Caption
    {
        get;
        set => (field, Height) = (value, ClothHeight + (value == "" ? 0 : CaptionRoom));
    } = "";

    /// <summary>Something hangs beside the pennants, and a long caption would lie on it.</summary>
    public bool IsCaptionHidden { get; set; }

    public bool IsOpen { get; set; }

    /// <summary>What it covers, with its caption.</summary>
    public Rect Reach => Bounds.Inside((Math.Min(0, Bounds.Width - CaptionWidth), 0, 0, 0));

    private float CaptionWidth => Caption == "" || IsCaptionHidden ? 0 : captionStyle.ShownWidth(Caption) + 12;

    /// <param name="isRunning">What it stands for is switched on, which turns it gold.</param>
    public void Show(Icon icon, string count, bool isRunning = false) =>
        (this.icon, this.count, this.isRunning) = (icon, count, isRunning);

    protected override void Update()
    {
        float step = Clock.UnscaledDelta / Pace.Hover;
        hover = Math.Clamp(hover + (IsHovered ? step : -step), 0, 1);
        light = Math.Clamp(light + (IsOpen ? step : -step), 0, 1);
    }

    protected override void Draw(Canvas canvas)
    {
        var box = canvas.Snap(Bounds with { Height = ClothHeight });
        var dark = isRunning ? resting with { Border = Palette.Gold.Fade(.8f) } : resting;
        canvas.Polygon(
            [
                box.Corner, box.At(Anchor.TopRight), box.At(Anchor.BottomRight), box.At(Anchor.BottomLeft),
                box.At(Anchor.Left) + new Vector2(Cut, 0),
            ],
            dark.Mix(Cloths.Hover, hover).Mix(Cloths.Selected.Mix(Cloths.SelectedHover, hover), light));

        var ink = (isRunning ? Palette.Gold : Palette.Bone).Mix(Palette.OnLight, light);
        canvas.DrawIcon(icon, canvas.Snap(box.Corner + new Vector2(36, count == "" ? 29 : 25)), 25, ink);
        countStyle.Draw(canvas, count, box.At(Anchor.BottomRight) - new Vector2(6, 11), Anchor.Right,
            (isRunning ? Palette.Gold : Palette.Dim).Mix(Palette.NoteOnLight, light));
        if (CaptionWidth is > 0 and var width)
        {
            canvas.Box(new Rect(box.Right - width, box.Bottom, width, 22), Cloths.Scrap);
            captionStyle.Draw(
                canvas, Caption, box.At(Anchor.BottomRight) + new Vector2(-6, 11), Anchor.Right, Palette.Bone);
        }
    }
}
