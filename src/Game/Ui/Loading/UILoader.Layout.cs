namespace Vexils.Game.Ui.Loading;

public sealed partial class UILoader
{
    private readonly CameraView backdrop = new() { Width = Length.Fill, Height = Length.Fill };
    private readonly Horizon horizon = new();
    private readonly Plate curtain = new(Palette.Dusk) { Width = Length.Fill, Height = Length.Fill };
    private readonly Label descLabel =
        new StrongLabel(size: TextSize.Speech) { Width = Length.Fill, Anchor = Anchor.Left };
    private readonly Label percent =
        new StrongLabel(size: TextSize.Speech, colour: Palette.Gold) { Anchor = Anchor.Left };
    private readonly Meter loadingBar = new() { Height = 14, Count = 100, Colour = Palette.Gold };

    private void Build() => Add(
        backdrop,
        curtain,
        horizon,
        new Shade(Anchor.Left, 820, .65f),
        new Shade(Anchor.Bottom, 420, .95f),
        new Logo(),
        new Column
        {
            Width = Length.Fill, Anchor = Anchor.Bottom, Margin = (Logo.Left, 96), Gap = 18,
            Items = [new Row { Width = Length.Fill, Gap = 18, Items = [new WaitRing(18), descLabel, percent] },
                loadingBar],
        });
}
