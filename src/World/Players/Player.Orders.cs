namespace Vexils.World.Players;

public sealed partial class Player
{
    private GlobalTask order = new NoneTask();
    private Star? goal;
    private SuperClass? goalInStar;

    /// <summary>The current order; a <see cref="NoneTask"/> when there is none.</summary>
    public GlobalTask playerGlobalTask
    {
        get => order;
        set
        {
            var old = order;
            order = value;
            if (OrderType is not (GlobalTaskType.JumpToStar or GlobalTaskType.None or GlobalTaskType.TakeOff))
                ClearStarRoute();
            if (OrderType != GlobalTaskType.None)
                WhyStopped = null;

            if (old.GetTaskType() != OrderType && old.OrderObject != order.OrderObject)
                EventManager.FireEvent(new PlayerSpaceOrderChangedEvent());
        }
    }

    public override GlobalTaskType OrderType => order.GetTaskType();

    public int StarRouteLength => starRoute.Count;

    /// <summary>
    /// Where the player wants to be in the end. Other orders may come between; then the route is laid again from where
    /// they have led.
    /// </summary>
    public Star? Goal => goal;

    /// <summary>
    /// The port, ship or jammer to go on to once the goal's star is reached. None where the star is enough.
    /// </summary>
    public SuperClass? GoalInStar => goalInStar;

    public string? GoalName => NameOf(goalInStar) ?? goal?.name;

    /// <summary>Whether the player is in port and the next day will take the ship out of it.</summary>
    public bool IsLeavingPort => IsLanded() && (OrderType == GlobalTaskType.TakeOff || IsPremiumJumpToStar());

    /// <summary>What the ship in port will do as soon as it is out, if that was ordered.</summary>
    public GlobalTask? OrderAfterTakeOff => (order as TakeOffTask)?.next;

    public override object? GetOrderObject() => order.OrderObject;

    public override int TurnBeforeEndOrder() => order.CalculateTurnsLeft(this);

    public Vector2 GetDestinationPoint() => OrderType == GlobalTaskType.None ? Position : order.GetLastPosition(this);

    public override void CompleteTask() => playerGlobalTask = new NoneTask();

    public override void SetTask(GlobalTask task)
    {
        playerGlobalTask = task;
        autoAttackStarted = false;
    }

    public override void SetOrderNone()
    {
        SetTask(new NoneTask());
        SetFlagNotAttack();
    }

    public override void SetFlagNotAttack() => ClearAttack();

    public void ResetDecision()
    {
        CompleteTask();
        ClearMarks();
        UpdateSpeed();
        ship.ClearPath();
    }

    public override void SetMoveOrder(float x, float y, bool absolute = false) =>
        SetTask(new MoveTask(new Vector2(x, y)));

    public void SetMoveTo(Vector2 position) =>
        SetTask(CalculatePath(position) ? new MoveAlongPathTask() : new NoneTask());

    public override void SetOrderLanding(IHasSpaceport port, bool flag = false) => SetTask(new LandTask(port));

    public void SetLand(IHasSpaceport port)
    {
        SetOrderLanding(port);
        CalculatePath(port.Position);
    }

    public override void SetFollowShip(Character target, FollowType followType, bool absolute = false) =>
        SetTask(new FollowTask(target, followType));

    public void SetFollow(ITargetObject target, FollowType followType)
    {
        SetTask(new FollowTask(target, followType));
        if (target is Character actor)
            ship.CalcFollowPathTo(actor.ship, followType, true);
        else
            CalculatePath(target.Position);
    }

    public override void SetAttackTask(Character target, FollowType followType = FollowType.Near)
    {
        TellOfPutOffLanding();
        SetTask(new AttackTask(target));
    }

    /// <summary>Lays today's path; when there is none, tells the player why.</summary>
    public bool CalculatePath(Vector2 destination)
    {
        ship.UpdateSpeedPerStep();
        ship.SetMoveToNoCollision(destination, true);
        if (ship.GetTodayPath().HasPathPoints)
            return true;

        var reason = ship switch
        {
            { Engine: null } => "FormRuins_NotEngine",
            { FuelTank: null } => "FormRuins_NotFuelTank",
            _ when ship.IsOverloaded() => "FormRuins_ShipOvercharging",
            _ => "UI_PathFailed",
        };
        Front.Notices.ShowPopupMessage(MessagePopup.NEGATIVE, reason.Translate());
        return false;
    }

    public bool CanJumpTo(Star star, bool verbose) =>
        ship.CanJumpToInPractice(Galaxy.ParsecDistance(CurrentStar, star)) && star.VisibleOnMap;

    public override void SetOrderJump(Star toStar, bool absolute = false) => SetTask(new JumpTask(CurrentStar, toStar));

    /// <summary>A jump on the spot that costs no fuel.</summary>
    public void SetPremiumJumpToStar(Star star) => playerGlobalTask = new JumpTask(CurrentStar, star, Position, false);

    public bool IsPremiumJumpToStar() => order is JumpTask { chargeFuel: false };

    public Star? GetDestinationStar() => order is JumpTask ? order.OrderObject as Star : null;

    /// <summary>The route, beginning with the next star to be left.</summary>
    public Star[] GetStarRouteArray() => [.. starRoute];

    public void ClearStarRoute() => starRoute.Clear();

    /// <summary>For a game that was saved on the way before goals were.</summary>
    internal void TakeGoalFromRoute() => goal = starRoute.LastOrDefault();

    public void GiveUpGoal()
    {
        (goal, goalInStar) = (null, null);
        ClearStarRoute();
    }

    /// <summary>
    /// Plans the jumps to a star. The route waits for the take-off in port, and for the arrival in warp. With too
    /// little fuel for the first of them there is no route yet, but there is a goal.
    /// </summary>
    /// <param name="inStar">What the player wants there; it takes the place of what was wanted before.</param>
    public LayRouteResult SetJumpTo(Star star, bool verbose, SuperClass? inStar = null)
    {
        if (star == CurrentStar || !isAlive)
            return LayRouteResult.NoJump;

        autoAttackStarted = false;
        starRoute = FindStarRoute(star, verbose);
        if (starRoute.Count > 0)
        {
            (goal, goalInStar) = (star, inStar);
            NoteFreeStops();
            if (OrderAfterTakeOff is not null)
                CompleteTask();
        }

        if (inSpace && !inWarp)
            ContinueRoute();

        return starRoute.Count > 0 ? LayRouteResult.ChainJump : LayRouteResult.NoJump;
    }

    /// <summary>What is left to do in the goal's star, once the player is there. It is handed out once.</summary>
    internal SuperClass? TakeGoalInStar()
    {
        var wanted = goal is null ? goalInStar : null;
        if (wanted is not null)
            goalInStar = null;
        return wanted;
    }

    /// <summary>Strikes the current star off the route and orders the jump to the next one.</summary>
    /// <param name="landsForFuel">Whoever has flown so far is not asked whether to fill the tank.</param>
    public void ContinueRoute(bool landsForFuel = false)
    {
        if (!starRoute.TryPop(out _) || !starRoute.TryPeek(out var next))
            return;

        Star[] ahead = [.. starRoute];
        if (Journey.Along(this, ahead) is { FuelledJumps: 0 })
        {
            ClearStarRoute();
            if (landsForFuel && Journey.NearestFuel(this, CurrentStar) is { } port && !IsWantedAt(port))
            {
                SetLand(port);
                Front.Notices.ShowPopupMessage(MessagePopup.NEUTRAL, "UI_Flight_LandAt".Localize("<Port>", port.Name));
            }
            else
            {
                if (OrderType == GlobalTaskType.JumpToStar)
                {
                    // It led to a star that the player has just given up for another.
                    CompleteTask();
                    ship.ClearPath();
                }

                TellWhy(MessagePopup.NEGATIVE, HowToRefuel(ahead));
            }

            return;
        }

        var jump = new JumpTask(CurrentStar, next);
        playerGlobalTask = jump;
        CalculatePath(jump.jumpPosition);
    }

    public override void JumpToStar(
        int step, Star star, Vector2 jumpPosition, Vector2 positionAfterJump, bool wasVisible, bool chargeFuel)
    {
        if (!chargeFuel)
            TakeCompanyAlong(step, star, positionAfterJump, wasVisible);
        base.JumpToStar(step, star, jumpPosition, positionAfterJump, wasVisible, chargeFuel);
        Arrive();
        ResetChameleonDetect();
    }

    internal override void MoveToStar(Star star)
    {
        KnownPrice.RememberStar(this);
        base.MoveToStar(star);
    }

    public override void JumpBlackhole(int step, BlackHole hole, Vector2 positionAfterJump, bool wasVisible)
    {
        base.JumpBlackhole(step, hole, positionAfterJump, wasVisible);
        inWarp = true;
        Arrive();
        ResetChameleonDetect();
    }

    /// <summary>On their own they would need weeks for what the player pays to do in a day.</summary>
    private void TakeCompanyAlong(int step, Star star, Vector2 place, bool wasVisible)
    {
        var partners = PartnersArray().Select(static partnership => partnership.slave)
            .Where(partner => partner.CurrentStar == CurrentStar && !partner.GetInPrison());
        var drones = CurrentStar.allActorsReadOnly.OfType<Zavudidozozi>().Where(IsWithMe);
        foreach (var mate in partners.Concat(drones).ToList())
        {
            if (mate.IsLanded())
                mate.TakeOff(-1);
            mate.CompleteTask();
            mate.ClearTodayActions();
            var beside = MyRnd.RandomOnCircleOut(GameConst.Instance.takeoffDiameter, ref mate.rndOut);
            mate.JumpToStar(step, star, mate.Position, place + beside, wasVisible, chargeFuel: false);
        }
    }

    /// <summary>Not in port or on the way there, not after loot, and in no fight but the player's own.</summary>
    private bool IsWithMe(Zavudidozozi drone) =>
        drone.master == this && drone.inSpace
        && (drone.GetOrderObject() is not { } goal || goal == this || goal == GetEnemy());

    private void Arrive()
    {
        dared = null;
        if (CurrentStar == goal)
            goal = null;
        ResetDecision();
    }

    public static string? NameOf(object? goal) => goal switch
    {
        IHasSpaceport port => port.Name,
        Character ship => ship.Name,
        _ => null,
    };

    public void ResetChameleonDetect() => chameleonDetect.Clear();
}
