using Vexils.Game.Ui.Hud.Shortcuts;
using Vexils.Game.Ui.MainMenu;

namespace Vexils.Game.Ui.Hud.Bars;

/// <summary>Passes the world's word that something has changed to whichever bar or screen shows it.</summary>
public sealed class HudReadouts : IReadouts
{
    private static ShortcutPanelController? SidePanels => ShortcutPanelController.Instance;

    public void UpdateStatsPanel() => Frame.Once(static () => PanelBottomController.Loaded?.UpdateStatsPanel());

    public void UpdateProgramPanel() => Frame.Once(static () => SidePanels?.programsPanel.UpdatePanel());

    public void OpenProgramPanel() => Frame.Once(static () =>
    {
        if (SidePanels is { } panels && panels.Opened != panels.programsPanel)
            panels.OpenClose(panels.programsPanel);
    });

    public void UpdateCamoPanel() => Frame.Once(static () => SidePanels?.UpdateCamoPanel());

    public void UpdatePartnersPanel() => Frame.Once(static () => SidePanels?.partnersPanel.UpdatePanel());

    public void UpdateNewGameStatus() => Frame.Once(static () =>
        (UIManager.Instance.GetMenu(UIManager.mainMenuKey) as UIMainMenu)?.UpdateNewGameStatus());
}
