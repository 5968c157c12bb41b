namespace Vexils.Game.Ui.GalaxyMap;

/// <summary>Asks before a jump from which the player may not come back.</summary>
public static class JumpQuestion
{
    public static void Ask(JourneyRisk risk, Star star, Action go)
    {
        if (risk == JourneyRisk.None)
        {
            go();
            return;
        }

        UIManager.Instance.ShowYesNoWindow(
            star.name,
            $"UI_Jump_{risk}".Translate(),
            goes =>
            {
                if (goes)
                    go();
            },
            "UI_Jump_Anyway".Translate(),
            "UI_Window_Cancel".Translate(),
            Icon.Skull)?.WarnOf(true);
    }
}
