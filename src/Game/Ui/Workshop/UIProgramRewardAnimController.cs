using Vexils.Game.Art.Views;
using Vexils.Game.Ui.Hud.Bars;
using Vexils.Game.Ui.Hud.Overlay;

namespace Vexils.Game.Ui.Workshop;

/// <summary>A new program. A click anywhere puts it into the hold: its disk flies to the ship's button.</summary>
public sealed class UIProgramRewardAnimController : Window
{
    private const float FlightSeconds = .45f;

    private readonly StillView disk;

    public UIProgramRewardAnimController(JammerProgram program) : base(MyPrefabType.Panel_ProgramReward)
    {
        disk = new StillView(Pictures.Of(program)) { Width = Length.Fill, Height = Length.Fill };
        Panel.Rod = Palette.Cubits;
        Panel.Add(new Row
        {
            Width = Length.Fill, Gap = Sizes.Gap,
            Items =
            [
                new Plate(Cloths.Patch) { Width = 248, Height = 248, Items = [disk] },
                new Column
                {
                    Width = Length.Fill, Gap = Sizes.SmallGap,
                    Items =
                    [
                        new IconView(SignIcons.Of(program.programType), 30, Palette.Cubits) { Anchor = Anchor.TopLeft },
                        new TitleLabel(program.propName, TitleSize.Panel) { Width = Length.Fill, Wraps = true },
                        new NoteLabel("FormInfo_M16Caption".Translate().ToLowerInvariant()),
                        new Paragraph(ItemCard.Of(program).Text),
                    ],
                },
            ],
        }, WayOn = new PennantButton("UI_Workshop_ToHold".Translate(), Icon.Loot, PennantKind.Gold)
        {
            Width = 246, Anchor = Anchor.Right, Shortcut = Key.Enter, Click = Take,
        });
    }

    protected override bool OnClick(Vector2 point)
    {
        Take();
        return true;
    }

    private void Take()
    {
        if (!IsModal)
            return;
        if (PanelBottomController.Loaded?.ButtonOf(ScreenType.FIT) is { } ship)
        {
            var size = disk.Bounds;
            var flying = new StillView(disk.Still)
            {
                Floats = true, IgnoresInput = true, X = size.X, Y = size.Y, Width = size.Width, Height = size.Height,
            };
            UIManager.Instance.UIRoot.Add(flying);
            flying.Animate("size", size.Width, 40, FlightSeconds, side => flying.Width = flying.Height = side);
            flying.Animate("flight", 0, 1, FlightSeconds, share => flying.Position =
                Vector2.Lerp(size.Centre, ship.Bounds.Centre, share) - new Vector2(flying.Width.Units ?? 0) / 2)
                .Finished = flying.Destroy;
        }
        Close();
    }
}
