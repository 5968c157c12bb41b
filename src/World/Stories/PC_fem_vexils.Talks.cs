/*
 * Chooses the page with which each talk begins and prepares what that page tells. AddTalks ties
 * talk names either to a fixed page or to a method that weighs trust, rank, quest status and
 * place, then calls DChange with a page number. Fields such as truce, reward, goal and guarded
 * carry the details to the pages, so they are filled before DChange. Many page numbers are sums of
 * a base and Level, so pages of one block must stay together and in order.
 */
namespace Vexils.World.Stories;

// With which page each talk begins, and what the squad has to offer.
public sealed partial class PC_fem_vexils
{
    // Numbers of the talks with which ships call the player.
    private const int PartnershipBreaks = 5;
    private const int DiplomatSuspects = 7;
    private const int DiplomatIsAngry = 8;
    private const int SupplyWarns = 14;
    private const int CentreWarns = 16;

    /// <summary>
    /// OpponentOf takes only foes nearer than this. It adds the ship's own target to the end of the
    /// list and picks from the end, so that target wins over the other enemies.
    /// </summary>
    private const int FightingDistance = 500;

    /// <summary>The sum on the table between a vexil and the player.</summary>
    private int truce;

    // What a page tells of: the reward just given, where a diplomat is going, who needs supplies and who protection.
    private string reward = "";
    private Star? goal;
    private Planet? besieged;
    private Character? guarded;

    /// <summary>
    /// Falls back from the talking ship to the ship whose turn it is, and then to the player, so
    /// the pages have somebody to ask about.
    /// </summary>
    private Character Speaker => GetTalkShip() ?? currentShip ?? Player;

    /// <summary>How close one of them is to the player, from 0 to 4.</summary>
    private int Level => Math.Min(Math.Max(0, max_relation), Trust(Speaker)) switch
    {
        > 79 => 4,
        > 59 => 3,
        > 29 => 2,
        > 9 => 1,
        _ => 0,
    };

    private static int Rank => (int)GetShipPirateRank(Player);

    /// <summary>Whoever rises in the clan must have helped its enemies as well.</summary>
    private static bool IsWelcome => Rank <= HighestWelcomeRank && Rank - Globals.agent_counter <= 2;

    /// <summary>
    /// Place counts as well as standing. Rank 4 with an agent_counter of 2 passes, since the gap is
    /// 2; with 1 it fails, and rank 6 fails whatever the counter says.
    /// </summary>
    private static bool IsWelcomeHere => StarOwner(ShipStar(Player)) == StarOwners.Normals && IsWelcome;

    private static int Trust(Character ship) => RelationToVexil(ship, Player);

    /// <summary>
    /// The payer gives no more than it has, and the other side gets just that sum: a price of 500
    /// with 300 at hand moves 300. The truce is made either way.
    /// </summary>
    private static void PayTruce(Character payer, Character other, int price)
    {
        int paid = Math.Min(price, ShipMoney(payer));
        AddMoney(payer, -paid);
        AddMoney(other, paid);
        TruceBetweenShips(payer, other);
    }

    private void AddTalks()
    {
        Talk("DialogHate", ReplyColdly);
        Talk("DialogMission", () =>
        {
            if (max_relation < Friendly)
                ReplyColdly();
            else
                Greet();
        });
        Talk("DialogPB", () =>
        {
            reward = Text(305);
            for (int bomb = 0; bomb < 2; bomb++)
                AddItemToShip(Player, CreateArt(ItemType.ArtefactBomb, OwnerType.None)!);
            // DialogBegin offers this talk only while the value is 1, so the bombs are given once.
            pirate_side_chosen = 2;
            DChange(31);
        });
        Talk("DialogPlanet1", () =>
        {
            var drone = (ArtefactZavudidozozi)CreateArt(ItemType.ArtefactZavudidozozi, OwnerType.None)!;
            drone.InitEx(OwnerType.None, Player);
            Give(drone);
            // Ends the offer of this talk in TalkOfGovernment and, unless refused before, opens
            // the second mission through HasSecondMission.
            gov_reward1 = 1;
            DChange(33);
        });
        Talk("DialogSecondTry", 39);
        Talk("DialogPartnershipBreak", 64);
        Talk("DialogNextMission", ChooseMission);
        Talk("DialogDiploSuspects", 73);
        Talk("DialogDiploAngry", 75);
        Talk("DialogPlanetRepeat", RepeatEscort);
        Talk("DialogPlanetSuccess", () =>
        {
            Give(CreateEquipment(ItemType.Blaster, 20, 8, OwnerType.People)!);
            // This status is what HasThirdMission and ChooseMission look for before they offer the
            // next job.
            quest_status = Mission.Trusted;
            Ether(Text(242));
            DChange(78);
        });
        Talk("DialogPlanetFail", () =>
        {
            quest_status = Mission.Failed;
            Ether(Text(243));
            DChange(79);
        });
        Talk("DialogSuccess2", () =>
        {
            quest_status = Mission.Trusted;
            DChange(80);
        });
        Talk("DialogReport", OpenReport);
        Talk("DialogWarningSupply", 114);
        Talk("DialogSupply", 116);
        Talk("DialogCenterWarning", 117);
        // Turns pick one of the pages 121 to 124; turn 10 gives 123.
        Talk("DialogShu", () => DChange(121 + CurTurn() % 4));
        Talk("DialogStoryComplete", GiveMender);
    }

    /// <summary>
    /// Call it before DChange, so that the page can name the gift.
    /// </summary>
    private void Give(Item gift)
    {
        reward = DeleteTags(Name(gift));
        AddItemToShip(Player, gift);
    }

    private void ReplyColdly()
    {
        bool isKind = Trust(Speaker) >= Friendly;
        // Differs between ships and from turn to turn, so that answers vary without a stored
        // choice.
        long mood = Speaker.id + CurTurn();
        // A speaker with enough trust gives 139 or 140 and others 0 or 138, the first of each pair
        // if player_hate is set.
        int answer = isKind ? player_hate != 0 ? 139 : 140 : player_hate != 0 ? 0 : 138;
        if (!TalkByAI())
        {
            DChange(answer);
            return;
        }

        // Reached only when the ship opened the talk; the sum must stand before a page about peace
        // or money appears.
        truce = GalaxyMoney(1);
        // With a mood of 7, a talk of peace opens 133, and one of money or goods opens 136, since
        // 7 % 3 is 1.
        DChange(GetTalkType() switch
        {
            TalkType.Peace => mood % 2 == 0 ? 134 : 133,
            TalkType.Money or TalkType.Goods => 137 - (int)(mood % 3),
            TalkType.Attack => isKind && ShipOrderObj(Speaker) is not null ? 141 : 132,
            _ => answer,
        });
    }

    private void Greet()
    {
        // A ship in a state against the player answers with page 63 before kinder pages are tried.
        // Otherwise each Level has two pages that swap every 20 turns. Level follows the lower of
        // max_relation and the speaker's trust: 65 and 85 give level 3, hence page 7 or 8.
        string? state = ScriptGetSS(Speaker)?.state?.name;
        if (state is "GuardVsPlayer" or "DeliveryVsPlayer")
            DChange(63);
        else if (second_try == 1 && ShipIsPartner(Speaker) is null && IsWelcomeHere && Trust(Speaker) >= 30)
            DChange(39);
        else
            DChange(2 * Level + ((Speaker.id + CurTurn()) / 20 % 2 == 0 ? 2 : 1));
    }

    /// <summary>A job needs a record, trust, and as many good deeds for the Five Flags as for the clan.</summary>
    private void AskForWork()
    {
        if (!IsWelcome)
        {
            Refuse();
            return;
        }

        // Counts how many of three conditions hold: military rank, full closeness, and good deeds
        // that weigh up the rank in the clan.
        int met = (ShipRank(Player) >= (RankType)2 ? 1 : 0) + (Level == 4 ? 1 : 0)
            + (2 * Globals.agent_counter >= Rank ? 1 : 0);
        // Short of all three, the page tells what is lacking by count and Level: one condition met
        // at Level 2 gives 11 + 5 + 2 = 18. Place and nearby foes are looked at only after that,
        // and beacon planets are searched for last.
        if (met < 3)
            DChange(11 + 5 * met + Level);
        else if (StarOwner(ShipStar(Player)) != StarOwners.Normals)
            DChange(StarOwner(ShipStar(Player)) == StarOwners.Klings ? 38 : 51);
        else if (OpponentOf(Speaker) is { } opponent)
            DChange(ShipGetBad(opponent) == Speaker ? 65 : 66);
        else
            DChange(FindBeaconPlanets() ? 26 : Speaker.id % 2 == 0 ? 32 : 52);
    }

    /// <summary>
    /// Rank 4 with an agent_counter of 1 gives 53 plus Level. Rank 6 with 3 is balanced but too
    /// high, and gives 58 plus Level.
    /// </summary>
    private void Refuse() => DChange((Rank > 2 * Globals.agent_counter ? 53 : 58) + Level);

    private void ChooseMission()
    {
        // The checks run from the player's standing to the place, then to foes nearby, and only
        // then to the job itself. FindBesieged stands last because it also sets besieged and
        // supply_system, which the offer relies on.
        if (Level < 2)
            DChange(83);
        else if (!IsWelcome)
            Refuse();
        else if (StarOwner(ShipStar(Player)) != StarOwners.Normals)
            DChange(StarOwner(ShipStar(Player)) == StarOwners.Klings ? 81 : 82);
        else if (OpponentOf(Speaker) is { } opponent)
            DChange(ShipGetBad(opponent) == Speaker ? 84 : 85);
        else if (quest_status == Mission.Trusted)
            DChange(Globals.shu_extra_mission == 0 ? 105 : FindBesieged() ? 106 : 131);
        else
            OfferEscort();
    }

    private void OfferEscort()
    {
        Star[] near = [.. Neighbours(ShipStar(Player)).Take(19).Where(star => StarOwner(star) == StarOwners.Normals)];
        // Neighbours come nearest first, so the last one left is the farthest of them. With none
        // left goal is null, and the length check below keeps the offer page 68 away.
        goal = near.LastOrDefault();
        DChange(ShipRank(Player) <= (RankType)2 ? 86
            : PlayerQuestInProgress() != 0 ? 67
            : ControlledSystems(StarOwners.Normals) < 15 ? 88
            : near.Length < 10 ? 87 : 68);
    }

    /// <summary>Who is near and at odds with a ship.</summary>
    private Character? OpponentOf(Character ship) => In(GroupEnemies).Append(ShipGetBad(ship)).LastOrDefault(other =>
        IsEnemy(ship, other) && ShipInStar(other!, ShipStar(ship)) && ShipInNormalSpace(other!)
        && DistTargets(ship, other!) < FightingDistance);

    private void AskForTruce()
    {
        bool isGuarding = ScriptGetSS(Speaker)?.state?.name is "GuardShip" or "GuardVsPlayer";
        // Only a ship on guard with a valid slot has a transport to speak for; otherwise guarded
        // is null and the first test below is skipped.
        guarded = isGuarding && SlotOf(Speaker) is >= 0 and var slot ? TransportOf(slot) : null;
        // A fiftieth of the player's wealth, at least 1, but no more than the money at hand: a
        // wealth of 10000 asks 200, and with 150 in cash 150.
        truce = Math.Min(Math.Max(1, ShipWealth(Player) / 50), ShipMoney(Player));
        DChange(guarded is not null && Trust(guarded) < Friendly ? 48 : ShipInFear(Speaker) ? 45 : 40);
    }

    /// <summary>
    /// Sets a new sum, again capped by the player's money, and returns to page 40 with it.
    /// </summary>
    private void Haggle(int price)
    {
        truce = Math.Min(price, ShipMoney(Player));
        DChange(40);
    }
}
