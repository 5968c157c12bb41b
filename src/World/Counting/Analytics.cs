using System.Text.Json;

namespace Vexils.World.Counting;

/// <summary>
/// Writes down what happens in a file of the player's: one line each with the time, the attempt, the day, the event and
/// its arguments.
/// </summary>
public sealed class Analytics : ITelemetry, IDisposable
{
    private const char Tab = '\t';

    private readonly EventFile file;

    public Analytics(string? path = null)
    {
        file = new EventFile(path ?? UserFolders.EventsFile);
        EventManager.AddListener<PlayerTookQuestEvent>(OnQuestTaken);
        EventManager.AddListener<QuestEndedEvent>(OnQuestEnded);
        EventManager.AddListener<UnlockMapSectorEvent>(OnMapSector);
        EventManager.AddListener<PlayerBoughtItemEvent>(OnBought);
        EventManager.AddListener<PlayerSoldItemEvent>(OnSold);
    }

    /// <summary>
    /// Hears the lines that might also be sent, on any thread. Nothing of the game's interface and rules is among them.
    /// </summary>
    public Action<string>? MaySend { get; init; }

    private static GameController Game => GameController.Instance;

    /// <summary>What is not in the table is a step of somebody's own, as of a small task.</summary>
    public void LogEvent(string name, params (string Key, object Value)[] arguments)
    {
        var row = TrackedEventConfig.Instance.Find(name);
        int attempt = ServiceLocator.Get<IAccountService>().GetAccountInfo().AttemptNumber;
        int day = Game.IsGameStarted() && !Game.IsStaged ? GameTimeController.Instance.PlayerDay : 0;
        string details = arguments.Length == 0
            ? ""
            : JsonSerializer.Serialize(arguments.ToDictionary(pair => pair.Key, pair => TextOf(pair.Value)));
        string line = string.Join(Tab, $"{DateTime.UtcNow:s}", attempt, day, row?.Key ?? name, details);
        file.Add(line);
        if (row is null or { IsSent: true })
            MaySend?.Invoke(line);
    }

    public void LogBattleEvent(string result, TShipType opponent) => LogEvent(
        "REGULARGAMEPLAY_FIGHT", ("battle_result", result),
        ("opponent", opponent == TShipType.Rurer ? "Dominator" : opponent));

    public void OnStarChangeOwner(Star star, StarOwners oldOwners, StarOwners newOwners)
    {
        string? change = (oldOwners, newOwners) switch
        {
            (StarOwners.Pirates, StarOwners.Normals) => "PIRATESCLEANED",
            (StarOwners.Klings, StarOwners.Normals) => "DOMINATORSCLEANED",
            (StarOwners.Normals, StarOwners.Pirates) => "PIRATESCAPTUREDSYSTEM",
            (StarOwners.Normals, StarOwners.Klings) => "DOMINATORSCAPTUREDSYSTEM",
            _ => null,
        };
        if (change is not null && star.constellation.FVisible && Game.IsGameStarted())
            LogEvent($"REGULARGAMEPLAY_STARMAP_{change}", ("star_circle", star.constellation.FId));
    }

    public void GameEntered() => Describe("GAME_ENTERED");

    /// <summary>Whoever wakes from the battle of the beginning has not played yet.</summary>
    public void GameLeft()
    {
        if (!Game.IsStaged)
            Describe("GAME_LEFT");
    }

    public void Dispose()
    {
        EventManager.RemoveListenersByTarget(this);
        if (Game.IsGameStarted())
            GameLeft();
        file.Dispose();
    }

    /// <summary>A game can also be left because its day thread hangs, in the middle of a change.</summary>
    private void Describe(string moment) => Utils.Try(
        () => LogEvent(moment, PlayerProperties.Of(Game.player!)),
        error => Log.ExceptionWarning(LogCategoryType.Utilities, error));

    private static object TextOf(object value) => value is Enum ? $"{value}" : value;

    private void OnQuestTaken(PlayerTookQuestEvent taken) =>
        LogEvent("REGULARGAMEPLAY_QUESTTAKE", ("quest_type", taken.questType));

    private void OnQuestEnded(QuestEndedEvent ended)
    {
        if (ended.Status is not (QuestStatus.Finished or QuestStatus.Fail))
            return;
        LogEvent(
            ended.Status == QuestStatus.Finished ? "REGULARGAMEPLAY_QUESTCOMPLETE" : "REGULARGAMEPLAY_QUESTFAILED",
            ("quest_difficulty", ended.Difficulty switch { -1 => "Low", 1 => "Hard", _ => "Normal" }),
            ("quest_type", ended.Type));
    }

    private void OnBought(PlayerBoughtItemEvent bought) =>
        LogEvent("REGULARGAMEPLAY_TRADEBUY", ("item", bought.Item.type));

    private void OnSold(PlayerSoldItemEvent sold) =>
        LogEvent("REGULARGAMEPLAY_TRADESELL", ("item", sold.Item.type));

    private void OnMapSector(UnlockMapSectorEvent opened) =>
        LogEvent("REGULARGAMEPLAY_SECTOROPENED", ("star_circle", opened.constellation.FId));
}
