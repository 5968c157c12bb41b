namespace Vexils.Game.Ui.Credits;

/// <summary>
/// Who made this: the whole cast takes its bow while the list is wound from one roll to the other. It covers all
/// else, and Escape leads back to what was there.
/// </summary>
public sealed partial class CreditsPage : Menu
{
    private readonly CreditsStage stage;
    private Widget[] covered = [];

    private CreditsPage()
    {
        IsSolid = IsModal = true;
        Build();
        stage = new CreditsStage();
    }

    public static void Open()
    {
        var ui = UIManager.Instance;
        var page = ui.Root.AddChild(new CreditsPage());
        page.SiblingIndex = ui.LoadingPanel.SiblingIndex;

        // What can't be seen needn't be drawn. The curtain's opacity is its own affair.
        page.covered = [.. ui.Root.Children.Take(page.SiblingIndex).OfType<Widget>().Except([ui.TransitionPanel])];
        page.ShowOthers(false);
    }

    protected override void Update() => stage.MoveOn(Clock.UnscaledDelta);

    protected override void OnDestroyed()
    {
        stage.Destroy();
        ShowOthers(true);
    }

    private void ShowOthers(bool show)
    {
        foreach (var other in covered)
            other.Opacity = show ? 1 : 0;
    }
}
