namespace Vexils.World.Ai.Brains;

/// <summary>The base of the brains of ordinary ships, which decide one way in space and another in port.</summary>
public abstract partial class NormalShipAI(long subMask, Character actor) : ShipAI(subMask, actor)
{
    private const float ChanceToStayInStar = 0.95f;

    /// <summary>The actor is in a port that belongs to one of the five races.</summary>
    protected bool InCoalitionPort => actor.port is { } port && OwnerConfig.Instance.IsNormalOwner(port.Owner);

    /// <summary>The enemy, while the fight with it goes on.</summary>
    protected Character? Opponent => inBattle ? GetEnemy() : null;

    protected bool CanBeRepairedHere =>
        actor.port is { } port && port.IsLandingAllowed(actor) && actor.NeedRepairHull();

    public static bool CanJumpToStar(Character actor, Star star) =>
        actor.ship.CanJumpToInPractice(GameUtils.Dist(actor.CurrentStar.position, star.position));

    public override void SetGlobalTask()
    {
        if (actor.IsLanded())
            LandedDecision();
        else
            SpaceDecision();
    }

    public override void SetSecondaryActions(List<AIAction> actions)
    {
        if (actor.IsLanded())
        {
            if (InCoalitionPort && !decision.Has(ActionType.Heal))
                actions.Add(new HealAction());

            return;
        }

        if (Galaxy.Instance.FindAsteroid(CurrentStar, actor.Position) is { } asteroid
            && GetIdleWeapons() is [var weapon, ..])
        {
            actions.Add(new AttackAction(asteroid, weapon));
        }

        if (!MovesShip(actions))
            Loiter(actions);
    }

    public abstract void SpaceDecision();

    public abstract void LandedDecision();

    public virtual void FlyToNearestPlanetOrBase()
    {
        if (CurrentStar.FindNearestLoyalPort(actor) is { } port)
            SetLandTask(port);
    }

    /// <summary>
    /// Seeks repairs when damaged; otherwise wanders, and moves on to the next star now and then, or at once when the
    /// war frightens it.
    /// </summary>
    protected void SpaceDecisionCommon()
    {
        if (actor.NeedRepairHull() && actor.ship.RepairRobot is not { broken: false } && !inBattle
            && !CurrentStar.status.battle)
        {
            FlyToNearestPlanetOrBase();
        }

        bool fleesWar = actor.inFear && IsWarZone(CurrentStar);
        if (MyRnd.RndOut01(ref Galaxy.Instance.rndOut) <= ChanceToStayInStar && !fleesWar)
            decision.Add(RandomMove());
        else if (FindRefuge() is { } star)
            SetJumpTask(star, CurrentStar);
    }

    protected void LandedDecisionCommon() => HealOrTakeOff(CanBeRepairedHere && !CurrentStar.status.battle);

    protected void HealOrTakeOff(bool heal)
    {
        if (heal)
            decision.Add(new HealAction());
        else
            SetTakeOffTask();
    }

    protected void Refit()
    {
        actor.Refit();
        actor.FixInsufficientEquip();
    }

    /// <summary>Fires at the enemy in passing, without making it the goal.</summary>
    protected void ReturnFire(Character foe)
    {
        decision.FireAllWeapons(actor, foe);
        RememberAttackOn(foe);
    }

    protected bool ReachesOnFullTank(Star star) =>
        actor.ship.FuelTank is not null && GameUtils.Dist(CurrentStar.position, star.position)
            <= Maths.Min(actor.ship.FuelTankCapacity, actor.ship.EngineParsec);

    /// <summary>The nearest star at peace, if a full tank takes the ship there.</summary>
    protected Star? FindRefuge() =>
        Galaxy.Instance.FindNearestStarForJump(CurrentStar, actor, star => !IsWarZone(star)) is { } star
            && ReachesOnFullTank(star)
            ? star
            : null;

    private bool IsWarZone(Star star) =>
        star.status.battle || star.status.owners == StarOwners.Klings
        || (star.status.owners == StarOwners.Pirates && actor.owner != OwnerType.PirateClan);
}
