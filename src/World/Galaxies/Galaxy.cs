namespace Vexils.World.Galaxies;

/// <summary>The root of the world: its stars, constellations and actors, and the state of the war.</summary>
public sealed partial class Galaxy : Singleton<Galaxy>, IRoflPriority, ISerializable
{
    public const int necessaryPointsForInvention = 100;

    /// <summary>In the order of <see cref="Invention"/>, each with the tech level that it needs.</summary>
    public static readonly tInventionInfo[] mInvention =
    [
        .. new[] { "Hull", "FuelTanks", "Engine", "Radar", "Scaner", "RepairRobot", "CargoHook", "Tech" }
            .Select(topic => new tInventionInfo($"{topic} level", 1, 1)),
        .. new byte[] { 1, 2, 3, 4, 4, 5, 5, 6, 6, 7, 7, 8 }
            .Select((tech, weapon) => new tInventionInfo($"Weapon{weapon + 1} level", 1, tech)),
    ];

    // Mode switches that other rules ask; all are off.
    public static readonly byte modDomik;
    public static readonly byte modAmmo;
    public static readonly byte modScaner;

    public List<Star> starList = [];
    public List<Constellation> constellationList = [];
    public List<Planet> planetList = [];

    /// <summary>Those of the new game that still stand. Stars know all of theirs.</summary>
    public List<SpaceBase> spaceBaseList = [];

    public List<BlackHole> blackHoleList = [];
    public List<TechLevelStation> techLevelStations = [];
    public List<Vector2> galaxyBound = [];
    public int constellationCount = GalaxyGenerator.MaxConstellationCount;

    /// <summary>The current day.</summary>
    public int turn;

    /// <summary>The seed of draws that must come out the same all game; <see cref="rndOut"/> advances.</summary>
    public int rnd;
    public int rndOut;

    /// <summary>
    /// Where the ships of the player's star will end their day. Those who plan after the player avoid them too.
    /// </summary>
    public readonly List<Vector2> claimedPathEnds = [];

    /// <summary>How each side has fared in the latest captures.</summary>
    public StarOwnersIntSet warDeltaWin = new();
    public int[] flagmansToBuild = new int[5];

    // The story of the bosses and the clan. A field that holds a day is 0 until that day comes.
    public Star? zodireAttackStar;
    public int zodireAttackState;
    public int zodireLeave;
    public int zodireNewResearch;
    public int ruvaruWeaponLockTurn;
    public int ruvaruGrowLockTurn;
    public int ruvaruLandingLockTurn;
    public int ruvaruToStar;
    public long ravuvuLanding;
    public int ravuvuSelfDestruction;
    public int ruvaruTurnWin;
    public int zodireTurnWin;
    public int ravuvuTurnWin;
    public int pirateTurnWin;

    /// <summary>How the clan's own story has ended; 0 while it goes on.</summary>
    public int pirateWinType;
    public int coalitionDefeatedTurn;
    public bool graphDominator;

    // Carried in the save; no rule reads them.
    public float customRuleAsteroidMod;
    public int planetNewsId;
    public bool showPanelSpaceUp;
    public float openCommunicator;
    public byte gluk;
    public bool prepareToDump;
    public string? dumpName;
    public int nextSpecilShipTurn;
    public bool okToFreePlayer;
    public bool galaxyDestroyInProgress;
    public int createdOnSystemCrc;

    public Galaxy()
    {
        MyRnd.InitRnd(CustomRuleRnd);
        rnd = rndOut = MyRnd.Rnd(100_000, int.MaxValue);
    }

    public byte techLevel { get; set; } = 1;

    public static void Clear() => ResetInstance();

    /// <summary>Prepares a fresh galaxy for a new game, once its difficulty is set.</summary>
    public void Init()
    {
        pirateCnt = piratesClanCnt = transportCnt = turn = 0;
        showPanelSpaceUp = true;
        openCommunicator = 0;
        zodireNewResearch = -1;
        ResetResearch();
        warDeltaWin.Clear();
        Array.Clear(flagmansToBuild);
        GoodsInflation();
        prepareToDump = false;
        dumpName = "";
        GameTimeController.Subscribe(this);
    }

    public void OnPlayerTurnStart(int turn)
    {
        this.turn = turn;
        ServiceLocator.Get<IQuestService>().EndDayOfWatches();
    }

    public void OnPlayerTurnEnd()
    {
    }

    public void SwitchToNormal() => graphDominator = false;
}
