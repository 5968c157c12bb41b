/*
 * Sets up the table of states that drives the ships of this story. The constructor calls AddStates
 * once, and each State call ties a name to a turn handler, a talk and the groups to attack.
 * Handlers move a ship on by passing one of the constants to ChangeState. Those constants are
 * places in the list counted from 0, so a State call added, removed or moved shifts the places
 * after it and the constants must follow.
 */
namespace Vexils.World.Stories;

// What each ship is up to. Their order is that of the numbers in saves.
public sealed partial class PC_fem_vexils
{
    // Places in the list of states.
    private const int TakingOff = 2;
    /// <summary>
    /// The fourth State call, which runs LiveFreely. The two after it share the name "StateFree"
    /// but hold places 4 and 5, so the name alone does not tell the three apart.
    /// </summary>
    private const int Free = 3;
    private const int Guarding = 6;
    private const int AwaitingReward = 7;
    private const int GuardingFromPlayer = 8;
    private const int Delivering = 9;
    private const int DeliveringPastPlayer = 10;
    private const int SupplyOnFirstHop = 13;
    private const int SupplyOnSecondHop = 14;
    private const int CentreWaits = 15;
    private const int CentreLeaves = 16;
    private const int ShuHunts = 17;
    private const int CentreWaitsArmed = 18;
    private const int CentreLeavesArmed = 19;
    private const int ShuIsFree = 20;

    private void AddStates()
    {
        string[] enemies = [nameof(GroupEnemies)], all = [.. enemies, nameof(GroupNew)];
        State("StateNew");
        State("StateCreate", ActorState.BrainFirst, turn: PackForFirstFlight);
        State("StateTakeoffWithItems", ActorState.FollowGroup, nameof(GroupNew), turn: BeginLife);
        State("StateFree", ActorState.BrainFirst, turn: LiveFreely, attacks: enemies);
        State("StateFree", ActorState.BrainFirst, turn: LeaveWithoutGuard);
        State("StateFree", ActorState.BrainFirst, turn: LeaveWithoutQuarrel);
        // Guarding comes as a pair that hand each other's place to Guard: place 6 passes 8 and
        // place 8 passes 6. Delivery does the same with 9 and 10. Greet and AskForTruce compare
        // some of these names as text, so a new name here must be changed there too.
        State("GuardShip", talk: "DialogMission", turn: () => Guard(GuardingFromPlayer, false), attacks: enemies);
        State("StateFreeGetReward", ActorState.BrainFirst, turn: AwaitReward, attacks: enemies);
        State("GuardVsPlayer", talk: "DialogMission", turn: () => Guard(Guarding, true), attacks: all);
        State("Delivery", talk: "DialogMission", turn: () => Deliver(DeliveringPastPlayer, false), attacks: enemies);
        State("DeliveryVsPlayer", talk: "DialogMission", turn: () => Deliver(Delivering, true), attacks: all);
        State("StateFree", ActorState.BrainFirst, turn: DiplomatDay);
        State("StateInit", turn: StartSupply);
        State("StateFirstJump", ActorState.BrainFirst, talk: "DialogSupply", turn: MakeFirstHop);
        State("StateSecondJump", ActorState.BrainFirst, talk: "DialogSupply", turn: MakeSecondHop);
        // The argument is the armed counterpart, place 18 here and 19 for leaving. The armed
        // states have none and pass null.
        State("StateWait", ActorState.BrainFirst, turn: () => KeepHoleOpen(CentreWaitsArmed));
        State("StateJump", turn: () => LeaveThroughHole(CentreLeavesArmed));
        State("StateRevenge", talk: "DialogShu", turn: HuntPlayer, attacks: [nameof(GroupNew)]);
        State("StateWaitAttack", turn: () => KeepHoleOpen(null), attacks: [nameof(GroupNew)]);
        State("StateJumpAttack", turn: () => LeaveThroughHole(null), attacks: [nameof(GroupNew)]);
        State("StateShuFree", ActorState.BrainFirst,
            turn: () => ChangeIf(ShipInNormalSpace(Player) || ShipIsTakeoff(Player), ShuHunts));
    }

    /// <summary>
    /// Until the ship is in open space this returns early and the state stays as it is.
    /// </summary>
    private void BeginLife()
    {
        if (!ShipInNormalSpace(currentShip!))
            return;

        StepAside(currentShip!);
        ChangeState(Free);
    }

    private static void StepAside(Character ship) =>
        OrderMove(ship, CoordX(ship) + Rnd(-50, 50), CoordY(ship) + Rnd(-50, 50), false);

    private static void Mend(Character ship)
    {
        ShipRefuel(ship);
        ShipRepairEq(ship);
    }
}
