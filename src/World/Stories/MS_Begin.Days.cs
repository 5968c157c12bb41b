namespace Vexils.World.Stories;

// What the lessons' ships do from day to day, and how the story notices what the player has done.
public sealed partial class MS_Begin
{
    private const int DaysAfterDrone = 69;
    private const int MostDays = 830;

    // Places in the list of states.
    private const int Patrolling = 2;
    private const int Waiting = 6;
    private const int Following = 8;
    private const int GoingHome = 9;

    private static bool InSpace => ShipInNormalSpace(Player);

    public override void Init()
    {
        if (GroupToShip(grSB) is { } scientists)
        {
            vSBId = scientists.id;
            ShipOut(scientists);
        }

        tStart = CurTurn();
    }

    public override void NextTurn()
    {
        NoTargetToShip(GroupToShip(grPartner), true);
        if (dKillQuestBegin && !ShipInStar(Player, Star2))
            LetGo(grPartner, grDron);
        if (HasEnded())
            End();
        TipOff();
        WatchFakeAsteroid();
        WatchMedicine();
        buyConstellation |= activateTechStation && Galaxy.GetActivatedTechLevelStationsCount() > 0;
    }

    /// <summary>The drone flies round the star from place to place, and shoots at the player on the way.</summary>
    private void AddStates()
    {
        State("stNone", ActorState.BrainFirst);
        State("Landing", ActorState.Land, nameof(Planet2), turn: () => ChangeIf(dKillQuestBegin, Waiting));
        AddPatrol("StateP1", nameof(P1), next: 10);
        AddPatrol("StateP6", nameof(P6), next: 4);
        AddPatrol("StateP7", nameof(P7), next: 5);
        AddPatrol("StateP8", nameof(P8), next: Patrolling);
        State("StateWait", ActorState.GoToPlace, nameof(PWait), "dDron", HailAsDrone);
        State("PartnerLanding", ActorState.Land, nameof(Planet2), turn: WaitAsPartner);
        State("StateFollow", ActorState.FollowGroup, nameof(grPlayer), "dPartner", HailAsPartner);
        State("StateJump", ActorState.JumpToStar, nameof(playerStar), turn: ArriveHome);
        AddPatrol("StateP2", nameof(P2), next: 11);
        AddPatrol("StateP3", nameof(P3), next: 12);
        AddPatrol("StateP4", nameof(P4), next: 13);
        AddPatrol("StateP5", nameof(P5), next: 3);
        State("AsteroidWait");
    }

    private void AddPatrol(string state, string place, int next) =>
        State(state, ActorState.GoToPlace, place, "dDron", () => ChangeIf(endState, next), nameof(grPlayer));

    private void HailAsDrone()
    {
        if (!dKillQuestTalkOk && InSpace && GroupToShip(grDron) is { } drone && ShipInNormalSpace(drone))
            Dialog(DroneTalk, grDron);
        ChangeIf(dKillQuestTalkOk, Patrolling);
    }

    private void WaitAsPartner()
    {
        if (Planet2 is null || currentShip is not { } partner)
            return;

        if (!ShipInStar(partner, Planet2.star))
        {
            OrderJump(partner, Planet2.star, true);
        }
        else if (dKillQuestBegin)
        {
            NoTargetToShip(partner, true);
            ChangeState(Following);
        }
    }

    private void HailAsPartner()
    {
        if (!dKillQuestPartnerOk && !IsDroneAround)
            Dialog(PartnerTalk, grPartner);
        ChangeIf(dKillQuestPartnerOk, GoingHome);
    }

    private void ArriveHome()
    {
        if (endState)
            ShipOut();
    }

    private bool HasEnded() => (dKillQuestBegin && CurTurn() - dKillQuestTurn > DaysAfterDrone)
        || CurTurn() - tStart > MostDays || Globals.MS_Begin_GoSB != 0;

    private void End()
    {
        LetGo(grRC, grMC, grPlayer, grPartner);
        ShipDestroy(GroupToShip(grDron));
        ShipDestroy(GroupToShip(FakeAsteroid));
    }

    private void LetGo(params int[] groups)
    {
        foreach (int group in groups)
        {
            if (GroupToShip(group) is { } ship)
                ShipOut(ship);
        }
    }

    private void TipOff()
    {
        if (dFlyQuestBegin && GetShipPlanet(Player) == playerPlanet)
            Tips(5);
        if (dJumpQuestBegin && GetShipPlanet(Player) is not null && !ShipInStar(Player, playerStar))
            Tips(13);
        if (!InSpace)
            return;

        if (dFlyQuestBegin)
            GiveTips(3, 4);
        if (dAsteroidQuestBegin || dFakeAsteroidQuestBegin)
            GiveTips(8, 9);
        if (dJumpQuestBegin)
            Tips(12);
        if (dAsteroidQuestBegin && !dFakeAsteroidQuestBegin && ShipInStar(Player, playerStar) && !ItemExist(ItemEA!))
            GiveTips(10, 11);
    }

    /// <summary>Only an early game sent the player after a drone that looked like a rock.</summary>
    private void WatchFakeAsteroid()
    {
        var rock = GroupToShip(FakeAsteroid);
        if (dFakeAsteroidQuestBegin && ast_damaged == 1)
        {
            ast_damaged = 2;
            Ether(Text(75, Player.Name));
        }
        else if (dFakeAsteroidQuestBegin && ast_damaged == 0 && (rock is null || HullDamage(rock) != 0))
        {
            ast_damaged = 1;
        }

        if (rock is null || ast_damaged != 0)
            return;

        if (ShipInNormalSpace(rock))
        {
            OrderLanding(rock, (IHasSpaceport?)StarRuins(playerStar!, "SB") ?? PlanetNone!);
            return;
        }

        TransferShip(rock, PlanetNone);
        ShipDestroy(rock);
    }

    private void WatchMedicine()
    {
        if (dGoodsQuestBegin == 0)
            return;

        if (!dGoodsQuestSell)
            PlanetSetGoods(otherPlanet!, ItemType.Medicine, 0);
        if (dGoodsQuestSell && InSpace)
            dGoodsQuestEnd = true;
        if (!dGoodsQuestEnd)
            dGoodsQuestSell |= HasSoldMedicine();
    }

    private bool HasSoldMedicine() => Enumerable.Range(0, GalaxyEvents()).Any(deed =>
        GalaxyEventDate(deed) > dGoodsQuestBegin && GalaxyEventType(deed) == "PlayerSellsGoodsToPlanet"
        && GalaxyEventData(deed, 0) == (int)ItemType.Medicine && GalaxyEventData(deed, 3) == Id(otherPlanet));

    private static void GiveTips(params int[] tips) => Array.ForEach(tips, Tips);
}
