namespace Vexils.World.Stories;

// What each ship is up to. Their order is that of the numbers in saves.
public sealed partial class PC_fem_vexils
{
    // Places in the list of states.
    private const int TakingOff = 2;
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
        string[] enemies = [nameof(GroupEnemies)], player = [nameof(GroupNew)];
        State("StateNew", ActorState.Stay);
        State("StateCreate", ActorState.BrainFirst, PackForFirstFlight);
        stateList.Add(new ActorState(this)
        {
            name = "StateTakeoffWithItems", move = ActorState.FollowGroup, moveObjString = nameof(GroupNew),
            TurnFunction = () =>
            {
                if (!ShipInNormalSpace(currentShip!))
                    return;

                StepAside(currentShip!);
                ChangeState(Free);
            },
        });
        State("StateFree", ActorState.BrainFirst, LiveFreely, "", enemies);
        State("StateFree", ActorState.BrainFirst, LeaveWithoutGuard);
        State("StateFree", ActorState.BrainFirst, LeaveWithoutQuarrel);
        State("GuardShip", ActorState.Stay, () => Guard(GuardingFromPlayer, false), "DialogMission", enemies);
        State("StateFreeGetReward", ActorState.BrainFirst, AwaitReward, "", enemies);
        State("GuardVsPlayer", ActorState.Stay, () => Guard(Guarding, true), "DialogMission", [.. enemies, .. player]);
        State("Delivery", ActorState.Stay, () => Deliver(DeliveringPastPlayer, false), "DialogMission", enemies);
        State("DeliveryVsPlayer", ActorState.Stay, () => Deliver(Delivering, true), "DialogMission",
            [.. enemies, .. player]);
        State("StateFree", ActorState.BrainFirst, DiplomatDay);
        State("StateInit", ActorState.Stay, StartSupply);
        State("StateFirstJump", ActorState.BrainFirst, MakeFirstHop, "DialogSupply");
        State("StateSecondJump", ActorState.BrainFirst, MakeSecondHop, "DialogSupply");
        State("StateWait", ActorState.BrainFirst, () => KeepHoleOpen(CentreWaitsArmed));
        State("StateJump", ActorState.Stay, () => LeaveThroughHole(CentreLeavesArmed));
        State("StateRevenge", ActorState.Stay, HuntPlayer, "DialogShu", player);
        State("StateWaitAttack", ActorState.Stay, () => KeepHoleOpen(null), "", player);
        State("StateJumpAttack", ActorState.Stay, () => LeaveThroughHole(null), "", player);
        State("StateShuFree", ActorState.BrainFirst, () =>
        {
            if (ShipInNormalSpace(Player) || ShipIsTakeoff(Player))
                ChangeState(ShuHunts);
        });
    }

    private void State(string name, int move, Action? turn = null, string talk = "", string[]? attacks = null) =>
        stateList.Add(new ActorState(this)
        {
            name = name, move = move, msgIn = talk, msgOut = talk, attackStr = attacks ?? [],
            TurnFunction = turn ?? (static () => { }),
        });

    private static void StepAside(Character ship) =>
        OrderMove(ship, CoordX(ship) + Rnd(-50, 50), CoordY(ship) + Rnd(-50, 50), false);

    private static void Mend(Character ship)
    {
        ShipRefuel(ship);
        ShipRepairEq(ship);
    }
}
