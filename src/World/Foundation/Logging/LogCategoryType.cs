namespace Vexils.World.Foundation.Logging;

public enum LogCategoryType
{
    GameLogic,
    AI,
    UI,
    Performance,
    Utilities,
    Auxilary,
    HostLog,
    ItemManager,
    ScenarioManager,
    BinSaveManager,
    Purchases,
    Movie,
    PlayFab,
    CloudSave,
    SocialPlatform,
    RateGameManager,
}
