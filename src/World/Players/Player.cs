namespace Vexils.World.Players;

/// <summary>The actor of the human player: it decides by the player's order and marks instead of a brain.</summary>
public sealed partial class Player : Character
{
    // The bank and the insurer.
    public int debt;
    public int debtDate;
    public int debtCount;
    public int deposit;
    public float depositPercent;
    public int depositDay;
    public int depositDate;
    public int depositSum;
    public int medicalInsurance;
    public InvestmentIntSet InvestmentDay = new();
    public int platinum;
    public long TimeToStartNewVideo;

    /// <summary>The day on which the next free cubit comes.</summary>
    public int nextCubitDay;

    // Dealings with pirates.
    public bool pirateClanReal;
    public int PirateLicense;
    public int PiratePoints;
    public int PirateNewPoints;
    public bool isInInteraction;

    /// <summary>How many robbers are after the player.</summary>
    public int activeInteractions;

    // Requests of other actors.
    public ActorsAgreementList ignoreActors = new();
    public List<AIRequest> notAnswered = [];

    /// <summary>When somebody last wanted something of the player; 0 if nobody ever has.</summary>
    public int lastCallDay;

    // Orders.
    public SerializableStack<Star> starRoute = new();
    public List<AttackMark> attackMarks = [];
    public List<PickUpMark> pickUpMarks = [];
    public bool autoStartNextDay;
    public bool autoAttackStarted;
    public bool premiumOverdriveActive;
    public bool takeOff;

    public int[] ExpPoints = new int[Enum.GetValues<ExpType>().Length];
    public int[] ProgrammsInWB = new int[Enum.GetValues<ProgramType>().Length];
    public int jammerProgramgetCount;
    public List<Explorer> explorerList = [];
    public Percent immunity;

    // What the player has not looked at yet.
    public bool[] fitTabUpdated = new bool[7];
    public bool[] skillViewed = new bool[Enum.GetValues<SkillType>().Length];

    public bool jumpRndStarCheat;
    public int jumpRndStarCount = 1;

    public Player()
        : base(Ids.idSubMaskPlayer)
    {
    }

    /// <summary>Raised with the damage, the hit points left and whether the hit was the last.</summary>
    public event Action<int, int, bool>? OnDamageHandled;

    public override MovieObjectType movieType => MovieObjectType.Player;
}
