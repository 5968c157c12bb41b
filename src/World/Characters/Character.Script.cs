namespace Vexils.World.Characters;

public partial class Character
{
    public void SetScriptActor(ScenarioActor s) => scriptShip = s;

    public void ClearScenarioShip() => scriptShip = null;

    /// <summary>Whether a story steers the ship instead of its own brain.</summary>
    public bool LogicDisabled() => scriptShip is not null && scriptShip.state?.move != ActorState.BrainFirst;

    /// <summary>Whether a story has sent the player after this ship.</summary>
    public bool IsStoryPrey() => scriptShip?.script?.IsPrey(this) == true;

    /// <returns>True when the story has decided the day; a boss always decides for himself.</returns>
    public bool ScenarioTurn(bool visibleInFilm)
    {
        if (scriptShip is null)
            return false;

        ScriptNextDay();
        if (!LogicDisabled() || IsRurerBoss() || brain?.GetGlobalTaskDecision() is not { } decision)
            return false;

        // Whoever follows a ship that has not decided yet is asked again after it.
        decisionState = decision.state;
        if (decisionState != DecisionState.OK)
            return false;

        TakeActions(decision, visibleInFilm);
        return true;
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
        if (scriptShip is { state.move: ActorState.Stay } && !IsRurerBoss())
            SetOrderNone();
        ScriptOrderToShipOrder();
        ScriptTestEndOrder();
    }

    public void ScriptOrderToShipOrder()
    {
        if (scriptShip is not { state: { } state, script: { } script } role || IsRurerBoss())
            return;

        switch (state.move, state.moveObject)
        {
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
        !isPlayer && group.Suits(this) && group.IsInReach(this);

    private void GoToPlace(ScenarioPlace place)
    {
        // Whoever keeps with a group is told by the story where to fly.
        if (place.type == ScenarioPlace.AtGroup)
            return;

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
