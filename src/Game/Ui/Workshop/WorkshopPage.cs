using Vexils.Game.Art.Stages;
using Vexils.Game.Ui.Items;

namespace Vexils.Game.Ui.Workshop;

/// <summary>One part of the workshop, with the bench in the middle.</summary>
public abstract class WorkshopPage : Menu
{
    /// <summary>How far the bench and the counter stand to the right of the screen's middle.</summary>
    public const float BenchX = 52;

    protected const float ListWidth = 400;

    private const float TalkWidth = 480;

    protected static Player Player => GameController.Instance.player!;

    protected BenchStage? Bench { get; private set; }

    /// <summary>Sets up the scene, which may be a new one.</summary>
    public void Arrange(BenchStage bench)
    {
        Bench = bench;
        Furnish(bench);
    }

    public abstract void Refresh();

    protected abstract void Furnish(BenchStage bench);

    /// <summary>Hangs a list beside the tabs. It is as long as its rows, if there is room.</summary>
    protected static T AtLeft<T>(T panel) where T : Panel
    {
        panel.Width = ListWidth;
        panel.Margin = (Sizes.BesideTabs, Sizes.AbovePanels, 0, Sizes.BelowPanels);
        return panel;
    }

    /// <summary>Hangs a panel that speaks of what was chosen.</summary>
    protected static T AtRight<T>(T panel, float width = TalkWidth) where T : Panel
    {
        (panel.Width, panel.Anchor) = (width, Anchor.TopRight);
        panel.Margin = (0, Sizes.AbovePanels, Sizes.Margin, Sizes.BelowPanels);
        return panel;
    }

    /// <summary>A dark gold button stays where it is and says why.</summary>
    protected static DeedButton GoldDeed(string text, Icon icon, Func<Deed> deed, Action? click = null) =>
        new(text, icon, deed, click, PennantKind.Gold) { Height = 62, Margin = (0, 8, 0, 0) };
}
