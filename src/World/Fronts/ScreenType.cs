namespace Vexils.World.Fronts;

/// <summary>Where the player is, as the tutorial, the bars and the statistics call it.</summary>
public enum ScreenType
{
    MAIN_MENU, SETTINGS, ARMORY, HANGAR, SHOP, LOG, FIT, GALAXY_MAP, COMICS, CHARACTER, NEW_CHARACTER,
    ACTIVATING_NEW_SECTOR, ACTIVATING_TECH_LEVEL_STATION, SPACE_CHAT, PLANET, STATION, SPACE, SIMULATION,
    UNINHABITED_PLANET, JAMMER, SCIENCE_MODULE, SCAN_SHIP, NONE,
}

/// <param name="ModalScreenType">The same, unless the settings or the loading screen lie over it.</param>
public sealed record ScreenChangedEvent(ScreenType ScreenType, ScreenType ModalScreenType) : IGameEvent;
