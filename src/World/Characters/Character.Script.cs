namespace Vexils.World.Characters;

public partial class Character
{
    public void SetScriptActor(ScenarioActor s) => scriptShip = s;

    public void ClearScenarioShip() => scriptShip = null;

    /// <summary>Whether a story steers the ship instead of its own brain.</summary>
    public bool LogicDisabled() => scriptShip is not null && scriptShip.state?.move != ActorState.BrainFirst;

    /// <returns>True when the story has decided the day.</returns>
    public bool ScenarioTurn(bool runScenarioTurn, bool visibleInFilm)
    {
        if (scriptShip is null || !runScenarioTurn)
            return false;

        ScriptNextDay();
        if (brain?.GetGlobalTaskDecision() is not { } decision)
            return false;

        decisionState = decision.state;
        if (decisionState != DecisionState.OK)
            return false;

        TakeActions(decision, visibleInFilm);
        return !IsRurerBoss();
    }

    public void ScriptNextDay()
    {
        ScriptTestEndOrder();
        scriptShip?.script?.CallStateTurn(scriptShip);
        ScriptOrderToShipOrder();
    }

    public void ScriptChangeOrder()
    {
        scriptShip?.endOrder = false;
        ScriptOrderToShipOrder();
        ScriptTestEndOrder();
    }

    public void ScriptOrderToShipOrder()
    {
        if (scriptShip is not { state: { } state, script: { } script } role || IsRavuvu)
            return;

        switch (state.move, state.moveObject)
        {
            case (ActorState.Stay, _):
                SetOrderNone();
                break;
            case (ActorState.GoToPlace, int place):
                GoToPlace(script.placeList[place]);
                break;
            case (ActorState.FollowGroup or ActorState.JumpToStar, _) when IsLanded():
                SetTakeOff();
                break;
            case (ActorState.FollowGroup, _):
                FollowOrStop(role.GetFollowShip(CurrentStar));
                break;
            case (ActorState.JumpToStar, Star star):
                SetOrderJump(star);
                break;
            case (ActorState.Land, Planet planet):
                GoToPort(planet);
                break;
        }

        AimAsScripted(script, state);
    }

    public void ScriptTestEndOrder()
    {
        if (scriptShip is not { state: { } state, script: { } script } role)
            return;

        role.endOrder = (state.move, state.moveObject) switch
        {
            (ActorState.Stay, _) => true,
            (ActorState.GoToPlace, int place) => script.placeList[place].ActorInPlace(this),
            (ActorState.FollowGroup, _) => role.GetFollowShip(CurrentStar) is null,
            (ActorState.JumpToStar, var star) => CurrentStar == star,
            (ActorState.Land, var planet) => port is not null && port == planet,
            _ => role.endOrder,
        };
    }

    /// <summary>Whether a story may recruit this actor for the group.</summary>
    public virtual bool AlignedWithFilter(ScenarioGroup group) =>
        propGroup is null
        && group.owner?.Contains(owner) == true
        && GameUtils.CheckShipType(this, group.type ?? [], group.ruins ?? "", (group.klings ?? [])!)
        && !isPlayer
        && (IsRurerBoss() || Within(ship.Speed(), group.speedMin, group.speedMax))
        && IsEquippedFor(group)
        && (shipType != TShipType.Vexil || HasStandingFor(group))
        && IsNearEnoughFor(group)
        && (group is { strengthMin: 0, strengthMax: 0 }
            || Within(strengthInBestVexil, group.strengthMin, group.strengthMax));

    private static bool Within(float value, float min, float max) => value >= min && value <= max;

    private bool IsEquippedFor(ScenarioGroup group)
    {
        const int Armed = 1;
        const int Unarmed = 2;
        return group.weapon != (ship.WeaponCount > 0 ? Unarmed : Armed)
            && (group.cargohook < 1 || ship.CargoHook?.techLevel >= group.cargohook)
            && ship.FreeSpace() >= group.emptySpace;
    }

    private bool HasStandingFor(ScenarioGroup group) =>
        Within(GetStatus(StatusType.Trader), group.traderMin, group.traderMax)
        && Within(GetStatus(StatusType.Warrior), group.warriorMin, group.warriorMax)
        && Within(GetStatus(StatusType.Pirate), group.pirateMin, group.pirateMax);

    private bool IsNearEnoughFor(ScenarioGroup group)
    {
        const int Anywhere = 10000;
        if (group.distSearch >= Anywhere || group.planet is not { } planet || port == planet || port is SpaceBase)
            return true;

        var reach = group.distSearch;
        return Vector2.DistanceSquared(planet.Position, port?.Position ?? Position) <= reach * reach;
    }

    private void GoToPlace(ScenarioPlace place)
    {
        if (place is { type: ScenarioPlace.AtPort, obj: IHasSpaceport destination })
        {
            GoToPort(destination);
        }
        else if (place.type == ScenarioPlace.AtItem && !FloatsHere((place.obj as ScenarioItem)?.item))
        {
            SetOrderNone();
        }
        else if (IsLanded())
        {
            SetTakeOff();
        }
        else
        {
            var point = place.GetPos(Today * (rnd + CurrentStar.rnd));
            SetMoveOrder(point.X, point.Y);
        }
    }

    private bool FloatsHere(Item? item) => item is not null && CurrentStar.itemsDrop.Exists(drop => drop.item == item);

    private void GoToPort(IHasSpaceport destination)
    {
        if (port == destination)
            SetOrderNone();
        else if (IsLanded())
            SetTakeOff();
        else if (destination.GetStar() == CurrentStar)
            SetOrderLanding(destination);
        else
            SetOrderJump(destination.GetStar());
    }

    private void FollowOrStop(Character? leader)
    {
        if (leader is null)
            SetOrderNone();
        else
            SetFollowShip(leader, FollowType.Near);
    }

    private void AimAsScripted(GameScenario script, ActorState state)
    {
        if (ship.WeaponCount < 1 || state.move != ActorState.BrainFirst)
            brain?.ClearAttack();

        if (state.attack is not { } groups || NearestScriptShip(script, groups) is not { } target)
            return;

        foreach (var weapon in ship.GetEquipedWeapons())
        {
            if (!weapon.broken && MayReachToday(weapon, target))
                brain?.SetWeaponTarget(weapon, target);
        }
    }

    private Character? NearestScriptShip(GameScenario script, int[] groups) => script.ships
        .Where(role => groups.Contains(role.group))
        .Select(static role => role.actor)
        .Where(actor => actor != this && actor.inSpace && actor.CurrentStar == CurrentStar)
        .MinBy(SquaredDistanceTo);
}
