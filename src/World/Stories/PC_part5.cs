namespace Vexils.World.Stories;

/// <summary>
/// From half a share to a full one. The clan's purser has begun to pay for cargo, and must be stopped before it
/// spreads. He can be shot down on his way from the sanatorium to prison, or got at there while the guards are busy
/// with the player. A partner helps who has a shop of her own to protect.
/// </summary>
public sealed partial class PC_part5 : CareerChapter
{
    // The numbers of her talks and of the purser's offer.
    private const int DialogShu = 6;
    private const int DialogShuComments = 9;
    private const int DialogAtamanChoice = 12;
    private const int DialogShuChoice = 13;

    // The order in which the groups are declared.
    private int GroupShu, GroupAtaman, GroupHenchman, GroupWarriors, GroupDiplomat;

    private Stage quest_state;

    /// <summary>With the sanatorium from which the purser is startled.</summary>
    private Planet? quest_planet;

    /// <summary>With the prison into which he flees.</summary>
    private Planet? quest_planet2;

    /// <summary>1 once the government has asked to spare him.</summary>
    private int message_from_gov;

    public PC_part5()
        : base(nameof(PC_part5), rank: 5, price: 256_000)
    {
        AddStates();
        AddTalks();
        AddPages();
        AddAnswers();
    }

    /// <summary>How far it has got with the purser. Saves know the numbers.</summary>
    private enum Stage
    {
        /// <summary>The partner waits for the player near the sanatorium.</summary>
        Meeting,

        // Whoever startles him lands there: the player would have to fight robots, and could talk to him then.
        PlayerStartles,
        PartnerStartles,
        RobotsBeaten,
        RobotsFight,
        Persuaded,
        ThrownOut,

        /// <summary>He makes for the prison.</summary>
        Flight,
        ShotInFlight,
        InPrison,

        /// <summary>The partner waits near the prison for somebody to distract its guards.</summary>
        Plan,
        PlayerTeases,
        PartnerTeases,

        /// <summary>The guards are after the player, and the partner goes in.</summary>
        PlayerHunted,
        PartnerHunted,
        ShotInPrison,

        // The player goes in instead, and brings him out again.
        Visit,
        DeadInPrison,
        Escape,
        Bargain,
        Refused,
        Accepted,
        ShotAfterAll,
        Spared,
    }

    protected override string Summons => Text(402);

    protected override string? JobTalk =>
        FindQuestPlanet(quest_planet) is { } sanatorium && FindPrison(sanatorium) is not null ? "DialogPB3" : null;

    protected override bool IsJobDone => quest_state is Stage.Persuaded or Stage.ShotInFlight
        or Stage.ShotInPrison or Stage.DeadInPrison or Stage.ShotAfterAll or Stage.Spared;

    protected override bool CanBeReminded => quest_state != Stage.InPrison;

    protected override string ReminderTalk => quest_state > Stage.InPrison ? "DialogPB6" : base.ReminderTalk;

    protected override string PurchaseTalk => "DialogPB7";

    /// <summary>A purser who was let go has a government that wants to know about the partner.</summary>
    protected override bool IsOver =>
        base.IsOver && (ataman_spared == 0 || (report_made != 0 && mm_to_chose == 0));

    private string Briefing => Text(435, Player.Name, ataman_name, Player.Name, ataman_name, Name(quest_planet?.star),
        Name(quest_planet), Globals.shu_name);

    public override void Init() => (rewards, gov_rewards3) = (Modules(0, 30), newarray(0));

    protected override void OfferAtBase()
    {
        if (quest_state == Stage.InPrison)
            Offer("DialogPB6", "FormRuins_PB_Career_Purser");
        base.OfferAtBase();
    }

    protected override void NextDay()
    {
        if (quest_taken == 0)
            return;

        if (message_from_gov == 0 && ShipInNormalSpace(Player))
        {
            message_from_gov = 1;
            Ether(Text(403));
        }

        if (ataman_spared != 0 && gov_reward == 0 && GetShipPlanet(Player) is { owner: not OwnerType.None })
            GotoGov(1);
        SteerPurser();
        HearOfConquest();
        PlayScene();
        PlaySleepingScene();
        if (quest_state is >= Stage.Plan and <= Stage.PartnerHunted)
            SendGuards();
    }

    /// <summary>The purser stays where he was said to be, unless others have come there before the player.</summary>
    /// <returns>Whether he is somewhere else now.</returns>
    private bool ChoosePlaces()
    {
        bool hasMoved = HasMoved(ref quest_planet);
        if (hasMoved || IsLost(quest_planet2))
            quest_planet2 = FindPrison(quest_planet!) ?? quest_planet2;
        return hasMoved;
    }

    /// <summary>The nearest inhabited planet of another quiet star, to which the player can follow.</summary>
    private static Planet? FindPrison(Planet sanatorium)
    {
        var stars = newarray(0);
        BuildListOfQuestPossibleLocations(stars, sanatorium.star, 1, Player.ship.JumpReach);
        return stars.SelectMany(star => ((Star)star!).planetList)
            .FirstOrDefault(planet => planet.owner <= OwnerType.Vize);
    }
}
