using Vexils.Game.Space.Hand;

namespace Vexils.Game.Ui.Hud.Targets;

/// <summary>Gives the order to land, and asks first where that ends in an arrest.</summary>
public static class LandingQuestion
{
    /// <returns>False while nothing is ordered yet.</returns>
    public static bool Land(IHasSpaceport port)
    {
        var player = GameController.Instance.player!;
        if (port is not Planet { owner: not (OwnerType.None or OwnerType.Rurer) } planet
            || planet.RelationToActorType(player) != RelationType.War)
        {
            return Orders.SetOrderLand(port);
        }

        UIManager.Instance.ShowYesNoWindow(
            planet.name,
            "UI_Land_Arrest".Translate(),
            lands =>
            {
                if (lands && Orders.SetOrderLand(port))
                    SpaceSelection.HideSelection();
            },
            "UI_Land_Anyway".Translate(),
            "UI_Window_Cancel".Translate(),
            Icon.Lock)?.WarnOf(true);
        return false;
    }
}
