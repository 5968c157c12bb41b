namespace Vexils.World.Shortcuts;

/// <summary>All shortcuts, by topic. Tests and benches take them by name.</summary>
public static partial class ShortcutTable
{
    private const int DaysInYear = 365;

    public static IReadOnlyList<(string Topic, Shortcut[] Rows)> Topics { get; } =
    [
        ("Time", Time), ("Places", Places), ("Captain", Captain), ("Rank and law", Standing), ("Health", Health),
        ("Ship", Ship), ("Things", Things), ("War", War), ("Quests and research", Work), ("Errands", Errands),
        ("Game", Program),
    ];

    public static IEnumerable<Shortcut> All => Topics.SelectMany(topic => topic.Rows);

    private static Player Player => GameController.Instance.player!;

    private static Galaxy Galaxy => Galaxy.Instance;

    private static Star Here => Player.CurrentStar;

    private static IItemService Items => ServiceLocator.Get<IItemService>();

    private static IPlayerControllerService Orders => ServiceLocator.Get<IPlayerControllerService>();

    private static AccountInfo Account => ServiceLocator.Get<IAccountService>().GetAccountInfo();

    /// <summary>Has it happen at once, its days included. Throws with the reason when it can't be.</summary>
    public static void Take(string name)
    {
        var shortcut = All.First(row => row.Name == name);
        if (shortcut.WhyNot() is { } reason)
            throw new InvalidOperationException($"{name}: {reason}");

        shortcut.Happen();
        for (int day = 0; day < shortcut.Days; day++)
            UnseenDay.Live();
    }

    /// <summary>Shows the place where the player is as it is now.</summary>
    public static void ShowPlaceAnew() => Orders.SwitchContextTo(Player.port);

    private static string? Always() => null;

    private static string? InGame() =>
        !GameController.Instance.IsGameStarted() ? "You have to start the game"
        : GameController.Instance.IsStaged ? "The battle of the beginning has to end first"
        : !Orders.CanSetDecision(verbose: false) ? "The day isn't over yet"
        : !Player.isAlive ? "You are dead"
        : null;

    private static string? InPort() => InGame() ?? (Player.IsLanded() ? null : "You have to be on a planet or station");

    private static string? OnPlanet() => InGame() ?? (Player.port is Planet ? null : "You have to be on a planet");

    private static string? InSpace() => InGame() ?? (Player.IsLanded() ? "You have to be in space" : null);

    private static void Pack(Item? item) => Player.AddToStorage(item);
}
