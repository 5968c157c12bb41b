using Vexils.Game.Space.Hand;

namespace Vexils.Game.Ui.Hud.Targets;

/// <summary>Gives the order to land, and asks first where that ends in an arrest.</summary>
public static class LandingQuestion
{
    /// <returns>False while nothing is ordered yet.</returns>
    public static bool Land(IHasSpaceport port)
    {
        if (!GameController.Instance.player!.IsWantedAt(port))
            return Orders.SetOrderLand(port);

        UIManager.Instance.ShowYesNoWindow(
            port.Name,
            "UI_Land_Arrest".Translate(),
            lands =>
            {
                if (lands && Orders.SetOrderLand(port))
                    SpaceSelection.HideSelection();
            },
            "UI_Land_Anyway".Translate(),
            "UI_Window_Cancel".Translate(),
            Icon.Lock)?.WarnOfYes();
        return false;
    }
}
