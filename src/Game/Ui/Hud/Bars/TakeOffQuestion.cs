namespace Vexils.Game.Ui.Hud.Bars;

/// <summary>Asks before the ship leaves its port for a fight that it would not survive.</summary>
public static class TakeOffQuestion
{
    public static void Ask(Player player, Action takeOff)
    {
        var foes = player.AmbushOutside();
        if (foes.Count == 0)
        {
            takeOff();
            return;
        }

        UIManager.Instance.ShowYesNoWindow(
            player.port!.Name,
            "UI_TakeOff_Ambush".Localize("<Count>", $"{foes.Count}", "<Day>", $"{player.DaysUnderFireOf(foes)}"),
            leaves =>
            {
                if (leaves)
                    takeOff();
            },
            "UI_TakeOff_Anyway".Translate(),
            "UI_Window_Cancel".Translate(),
            Icon.Skull)?.WarnOfYes();
    }
}
