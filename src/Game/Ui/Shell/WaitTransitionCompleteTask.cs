namespace Vexils.Game.Ui.Shell;

/// <summary>Finishes when no transition covers the screen any more.</summary>
public sealed class WaitTransitionCompleteTask : TaskBase
{
    private readonly UITransitionPanel panel = UIManager.Instance.TransitionPanel;

    protected override void StartTask()
    {
        if (panel.IsActive)
            panel.TransitionComplete += OnComplete;
        else
            Finish(true);
    }

    private void OnComplete()
    {
        panel.TransitionComplete -= OnComplete;
        Finish(true);
    }
}
