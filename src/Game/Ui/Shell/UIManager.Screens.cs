/*
 * Works out the current screen from loaded menus, the open GameScreen and open windows whenever it
 * is asked. Methods that load, unload, open or close these hold a GuardScreen scope, whose emitter
 * compares the screen before and after and fires one event if they differ.
 */
namespace Vexils.Game.Ui.Shell;

// Which screen is current is noted nowhere: it follows from what is loaded and open.
public sealed partial class UIManager
{
    public const string mainMenuKey = "GUI/MainMenu/Panel_MainMenu";
    public const string comicsKey = "GUI/Comics/Intro_x1";
    public const string newCharacterKey = "Panel_NewCharacter";
    public const string landChatKey = "Panel_IndoorChatRedesignComplite";
    public const string shortcutKey = "Panel_ShortcutsRedesignComplite";
    public const string topPanelKey = "PanelTopRedesignComplite";
    public const string bottomPanelKey = "PanelBottomRedesignComplite";

    /// <summary>
    /// The first loaded menu wins, and all of these outrank an open GameScreen.
    /// </summary>
    private static readonly (string Menu, ScreenType Screen)[] byPrecedence =
    [
        (mainMenuKey, ScreenType.MAIN_MENU),
        (comicsKey, ScreenType.COMICS),
        (newCharacterKey, ScreenType.NEW_CHARACTER),
    ];

    public ScreenType CurrentScreen(bool modalIncluded = false)
    {
        if (modalIncluded && LoadingPanel.IsVisible())
            return ScreenType.SIMULATION;
        if (modalIncluded && IsWindowOpen(MyPrefabType.Popup_Settings))
            return ScreenType.SETTINGS;
        foreach (var (name, screen) in byPrecedence)
            if (IsMenuLoaded(name))
                return screen;
        var open = Object.Get<GameScreens>()?.Current;
        // This window means a new sector only over the galaxy map, so the pair is tested before
        // the map alone is returned.
        if (open is { Type: ScreenType.GALAXY_MAP } && IsWindowOpen(MyPrefabType.Popup_BuyPremiumItem))
            return ScreenType.ACTIVATING_NEW_SECTOR;
        if (open is not null)
            return open.Type;

        // Without a player or a port the answer is PLANET.
        if (IsMenuLoaded(landChatKey))
            return GameController.Instance.player?.port?.PortType() is null or SpaceportType.Planet
                ? ScreenType.PLANET
                : ScreenType.STATION;
        if (IsWindowOpen(MyPrefabType.Popup_BuyPremiumItem))
            return ScreenType.ACTIVATING_TECH_LEVEL_STATION;
        return IsMenuLoaded(shortcutKey) || IsMenuLoaded(bottomPanelKey) ? ScreenType.SPACE : ScreenType.NONE;
    }

    /// <summary>At the end of the scope it tells the event bus if the screen has become another.</summary>
    public ScreenChangeEventEmitter GuardScreen() => new(this);

    public readonly struct ScreenChangeEventEmitter(UIManager manager) : IDisposable
    {
        /// <summary>
        /// Read on construction, so the guard must be taken before anything changes.
        /// </summary>
        private readonly ScreenChangedEvent before = ScreenOf(manager);

        public void Dispose()
        {
            var now = ScreenOf(manager);
            // Both readings are compared: settings opened in space turn SPACE, SPACE into SPACE,
            // SETTINGS. A change to NONE stays silent.
            if (now != before && now.ScreenType != ScreenType.NONE)
                EventManager.FireEvent(now);
        }

        private static ScreenChangedEvent ScreenOf(UIManager manager) =>
            new(manager.CurrentScreen(), manager.CurrentScreen(modalIncluded: true));
    }
}
