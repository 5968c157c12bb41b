namespace Vexils.World.Orders;

public sealed partial class PlayerController
{
    public bool SetOrderMoveTo(Vector2 position) => SetSpaceOrder(() =>
    {
        player.SetMoveTo(position);
        return player.ship.GetTodayPath().HasPathPoints;
    });

    public bool SetOrderFollow(Character actor, FollowType distance) => actor != player && SetSpaceOrder(() =>
    {
        player.SetFollow(actor, distance);
        return true;
    });

    public bool SetOrderLand(IHasSpaceport port) => port.IsLandingAllowed(player) && SetSpaceOrder(() =>
    {
        player.SetLand(port);
        return true;
    });

    public LayRouteResult SetJumpToStar(Star star, bool verbose, SuperClass? inStar = null)
    {
        if (CanSetDecision(false))
            return SetJumpToStarImpl(star, verbose, inStar);

        GameController.Instance.WaitForOtherStars();
        if (player.OrderType != GlobalTaskType.JumpToStar || !player.CanJumpTo(star, false))
            return LayRouteResult.NoJump;

        onNextTurnStartActions.Add(() => NextTurnChangeTargetStar(star, inStar));
        return LayRouteResult.OneJump;
    }

    public void Dare(Star star) => player.Dare(star);

    public bool SetOrderJumpBlackhole(BlackHole hole) => SetSpaceOrder(() =>
    {
        if (hole.Type != BlackHole.Ordinary)
            return Refuse("UI_BlackHole_Closed");

        var passage = new JumpBlackholeTask(hole, player.CurrentStar);
        player.SetTask(passage);
        player.CalculatePath(passage.GetPosition());
        var beyond = hole.BeyondFrom(player.CurrentStar);
        if (player.ship.FindStarRoute(beyond, player.CurrentStar, verbose: false).Count == 0)
        {
            Front.Notices.ShowPopupMessage(
                MessagePopup.NEUTRAL, "UI_BlackHole_OnlyWayBack".Localize("<Star>", beyond.name));
        }

        return true;
    });

    public bool TakeBackCourse() =>
        (player.OrderType != GlobalTaskType.None || player.IsAttacking() || player.GoingToTakeItems())
        && SetSpaceOrder(() =>
        {
            SetOrderClearAttack();
            player.pickUpMarks.ForEach(static mark => Front.Movie.SetObjectPickUpMark(mark.spaceContainer, false));
            if (player.OrderType == GlobalTaskType.JumpToStar)
                player.GiveUpGoal();
            player.ClearStarRoute();
            player.ResetDecision();
            return true;
        });

    public bool GoOnToGoal() => player.Goal is { } star
        && SetJumpToStar(star, verbose: false, player.GoalInStar) != LayRouteResult.NoJump;

    public void GiveUpGoal()
    {
        if (!CanSetDecision(true))
            return;

        player.GiveUpGoal();
        if (player is { OrderType: GlobalTaskType.JumpToStar or GlobalTaskType.TakeOff, OrderAfterTakeOff: null })
            ResetPlayerDecision();
    }

    public void ResetPlayerDecision()
    {
        if (!CanSetDecision(false))
            return;

        player.ResetDecision();
        SendPathToMovie();
    }

    public void SendPathToMovie()
    {
        if (!Sight.IsVisible(player))
            return;

        var path = new PathResult();
        var destination = player.GetDestinationPoint();
        if (player.GetOrderObject() is IHasSpaceport port && LandAction.HoversBy(player, port))
            LayStraight(path, destination);
        else if (destination != player.Position)
            player.ship.CalculatePathToPoint(path, destination, true, false);
        Front.Movie.ShowPlayerPath(path);
    }

    public bool SwitchForsage()
    {
        GameController.Instance.WaitForOtherStars();
        if (!player.IsForsageEnabled() && !MayStartForsage())
            return false;

        player.SetForsage(!player.IsForsageEnabled());
        RefreshPath();
        return player.IsForsageEnabled();
    }

    public bool SetPremiumOverdriveEnabled(bool enabled)
    {
        // The last charge still runs for a day after it is spent, and must be possible to switch off.
        if (enabled && !Boosters.HasCharges(BoosterType.Overdrive))
            return false;

        GameController.Instance.WaitForOtherStars();
        player.SetPremiumOverdriveActive(enabled);
        RefreshPath();
        return true;
    }

    /// <summary>To be looked at: back into the port beside it the ship needs no course.</summary>
    private void LayStraight(PathResult path, Vector2 destination)
    {
        const int Points = 10;
        float heading = GameUtils.AngleCalc(player.Position, destination);
        path.initialPoint = new PathPoint(heading, player.Position);
        for (int i = 1; i <= Points; i++)
        {
            var place = Vector2.Lerp(player.Position, destination, (float)i / Points);
            path.pathPointList.Add(new PathPoint(heading, place));
        }
    }

    private LayRouteResult SetJumpToStarImpl(Star star, bool verbose, SuperClass? inStar)
    {
        var route = player.SetJumpTo(star, verbose, inStar);
        SendPathToMovie();
        if (route == LayRouteResult.NoJump)
            return route;

        if (verbose)
        {
            Front.Notices.ShowPopupMessage(MessagePopup.POSITIVE, Player.NameOf(inStar) is { } name
                ? "FormGalaxy_JumpOnTo".Localize("<Name>", name, "<Star>", star.name)
                : "FormGalaxy_JumpTo".Localize("<Name>", star.name));
            if (player.FindDeadlyStop() is { } stop)
                Front.Notices.ShowPopupMessage(MessagePopup.NEGATIVE, player.TellOfDeadly(stop));
        }

        return route;
    }

    private void NextTurnChangeTargetStar(Star star, SuperClass? inStar)
    {
        NextTurnStop();
        if (SetJumpToStarImpl(star, verbose: false, inStar) != LayRouteResult.NoJump)
        {
            Front.Notices.ShowPopupMessage(
                MessagePopup.POSITIVE, "UI_JumpToStar_RouteChanged".Localize("<Star>", star.name));
        }
    }

    private void RefreshPath()
    {
        Front.Readouts.UpdateStatsPanel();
        _overdriveWasActivatedWhileDayNotFinished = !Clock.dayFinished;
        if (!Clock.dayFinished)
            return;

        player.CalculatePath(player.GetDestinationPoint());
        SendPathToMovie();
    }
}
