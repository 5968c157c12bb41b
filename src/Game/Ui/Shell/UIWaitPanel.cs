namespace Vexils.Game.Ui.Shell;

/// <summary>
/// Dims the game and takes all input while something must be waited for. Waits nest, and none is endless.
/// </summary>
public sealed class UIWaitPanel : Menu
{
    private const float UsualWaitTime = 90;

    private readonly Plate fader = new(Palette.Dusk.Fade(.72f))
    {
        Width = Length.Fill, Height = Length.Fill, IsSolid = true, IsActive = false, Opacity = 0,
        Items = [new WaitRing()],
    };

    private float duration, minWaitTime, maxWaitTime;
    private int depth, pause;
    private bool isDue;

    public UIWaitPanel() => Add(fader);

    public bool IsShown => fader.IsActive;

    /// <param name="minWaitTime">A wait that is shorter than this is never seen.</param>
    public void Play(float waitTime = UsualWaitTime, float minWaitTime = 0)
    {
        if (depth++ == 0)
            (duration, maxWaitTime, isDue) = (0, 0, false);
        (this.minWaitTime, maxWaitTime) = (minWaitTime, maxWaitTime + waitTime);
        Tell("Waiter increment depth");
    }

    public void Stop()
    {
        Tell(depth > 0 ? "Waiter decrement depth" : $"Exceess waiter stop at {Clock.RealTime:0.00}");
        depth = Math.Max(0, depth - 1);
    }

    /// <summary>Uncovers the game and halts the wait's clock, so that the player can answer a question.</summary>
    public void Pause()
    {
        pause++;
        Tell("Waiter increment pause");
    }

    public void Resume()
    {
        if (pause == 0)
        {
            Log.Warning(LogCategoryType.Auxilary, "Exceess waiter resume at {0:0.00}", Clock.RealTime);
            return;
        }
        pause--;
        Tell("Waiter decrement pause");
    }

    protected override void Update()
    {
        if (depth > 0 && pause == 0)
            CountTime();
        bool isWanted = depth > 0 && isDue;
        float step = Clock.UnscaledDelta / Pace.Fade;
        fader.Opacity = pause > 0 ? 0 : Math.Clamp(fader.Opacity + (isWanted ? step : -step), 0, 1);
        fader.IsActive = fader.Opacity > 0;

        // The curtain of a slow jump still hears the key that ends the flight.
        fader.IsModal = UIManager.Instance.TransitionPanel.Depth == 0;
    }

    private void CountTime()
    {
        duration += Clock.UnscaledDelta;
        if (!isDue && duration >= minWaitTime)
            (isDue, duration) = (true, 0);
        if (!isDue || duration < maxWaitTime)
            return;
        Tell("Waiter timeout");
        depth = 0;
    }

    private void Tell(string message) => Log.Important(LogCategoryType.Auxilary,
        "{0} (time={1:0.00}, depth={2} pause={3})", message, Clock.RealTime, depth, pause);
}
