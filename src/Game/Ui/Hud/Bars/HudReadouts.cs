using Vexils.Game.Ui.MainMenu;

namespace Vexils.Game.Ui.Hud.Bars;

/// <summary>Passes the world's word that something has changed to whichever bar or screen shows it.</summary>
public sealed class HudReadouts : IReadouts
{
    public void UpdateStatsPanel() => Frame.Once(static () => PanelBottomController.Loaded?.UpdateStatsPanel());

    public void UpdateNewGameStatus() => Frame.Once(static () =>
        (UIManager.Instance.GetMenu(UIManager.mainMenuKey) as UIMainMenu)?.UpdateNewGameStatus());
}
