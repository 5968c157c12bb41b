/*
 * Gives the chapter's ships their states, each with a talk, groups to attack and a method for its
 * turn. AddStates registers them, and the turn methods then act on currentShip, reading
 * quest_state and moving the ship on with ChangeState. Guards and diplomat leave their idle states
 * when the stage is PlayerHunted or PartnerHunted, and Hunt brings them back once it has passed.
 * The partner and the purser also open talks from their turns.
 */
namespace Vexils.World.Stories;

// What its ships are up to from day to day, and when they call the player.
public sealed partial class PC_part5
{
    // Places in the list of states.
    private const int PartnerHelps = 1;
    private const int DiplomatFlies = 5;
    private const int GuardHuntsPartner = 6;
    private const int GuardHuntsPlayer = 7;
    private const int DiplomatHuntsPlayer = 8;
    private const int DiplomatHuntsPartner = 9;
    private const int PartnerTeasesDiplomat = 10;
    private const int PartnerHuntsPlayer = 11;
    private const int GuardFlies = 12;

    /// <summary>In map units: near enough to whisper.</summary>
    private const int WhisperingDistance = 500;

    /// <summary>
    /// The order of these calls gives each state its number, counted from 0, and the constants
    /// above must match: StateShu is 1, StateDNormal 5, StateWGuardAtaman 12. A state put in before
    /// the end would make ChangeState lead to the wrong one.
    /// </summary>
    private void AddStates()
    {
        State("StateNew");
        State("StateShu", talk: "DialogShu", turn: PartnerDay, attacks: [nameof(GroupAtaman), nameof(GroupHenchman)]);
        State("StateHenchman", ActorState.FollowGroup, nameof(GroupNew), "DialogHenchman", HelperDay,
            attacks: [nameof(GroupNew), nameof(GroupShu)]);
        State("StateAtaman", talk: "DialogAtaman", turn: OfferBargain, attacks: [nameof(GroupShu), nameof(GroupNew)]);
        State("StateWInit", talk: "DialogWarriors", turn: ComeOut);
        State("StateDNormal", ActorState.BrainFirst, talk: "DialogDiplomat", turn: FlyRoundPrison);
        Hunt("StateWAttackShu", "DialogWarriorsAttackShu", nameof(GroupShu), Stage.PartnerHunted, GuardFlies);
        Hunt("StateWAttackPl", "DialogWarriorsAttackPlayer", nameof(GroupNew), Stage.PlayerHunted, GuardFlies);
        Hunt("StateDAttackPl", "DialogDiplomatAttackPlayer", nameof(GroupNew), Stage.PlayerHunted, DiplomatFlies);
        Hunt("StateDAttackShu", "DialogDiplomatAttackShu", nameof(GroupShu), Stage.PartnerHunted, DiplomatFlies);
        State("StateShuKillDiplo", talk: "DialogShu", turn: PartnerDay,
            attacks: [nameof(GroupAtaman), nameof(GroupDiplomat)]);
        State("StateShuAttackPlayer", talk: "DialogShu", turn: PartnerDay, attacks: [nameof(GroupNew)]);
        State("StateWGuardAtaman", ActorState.BrainFirst, talk: "DialogWarriors", turn: FollowDiplomat);
    }

    /// <summary>
    /// The prey is both followed and attacked. Should the stage go straight from PlayerHunted to
    /// PartnerHunted, a guard first falls back to GuardFlies, whose turn then picks the other hunt.
    /// </summary>
    private void Hunt(string name, string talk, string prey, Stage stage, int otherwise) =>
        State(name, ActorState.FollowGroup, prey, talk, () => ChangeIf(quest_state != stage, otherwise), prey);

    /// <summary>
    /// All three of her states share this turn, so the stage alone decides whom she attacks.
    /// </summary>
    private void PartnerDay()
    {
        int state = quest_state switch
        {
            Stage.PartnerTeases => PartnerTeasesDiplomat,
            Stage.Accepted => PartnerHuntsPlayer,
            _ => PartnerHelps,
        };
        // A turn goes either to the change or to a call. When Accepted begins she first turns on
        // the player, and asks for a choice on a later turn.
        if (ScriptGetSS(currentShip)!.state != stateList[state])
            ChangeState(state);
        else
            CallPlayer(currentShip!);
    }

    /// <summary>The partner has a word to say at each turn of events.</summary>
    private void CallPlayer(Character partner)
    {
        if (!ShipInNormalSpace(partner) || !ShipInNormalSpace(Player) || !ShipInStar(partner, ShipStar(Player)))
            return;

        // Nothing here marks a call as made: the talk sets its flag when it opens, and until then
        // she calls again each turn. Meeting has no flag and repeats while both are near the
        // sanatorium. Persuaded and Flight share shu_comment1, so having heard her in one silences
        // her in the other.
        int? talk = quest_state switch
        {
            Stage.Meeting when IsAtSanatorium(partner) && IsAtSanatorium(Player) => DialogShu,
            Stage.Persuaded or Stage.Flight when shu_comment1 == 0 => DialogShuComments,
            Stage.ShotInFlight or Stage.InPrison when shu_comment2 == 0 => DialogShuComments,
            Stage.Plan when shu_comment3 == 0 && DistTargets(partner, Player) < WhisperingDistance => DialogShuComments,
            Stage.ShotInPrison or Stage.DeadInPrison or Stage.ShotAfterAll when shu_comment4 == 0 => DialogShuComments,
            Stage.Accepted when shu_choice == 0 => DialogShuChoice,
            _ => null,
        };
        if (talk is { } number)
            Dialog(number, partner);
    }

    /// <summary>
    /// False while no sanatorium is chosen. Exactly 500 units still count here, unlike in the Plan
    /// case above.
    /// </summary>
    private bool IsAtSanatorium(Character ship) => quest_planet is { } planet && ShipInStar(ship, planet.star)
        && DistTargetToPort(ship, planet) <= WhisperingDistance;

    /// <summary>They are paid for this star only.</summary>
    private void HelperDay()
    {
        if (!ShipInStar(currentShip!, ShipStar(Player)))
            ShipDestroy(currentShip);
    }

    private void OfferBargain()
    {
        // The talk sets ataman_choice to 1 as it opens, which ends the repeated offer.
        if (quest_state == Stage.Bargain && ataman_choice == 0 && ShipInNormalSpace(Player))
            Dialog(DialogAtamanChoice, currentShip);
    }

    private void ComeOut()
    {
        // A guard on the ground is told to take off each turn, and can join a hunt only after
        // reaching space and GuardFlies.
        if (ShipInNormalSpace(currentShip!))
            ChangeState(GuardFlies);
        else
            OrderTakeOff(currentShip);
    }

    private void FollowDiplomat()
    {
        // The hunt comes before the escort. With no diplomat left a guard gets no order here, but
        // still watches the stage.
        if (quest_state is Stage.PlayerHunted or Stage.PartnerHunted)
            ChangeState(quest_state == Stage.PlayerHunted ? GuardHuntsPlayer : GuardHuntsPartner);
        else if (Diplomat is { } diplomat)
            OrderFollowShip(currentShip, diplomat, FollowType.Near, absolute: true);
    }

    private void FlyRoundPrison()
    {
        const int Distance = 100;
        if (!ShipInNormalSpace(currentShip!))
        {
            OrderTakeOff(currentShip);
            return;
        }

        // A new random point each turn, up to 100 units off on either axis, keeps him near the
        // prison. It is ordered even on the turn that starts a hunt, since the state changes only
        // afterwards.
        OrderMove(currentShip, CoordX(quest_planet2) + Rnd(-Distance, Distance),
            CoordY(quest_planet2) + Rnd(-Distance, Distance), absolute: true);
        if (quest_state is Stage.PlayerHunted or Stage.PartnerHunted)
            ChangeState(quest_state == Stage.PlayerHunted ? DiplomatHuntsPlayer : DiplomatHuntsPartner);
    }
}
