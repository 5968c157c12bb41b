using Vexils.Game.Ui.Items;

namespace Vexils.Game.Ui.Shell;

/// <summary>Where the world's notices and waits arrive on the screen.</summary>
public sealed class UiFronts(UIManager ui) : Component, INotices, IBusy
{
    // The world waits for each answer, so a question that finds its window taken must stand in line, not be dropped.
    private readonly Queue<Func<Window?>> waiting = [];

    public void ShowPopupMessage(MessagePopup kind, string text, bool centered) => ui.ShowPopupMessage(kind, text);

    public void ShowModalWindow(string text, Action? closed) => Ask(() => ui.ShowModalWindow(text, closed));

    public void ShowYesNoWindow(
        string title, string text, Action<bool> answered, string? yes, string? no, int cubits) =>
        Ask(() =>
        {
            var window = ui.ShowYesNoWindow(title, text, answered, yes, no);
            if (window is null || cubits <= 0)
                return window;
            window.RecommendNo();
            window.Yes.Face.End = new PriceView { Price = new Price(Cubits: cubits) };
            if (cubits > GameController.Instance.player?.propPlatinum)
                (window.Yes.IsEnabled, window.Missing) = (false, IAPManager.WhyTooFewCubits());
            return window;
        });

    public void ShowOpenQuestion(string title, string text, Action<bool?> answered, string yes, string no) =>
        Ask(() =>
        {
            var window = ui.ShowYesNoWindow(title, text, choice => answered(choice), yes, no);
            if (window is null)
                return null;
            window.No.Shortcut = Key.None;
            window.AddCloseButton(() => answered(null));
            return window;
        });

    public void ShowSaveCompareWindow(SaveConflict conflict, Action<SavedGameConflictResolution> answered) =>
        Ask(() => ui.ShowWindow(new SaveCompareWindow(conflict, answered)));

    public void PlayWait() => ui.WaitPanel.Play();
    public void StopWait() => ui.WaitPanel.Stop();
    public void PauseWait() => ui.WaitPanel.Pause();
    public void ResumeWait() => ui.WaitPanel.Resume();
    public void PlayLoader() => ui.LoadingPanel.Play();
    public void StopLoader() => ui.LoadingPanel.Stop();
    public void SetLoaderText(string text) => ui.LoadingPanel.SetDecription(text);
    public void ShowTransition(Action? covered) => ui.TransitionPanel.Show(covered);
    public void HideTransition() => ui.TransitionPanel.Hide();

    protected override void Update()
    {
        if (!ui.HasOpenWindow && waiting.TryDequeue(out var show))
            show();
    }

    private void Ask(Func<Window?> show)
    {
        if (waiting.Count > 0 || show() is null)
            waiting.Enqueue(show);
    }
}
