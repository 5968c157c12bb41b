/*
 * UIManager.RootOf maps each value to the sheet that holds a menu.
 */
namespace Vexils.Game.Ui.Shell;

public enum UILayer { MENU, POPUP, SPACE, MINIMAP }
