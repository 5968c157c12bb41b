using Vexils.Game.Ui.Hud.Bars;
using Vexils.Game.Ui.Hud.Shortcuts;
using Vexils.Game.Ui.MainMenu;
using Vexils.Game.Ui.NewPlayer;

namespace Vexils.Game.Ui.Shell;

/// <summary>
/// Every menu that can be loaded by name. What lies over the game is a <see cref="GameScreen"/> of the
/// <see cref="ScreenTable"/> instead.
/// </summary>
public static class MenuCatalog
{
    public static Dictionary<string, Func<Widget>> Menus { get; } = new()
    {
        [UIManager.mainMenuKey] = () => new UIMainMenu(),
        [UIManager.newCharacterKey] = () => new UINewPlayerPanel(),
        [UIManager.topPanelKey] = () => new PanelTopController(),
        [UIManager.bottomPanelKey] = () => new PanelBottomController(),
        [UIManager.shortcutKey] = () => new ShortcutPanelController(),
    };
}
