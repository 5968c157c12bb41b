/*
 * Builds the window for one medal, with its picture in the case, its name, its description and one
 * closing answer on Enter, in that order.
 */
using Vexils.Game.Art.Views;

namespace Vexils.Game.Ui.Captain;

/// <summary>A medal in its case, and what was said when it was given.</summary>
public sealed class UIRewardPanel : Window
{
    public UIRewardPanel(MedalInfo medal) : base(MyPrefabType.RewardWindow)
    {
        Panel.Rod = Palette.Gold;
        // Made before the children are added, because the same answer also goes last into the
        // panel.
        WayOn = Answer("UI_Window_Close".Translate(), PennantKind.Gold, Key.Enter, null);
        Panel.Add(
            new StillView(Pictures.Of(medal, isInCase: true)) { Width = 420, Height = 420, Anchor = Anchor.Top },
            new TitleLabel(medal.propName, TitleSize.Panel) { Anchor = Anchor.Top },
            new Paragraph(medal.propDescription, TextSize.Value, Palette.Straw) { Align = Anchor.Centre },
            WayOn);
    }
}
