using Vexils.Game.Ui.Guidance;

namespace Vexils.Game.Ui.GalaxyMap;

/// <summary>Asks before a jump from which the player may not come back.</summary>
public static class JumpQuestion
{
    /// <param name="spot">Whoever was led to the button that asks this is led on to the yes.</param>
    /// <param name="threat">Where the danger is, if it is on the way there.</param>
    public static void Ask(JourneyRisk risk, Star star, Action go, SpotName? spot = null, Star? threat = null)
    {
        if (risk == JourneyRisk.None)
        {
            go();
            return;
        }

        var player = GameController.Instance.player!;
        var window = UIManager.Instance.ShowYesNoWindow(
            star.name,
            risk == JourneyRisk.NoWayBack ? "UI_Jump_NoWayBack".Translate()
                : threat is null || threat == star ? player.WhyDeadly(star)
                : player.TellOfDeadly(threat),
            goes =>
            {
                if (!goes)
                    return;
                Orders.Dare(threat ?? star);
                go();
            },
            "UI_Jump_Anyway".Translate(),
            "UI_Window_Cancel".Translate(),
            Icon.Skull);
        window?.WarnOfYes();
        if (spot is { } name)
            window?.Yes.AsSpot(name, star);
    }
}
