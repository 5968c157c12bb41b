using Vexils.Game.Ui.Hud.Feed;
using Vexils.Game.Ui.Talks;

namespace Vexils.Game.Ui.Shell;

/// <summary>Shows toasts one after another, the newest on top. It may be filled and held from any thread.</summary>
public sealed class ToastQueue : Column
{
    private const float DelayBetweenPopupMessages = 1, Widest = 1100, PurseWidth = 300, HalfBanner = 170;

    private readonly Lock gate = new();
    private readonly List<(MessagePopup Kind, string Text)> queue = [];
    private readonly HashSet<object> holders = [];
    private double timeOfLast = double.NegativeInfinity;

    public ToastQueue() => (Anchor, IgnoresInput) = (Anchor.Top, true);

    /// <summary>A repeat is dropped while its twin is the last in line.</summary>
    public void Enqueue(MessagePopup kind, string text)
    {
        lock (gate)
            if (queue.Count == 0 || queue[^1] != (kind, text))
                queue.Add((kind, text));
    }

    public void Hold(object holder)
    {
        lock (gate)
            holders.Add(holder);
    }

    public void Release(object holder)
    {
        lock (gate)
            holders.Remove(holder);
    }

    public void Forget()
    {
        lock (gate)
            queue.Clear();
    }

    public void ShowNow(MessagePopup kind, string text) => AddChild(new UIMessagePopup(kind, text)).SiblingIndex = 0;

    protected override void Update()
    {
        // Between the journal's news and a talk, so that neither a line nor a name is covered.
        bool isTalking = TalkPage.Current is not null;
        float left = isTalking ? MessageFeed.LineWidth : 0, right = isTalking ? TalkPage.PageWidth + Sizes.Margin : 0;
        (X, Y, MaxWidth) = ((left - right) / 2, 112, Math.Min(Widest, Screen.Width - left - right - 2 * Sizes.Margin));
        if (!isTalking && GameScreens.Instance.Current is not null)
        {
            // The titles of a screen stand there; between the purse and the banner the top bar is free.
            float end = Screen.Width / 2 - HalfBanner;
            (X, Y, MaxWidth) = ((PurseWidth + end - Screen.Width) / 2, 12, end - PurseWidth);
        }

        if (Clock.UnscaledTime - timeOfLast <= DelayBetweenPopupMessages)
            return;
        (MessagePopup Kind, string Text) next;
        lock (gate)
        {
            if (holders.Count > 0 || queue.Count == 0)
                return;
            next = queue[0];
            queue.RemoveAt(0);
        }
        timeOfLast = Clock.UnscaledTime;
        ShowNow(next.Kind, next.Text);
    }
}
