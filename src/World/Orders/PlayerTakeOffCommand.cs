namespace Vexils.World.Orders;

/// <summary>Takes the landed player back into space behind a fade, which lifts as the day begins.</summary>
public sealed class PlayerTakeOffCommand
{
    public event Action? FadeOutComplete;

    public event Action? TakeOffComplete;

    public event Action? TakeOffFailed;

    public void Run() => Front.Busy.ShowTransition(TakeOff);

    private void TakeOff()
    {
        FadeOutComplete?.Invoke();
        var orders = ServiceLocator.Get<IPlayerControllerService>();
        orders.TakeOff();
        orders.StartMovie(started =>
        {
            Front.Busy.HideTransition();
            if (started)
                TakeOffComplete?.Invoke();
            else
                TakeOffFailed?.Invoke();
        });
    }
}
