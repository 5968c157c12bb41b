namespace Vexils.Game.Ui.Shell;

// Toasts may be queued and held back from any thread.
public sealed partial class UIManager
{
    private readonly ToastQueue toasts = new();

    public Rect ToastArea => toasts.Bounds;

    public void ShowPopupMessage(MessagePopup kind, string text) => toasts.Enqueue(kind, text);

    /// <summary>Toasts wait until every holder has let go.</summary>
    public void DisablePopupMessages(object holder) => toasts.Hold(holder);

    public void EnablePopupMessages(object holder) => toasts.Release(holder);

    /// <summary>What was not shown yet is of no interest any more.</summary>
    public void ForgetPopupMessages() => toasts.Forget();

    /// <summary>At once, whatever waits or holds toasts back. Main thread only.</summary>
    public void ShowStarName(string star) =>
        toasts.ShowNow(MessagePopup.HIGHLIGHT, $"{"StarSystem_Key".Translate()} {star}");
}
