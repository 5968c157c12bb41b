using Vexils.Game.Art.Views;

namespace Vexils.Game.Ui.Guidance;

/// <summary>A task on offer: the ship's voice looks in from the left edge. A click hears her out.</summary>
public sealed class TaskSign : Button, IHintedAtRight
{
    private const float Reach = 92, Tall = 96, Cut = 15;

    /// <summary>Seconds until she asks again: first, and from then on.</summary>
    private const float FirstPause = 30, NextPause = 60;

    private const float BeginsToTighten = .2f, TightensFor = 1.6f;

    private static readonly Paint cloth = Cloths.Banner with { Border = Palette.Gold.Fade(.7f), ShadowWidth = 16 };

    private float hover, arrival, age, pause = FirstPause;

    public TaskSign()
    {
        (Width, Height) = (Reach, Tall);
        Add(new StillView(Pictures.Face("AI_Girl")) { X = 9, Y = 8, Width = 64, Height = 80 });
    }

    /// <summary>A seam that tightens round her now and then, until she is touched.</summary>
    public bool Asks { get; set; } = true;

    protected override void OnEnabled() => arrival = 0;

    protected override void Update()
    {
        float passed = Clock.UnscaledDelta;
        hover = Math.Clamp(hover + (IsHovered ? passed : -passed) / Pace.Hover, 0, 1);
        arrival = MathF.Min(1, arrival + passed / Pace.PanelUnrolls);
        X = Reach * (Ease.Settle(arrival) - 1);
        Asks &= !IsHovered;
        age += passed;
        if (age > pause)
            (age, pause) = (0, NextPause);
    }

    protected override void Draw(Canvas canvas)
    {
        var box = canvas.Snap(Bounds);
        canvas.Polygon(
        [
            box.Corner, box.At(Anchor.TopRight), box.At(Anchor.Right) - new Vector2(Cut, 0),
            box.At(Anchor.BottomRight), box.At(Anchor.BottomLeft),
        ], cloth.Mix(Cloths.Hover with { ShadowWidth = 16 }, hover));
    }

    protected override void DrawOver(Canvas canvas)
    {
        canvas.Diamond(Bounds.At(Anchor.TopRight) + new Vector2(-4, 4), 9,
            new Paint(Palette.Gold) { Border = Palette.Ink, BorderWidth = 2 });

        float share = Ease.Share(age, BeginsToTighten, TightensFor);
        if (!Asks || share is <= 0 or >= 1)
            return;
        float reach = 26 * (1 - Ease.Out(MathF.Min(1, share * 3))), outer = canvas.Opacity;
        canvas.Opacity *= 1 - MathF.Max(0, share * 2 - 1);
        canvas.DrawSeam(new Hole(Bounds.Grown(8 + reach), 16), width: 2.4f);
        canvas.Opacity = outer;
    }
}
