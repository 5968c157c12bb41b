namespace Vexils.World.Saves.Files;

public enum SavedGameFileSection
{
    Meta,
    Game,
    AccountInfo,
    RateGame,
    Screenshot,
}
