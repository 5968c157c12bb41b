namespace Vexils.Game.Start;

/// <summary>Notes on which screen the player turns to another program, and for how long.</summary>
public sealed class Absences : Component
{
    private double left;

    protected override void OnEnabled() => GameWindow.FocusChanged += OnFocusChanged;

    protected override void OnDisabled() => GameWindow.FocusChanged -= OnFocusChanged;

    private void OnFocusChanged(bool hasFocus)
    {
        if (hasFocus)
        {
            ServiceLocator.Get<IRateGameManager>().ComeBack((float)(Clock.RealTime - left));
            return;
        }

        left = Clock.RealTime;
        var screen = UIManager.Instance.CurrentScreen(modalIncluded: true);
        Front.Telemetry.LogEvent($"CLIENTSTATUS_GOESBACKGROUND_{NameOf(screen)}");
    }

    private static string NameOf(ScreenType screen) => screen switch
    {
        ScreenType.MAIN_MENU => "STARTSCREEN",
        ScreenType.SETTINGS => "OPTIONSCREEN",
        ScreenType.ARMORY => "LABSCREEN",
        ScreenType.LOG => "LOGBOOKSCREEN",
        ScreenType.FIT => "SHIPFITSCREEN",
        ScreenType.GALAXY_MAP => "STARMAPSCREEN",
        ScreenType.NEW_CHARACTER => "CHARACTERCUSTOMIZATIONSCREEN",
        ScreenType.ACTIVATING_NEW_SECTOR => "SECTORACTIVATIONSCREEN",
        ScreenType.ACTIVATING_TECH_LEVEL_STATION => "SCIENCEMODULEACTIVATIONSCREEN",
        ScreenType.SPACE_CHAT => "SPACEDIALOGSCREEN",
        ScreenType.STATION => "BASESCREEN",
        ScreenType.UNINHABITED_PLANET => "UNINHABITEDPLANETSCREEN",
        ScreenType.JAMMER => "JAMMER",
        ScreenType.SCIENCE_MODULE => "SCIENCEMODULE",
        _ => $"{screen}SCREEN",
    };
}
