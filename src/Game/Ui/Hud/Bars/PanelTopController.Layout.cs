using static Vexils.Game.Ui.Settings.SettingsController;

namespace Vexils.Game.Ui.Hud.Bars;

public sealed partial class PanelTopController
{
    private const float LineHeight = 64;

    private readonly Amount credits = new(Icon.Credits, Palette.Credits) { Hint = "UI_TopBar_TipCredits".Translate() };
    private readonly CubitPurse cubits = new() { Anchor = Anchor.Left };
    private readonly Amount nodes = new(Icon.Nodes, Palette.Nodes);
    private readonly Amount hold = new(Icon.Hold, Palette.Bone) { Hint = "UI_TopBar_TipHold".Translate() };
    private readonly Label holdSize = new NoteLabel(size: TextSize.Label) { Anchor = Anchor.Left };
    private readonly Toggle nodesButton = new() { Anchor = Anchor.Left, Hint = "UI_TopBar_TipLeaven".Translate() };
    private readonly UIPanelNode nodePanel = new() { IsActive = false };

    private readonly Sketch nodesMark = new((canvas, box) => canvas.Diamond(box.Centre, 5, Palette.Gold))
    {
        Floats = true, Position = new Vector2(22, 3), Opacity = 0,
    };

    private void BuildLayout()
    {
        hold.Add(holdSize);
        hold.Margin = (0, 0, Sizes.Gap, 0);
        nodesButton.Add(nodes, nodesMark);
        nodesButton.Changed = ShowNodes;
        nodePanel.Position = new Vector2(Sizes.Margin, LineHeight + Sizes.SmallGap);
        Add(
            new Shade(Anchor.Top, 96, strength: .92f),
            new Row
            {
                // A click that just misses one of them is meant for no course.
                X = Sizes.Margin, Height = LineHeight, Gap = Sizes.Margin, IsSolid = true,
                Items = [credits, cubits, nodesButton],
            },
            new PlaceBanner(player),
            new Row
            {
                Anchor = Anchor.TopRight, X = -Sizes.Margin, Height = LineHeight, Gap = 10, IsSolid = true,
                Items =
                [
                    hold,
                    Seam(),
                    new CloudButton { Click = () => OpenSettings(SettingsPanelState.Profile) },
                    Seam(),
                    Door(Icon.Captain, "UI_TopBar_TipProfile".Translate(), SettingsPanelState.Profile),
                    Seam(),
                    Door(Icon.Settings, $"{"UI_TopBar_TipSettings".Translate()} · Esc", SettingsPanelState.None),
                ],
            },
            nodePanel);
    }

    private static Plate Seam() => new(Palette.Thread.Fade(.18f)) { Width = 1, Height = 24, Anchor = Anchor.Left };

    private static IconButton Door(Icon icon, string hint, SettingsPanelState page) => new(icon, kind: PennantKind.Bare)
    {
        Anchor = Anchor.Left, Hint = hint, Click = () => OpenSettings(page), Face = { IconSize = 25 },
    };
}
