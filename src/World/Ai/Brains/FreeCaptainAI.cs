namespace Vexils.World.Ai.Brains;

/// <summary>
/// What vexils and pirates have in common: they can be hired, and then follow a master and fight its battles.
/// </summary>
public abstract class FreeCaptainAI(long subMask, Character actor) : NormalShipAI(subMask, actor)
{
    /// <summary>A partner sets out for the master's destination when the master is this close to it.</summary>
    private const int DaysAheadOfMaster = 4;
    private const int DaysAheadOfMastersChase = 2;

    /// <summary>Whether the actor waits in port for its hull to be mended.</summary>
    protected virtual bool StaysForRepairs => CanBeRepairedHere;

    public override void LandedDecision()
    {
        if (globalTask is not null)
        {
            CompleteGlobalTask();
            return;
        }

        Refit();
        HealOrTakeOff(StaysForRepairs);
    }

    /// <summary>To wherever the master is going if that is safe; else to a port here, or to another star.</summary>
    public override void FlyToNearestPlanetOrBase()
    {
        if (actor.masterPartner is { } master && TravelWith(master))
            return;

        if (CurrentStar.FindNearestLoyalPort(actor) is { } port)
            SetGlobalTaskIfNew(new LandTask(port));
        else if (FindBestStarForJump() is { } star)
            KeepJumpingTo(star);
    }

    /// <summary>Of the stars in reach, the one whose jump point is nearest.</summary>
    public Star? FindBestStarForJump()
    {
        Star? best = null;
        float least = float.MaxValue;
        foreach (var entry in CurrentStar.starDist)
        {
            if (!actor.ship.CanJumpToInPractice(entry.dist))
                break;

            if (entry.star.AllowedForJump(actor) && IsRefuge(entry.star))
            {
                Vector2 jumpPoint = JumpTask.RimPoint(CurrentStar, entry.star);
                float distance = GameUtils.Dist2(actor.Position, jumpPoint);
                (best, least) = distance < least ? (entry.star, distance) : (best, least);
            }
        }

        return best;
    }

    /// <summary>Keeps up with the master; false when it can't be followed now.</summary>
    public bool FlyToShipPartner() =>
        actor.masterPartner is { } master && (master.CurrentStar == CurrentStar ? Escort(master) : CatchUpWith(master));

    protected virtual bool IsRefuge(Star star) => star.status.owners != StarOwners.Klings;

    /// <summary>Whether the actor goes after a master that is bound for this star.</summary>
    protected virtual bool DaresToFollowTo(Star star) => true;

    /// <summary>Whom the master is fighting, for a partner that is near and has no fight of its own.</summary>
    protected Character? MastersTarget(Character master)
    {
        if (Opponent is not null || master.CurrentStar != CurrentStar)
            return null;

        object?[] targets =
        [
            master.OrderType == GlobalTaskType.Attack ? master.GetOrderObject() : null,
            master.AttackTarget(),
            master.GetEnemy() is { } attacker && attacker.AttackTarget() == master ? attacker : null,
        ];
        return targets.OfType<Character>().FirstOrDefault(foe =>
            foe.Leader != master && actor.Meets(foe) && JoinsUnasked(master, foe));
    }

    /// <summary>
    /// A partner takes on his own enemies, and in a battle all robbers and whoever is at war with the master anyway. A
    /// peaceful ship shoots back when it is attacked, too: to help against it he wants to be told.
    /// </summary>
    private bool JoinsUnasked(Character master, Character foe) =>
        actor.relations.ToActorType(foe) == RelationType.War
        || (master.IsInBattle() && (foe is { shipType: TShipType.Vexil, moral: StatusType.Pirate }
            || (master as Player)?.IsMissedByNoFriend(foe) == true));

    /// <summary>A partner doesn't follow his master into prison.</summary>
    private bool IsOpen(IHasSpaceport port) =>
        port.IsLandingAllowed(actor) && (port as Planet)?.RelationToActorType(actor) != RelationType.War;

    private static bool IsHostile(Star star) => star.status.owners != StarOwners.Normals;

    private void KeepJumpingTo(Star star) => SetGlobalTaskIfNew(new JumpTask(CurrentStar, star));

    private bool TravelWith(Character master)
    {
        object? destination = master.GetOrderObject();
        if (master.CurrentStar != CurrentStar)
        {
            var bound = destination as Star;
            if (bound == CurrentStar)
                AwaitMaster();
            else if (bound is null || DaresToFollowTo(bound))
                KeepJumpingTo(bound ?? master.CurrentStar);

            return true;
        }

        switch (destination)
        {
            case IHasSpaceport port when master.OrderType == GlobalTaskType.Land && IsOpen(port):
                SetGlobalTaskIfNew(new LandTask(port));
                return true;
            case Star star when !IsHostile(star):
                KeepJumpingTo(star);
                return true;
            default:
                return false;
        }
    }

    /// <summary>
    /// Whoever arrives first waits, in port if there is one: going back, the two would pass each other.
    /// </summary>
    private void AwaitMaster()
    {
        if (CurrentStar.FindNearestLoyalPort(actor) is { } port)
            SetGlobalTaskIfNew(new LandTask(port));
    }

    private bool Escort(Character master)
    {
        if (master.port is { } mastersPort)
        {
            bool allowed = IsOpen(mastersPort);
            SetGlobalTaskIfNew(allowed ? new LandTask(mastersPort) : null);
            return allowed;
        }

        int daysLeft = master.TurnBeforeEndOrder();
        switch (master.GetOrderObject())
        {
            case Star star when !CanJumpToStar(actor, star):
                FlyToNearestPlanetOrBase();
                return false;
            case Star star when daysLeft <= DaysAheadOfMaster:
                KeepJumpingTo(star);
                break;
            case IHasSpaceport port when IsOpen(port) && daysLeft <= DaysAheadOfMaster:
                SetGlobalTaskIfNew(new LandTask(port));
                break;
            case Character other when other != actor && master.OrderType == GlobalTaskType.Follow
                && daysLeft <= DaysAheadOfMastersChase:
                SetGlobalTaskIfNew(new FollowTask(other, FollowType.Near));
                break;
            default:
                SetGlobalTaskIfNew(GetOrderObject() == master ? null : new FollowTask(master, FollowType.Near));
                break;
        }

        return true;
    }

    private bool CatchUpWith(Character master)
    {
        if (master.GetOrderObject() == CurrentStar)
            return false;

        Star goal = master.CurrentStar;
        if (master.GetOrderObject() is Star bound)
        {
            bool noFuelToReturn = Star.Distance(CurrentStar, bound) > (actor.ship.FuelTank?.fuel ?? 0) / 2;
            bool meetThere = !(IsHostile(bound) && noFuelToReturn);
            goal = meetThere ? bound : goal;
            if ((!CanJumpToStar(actor, goal) && !actor.ship.IsTankFull)
                || (!meetThere && IsHostile(goal) && noFuelToReturn))
                return false;
        }

        KeepJumpingTo(goal);
        return true;
    }
}
