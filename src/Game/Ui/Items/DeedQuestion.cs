using Vexils.Game.Ui.Guidance;

namespace Vexils.Game.Ui.Items;

/// <summary>Asks before something is done that the player could regret. The golden answer says what it costs.</summary>
public static class DeedQuestion
{
    /// <param name="done">Told only if it has happened.</param>
    /// <param name="spot">Whoever was led to the button that asks this is led on to the yes.</param>
    public static void Ask(
        string title, string text, string yes, Deed deed, Icon icon, Action? done = null, Spot? spot = null)
    {
        var window = UIManager.Instance.ShowYesNoWindow(title, text, isSure =>
        {
            if (isSure && Orders.Do(deed))
                done?.Invoke();
        }, yes, "UI_Window_NotNow".Translate(), icon);
        if (window is null)
            return;
        (window.Yes.Face.End, window.Yes.Face.ShowsKey) =
            (new PriceView { Price = deed.Price, IsOnLight = true }, false);
        if (spot is not null)
            window.Yes.AsSpot(spot.Name, spot.About);
    }
}
