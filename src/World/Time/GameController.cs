namespace Vexils.World.Time;

/// <summary>
/// The running game: its player, and the way from nothing or from a save to a galaxy that is being played.
/// </summary>
public sealed partial class GameController : Singleton<GameController>, ISerializable
{
    public Player? player;
    public Planet? playerPlanet;

    /// <summary>What the galaxy was made from, and what its free draws follow from ever after.</summary>
    public int seed;

    public RaceType playerBaseRace;
    public CharacterType playerBaseType;
    public Rgba playerShipColor;
    public string playerName = "";
    public string avatarName = "";
    public SkillType[] playerBaseSkills = [];
    public ItemType[] playerBonusItems = [];
    public bool isDefaultName;
    public bool isDefaultPortrait;
    public bool isDefaultShipColor;
    public bool useDebugConfig;
    public bool introActive = true;

    private bool simulation;
    private bool startedNewGame;
    private volatile bool inGame;

    /// <summary>A new or loaded game is ready to be played.</summary>
    public static event Action? OnGameready;

    public bool IsAbandoned { get; private set; }

    private static IPlayerControllerService Orders => ServiceLocator.Get<IPlayerControllerService>();

    private static AccountInfo Account => ServiceLocator.Get<IAccountService>().GetAccountInfo();

    public bool IsGameStarted() => inGame;

    public bool IsNewGameStarted() => startedNewGame;

    public bool IsSimulation() => simulation;

    /// <summary>Throws the running game away and leaves an empty galaxy with fresh services.</summary>
    public static void ResetGame()
    {
        Instance.DeinitThread();
        Instance.inGame = false;
        GameTimeController.Instance.Clear();
        SuperClass.ResetId();
        Relation.Clear();
        Galaxy.ResetInstance();
        ResetInstance();
        WorldStart.SetupGameServices();
    }

    /// <summary>The running game stays on the screen until it is reset, but is neither played nor saved.</summary>
    public void Abandon() => IsAbandoned = inGame;

    /// <summary>Deletes the saved game; false when that fails.</summary>
    public bool ResetGameProgress()
    {
        WaitForWriting();
        if (!ServiceLocator.Get<IBinarySaveService>().RemoveSavedGame())
            return false;
        Abandon();

        Log.Important(LogCategoryType.Auxilary, "GAME PROGRESS DISCARDED!");
        Front.Telemetry.LogEvent("PROGRESSDISCARD");
        return true;
    }

    /// <summary>The actors' plans for the coming day are in the save, so there is nothing to play first.</summary>
    public void StartLoadedGame(SavedGameMeta meta)
    {
        player = (Player)Galaxy.Instance.allActors[0];
        playerPlanet = player.ship.homePlanet;
        screenshot = meta.Screenshot;
        Account.CountSession();
        GameTimeController.Subscribe(Galaxy.Instance);
        Orders.Init(player);
        ServiceLocator.Get<IBinarySaveService>().LoadPostProcessEngineMain();
        DaySeeds.Enter(DaySeeds.Orders);
        Enter(player, null);
    }

    public void Serialize(SaveArchive archive)
    {
        archive.Ref(ref player);
        archive.Ref(ref playerPlanet);

        // Only a finished galaxy is ever saved: the marks of its making are all set, and no day is being simulated.
        for (int stage = 0; stage < 7; stage++)
            archive.Value(true);
        archive.Value(0);
        archive.Value(true);
        archive.Value(ref useDebugConfig);
        archive.Value(ref introActive);
        archive.Value(false);

        archive.Value(ref playerBaseRace);
        archive.Value(ref playerBaseType);
        archive.Value(ref playerShipColor);
        archive.Text(ref playerName);
        archive.Text(ref avatarName);
        archive.Values(ref playerBaseSkills);
        archive.Values(ref playerBonusItems);
        if (archive.Version >= 22)
        {
            archive.Value(ref isDefaultName);
            archive.Value(ref isDefaultPortrait);
            archive.Value(ref isDefaultShipColor);
        }

        if (archive.Version >= SerializationSettings.Version_ExactResume)
            archive.Value(ref seed);
    }

    private void Enter(Player captain, Action? arrived)
    {
        inGame = true;
        OnGameready?.Invoke();
        Orders.SwitchContextTo(captain.propPort, _ => arrived?.Invoke());
    }
}
