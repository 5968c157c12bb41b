namespace Vexils.World.Characters;

public partial class Character
{
    /// <summary>Below this relation an actor neither trusts another nor stays its partner.</summary>
    private const int TrustThreshold = Relation.Normal;

    /// <summary>Whose side it is on: its master's, or its own.</summary>
    public virtual Character Leader => masterPartner ?? this;

    public int propPartnerCount => GlobalBrain.PartnerCount(this);

    public PartnerDesc[] PartnersArray() => GlobalBrain.GetPartners(this) ?? [];

    public bool IsInBattle() => brain?.IsInBattle() ?? false;

    public Character? GetLastAttackedChar() => brain?.GetLastAttackedChar();

    public Character? GetEnemy() => brain?.GetEnemy();

    public virtual bool IsEnemy(Character actor) => brain?.IsEnemy(actor) ?? false;

    public virtual void SetEnemy(Character? enemy) => brain?.SetEnemy(enemy);

    public void SetNotEnemy(Character actor) => brain?.SetNotEnemy(actor);

    public Character? GetAlly() => brain?.GetAlly();

    public bool IsAlly(Character actor) => brain?.IsAlly(actor) ?? false;

    public void SetAlly(Character? actor) => brain?.SetAlly(actor);

    public void SetNotAlly(Character actor) => brain?.SetNotAlly(actor);

    public virtual void NotAttack(Character actor)
    {
        brain?.NotAttack(actor);
        HoldFireOn(actor);
    }

    public void RemoveFromTargets(ITargetObject? target)
    {
        if (target is null)
            return;

        brain?.RemoveFromTargets(target);
        HoldFireOn(target);
    }

    public bool Trust(Character actor) => this is Zavudidozozi drone
        ? drone.master == actor
        : !IsNormalShip() || (int)relations.ToActor(actor) >= TrustThreshold;

    public bool Respect(Character actor) => shipType switch
    {
        TShipType.Rurer => owner == actor.owner,
        TShipType.Zavudidozozi => Trust(actor),
        TShipType.Vexil => Esteem(actor) > Relation.RespectVexil,
        TShipType.Transport => Esteem(actor) > Relation.RespectTransport,
        TShipType.Pirate => Esteem(actor) > Relation.RespectPirate,
        TShipType.Warrior => Esteem(actor) > Relation.RespectWarrior,
        _ => false,
    };

    /// <summary>
    /// Whether a truce with the player holds. It covers his partners and his drone, until one of them fires again. A
    /// steward who has made peace has it with everybody.
    /// </summary>
    internal bool KeepsPeaceWith(Character other) => other is Rurer { HasMadePeace: true }
        || (other.Leader is { isPlayer: true } player && IsAlly(player) && !IsEnemy(other));

    public virtual void TruceWithActor(Character actor)
    {
        const int Reconciliation = 30;

        // Only the last truce counts for as long as both live, so the one with the player comes after his company's.
        (this as Player)?.BindCompany(actor);
        (actor as Player)?.BindCompany(this);
        SetNotEnemy(actor);
        actor.SetNotEnemy(this);
        SetAlly(actor);
        actor.SetAlly(this);
        NotAttack(actor);
        actor.NotAttack(this);
        if (shipType == TShipType.Vexil && (int)actor.relations.ToActor(this) < TrustThreshold)
        {
            actor.ChangeRelationOpenly(this, Reconciliation);
            actor.relations.CalculateToActor(this);
        }

        // Peace ends a grudge; a robber who was paid is no friend for it.
        if (actor.shipType == TShipType.Vexil && (int)relations.ToActor(actor) < TrustThreshold)
        {
            relations.ChangeRelation(actor, Reconciliation);
            relations.CalculateToActor(actor);
        }

        if (GetOrderObject() == actor)
            SetOrderNone();

        CalmDown();
        actor.CalmDown();
        actor.DismissMissiles(this);
        if (isPlayer)
            AskToDismissMissiles(actor);
        else
            DismissMissiles(actor);
    }

    /// <summary>Whoever of the two fires again has ended it; partners have their own reasons to fall out.</summary>
    public bool HasTruceWith(Character actor) =>
        IsAlly(actor) && actor.IsAlly(this) && !IsEnemy(actor) && !actor.IsEnemy(this) && !FliesWith(actor);

    /// <summary>
    /// Peace may have been paid for, so to shoot all the same is no better than to rob. What was agreed stays on
    /// record, or the same ship could be made to pay again. Warriors never pay, and would forgive it overnight.
    /// </summary>
    internal void BreakTruce(Character actor)
    {
        if (!HasTruceWith(actor))
            return;

        actor.MoneyGoodsChangeRelation(this);
        actor.SetEnemy(this);
        if (actor.shipType == TShipType.Warrior)
            actor.SetNotAlly(this);
        if (this is Player player)
            (actor.brain as PirateAI)?.EndPaidPeace(player);
    }

    internal List<Missile> MissilesAimedAt(ITargetObject target) =>
        CurrentStar.missileList.FindAll(missile => missile.owner == this && missile.target == target);

    public void DismissMissiles(ITargetObject target)
    {
        foreach (var missile in MissilesAimedAt(target))
            missile.Dismiss();
    }

    public void AttackTargetWithActor(Character friend, Character enemy)
    {
        if (!friend.isPlayer)
            friend.brain?.SetAttackTask(enemy);

        if (shipType == TShipType.Pirate)
            SetRobberyTask(enemy);
        else
            SetAttackTask(enemy, FollowType.Near);
    }

    /// <summary>A new master and his partner forget whatever they had against each other.</summary>
    public void SetMaster(Character? master)
    {
        if (master is not null && master != masterPartner)
            TruceWithActor(master);
        masterPartner = master;
        if (shipType == TShipType.Vexil && Leader.isPlayer)
            Relation.ForgetHatredOfKlings(this);
    }

    /// <summary>Nobody hires it for less.</summary>
    public int LeastWages => capital / 45;

    /// <summary>How many months this actor would serve the hirer for the money.</summary>
    public int PartnerMonthMoney(Character actor, int money)
    {
        if (money < LeastWages)
            return 0;

        var months = GameUtils.RoundPortionInDiapason(money, LeastWages, capital / 8, 8, 36);
        return actor.isPlayer && actor.IllStimCur(Illness.Shaxmandu) ? months * 2 : months;
    }

    public void LeavePartner()
    {
        if (masterPartner is { } master)
        {
            GlobalBrain.LeaveFromMaster(master, this);
            masterPartner = null;
        }
    }

    public void LeaveMasterWithTime()
    {
        if (masterPartner is { } master && GlobalBrain.PartnerDayLeft(master, this) < 1)
            BreakPartner();
    }

    /// <summary>Leaves the master if there is a reason, but only face to face.</summary>
    public void BreakPartner()
    {
        if (MasterNearby() is not { } master || IsLanded() || !MayTalkWith(master))
            return;

        AIRequest? farewell = this switch
        {
            _ when GlobalBrain.PartnerDayLeft(master, this) < 1 => new PartnerTheEndRequest(this),
            _ when (int)relations.ToActor(master) < TrustThreshold => new BreakPartnerRequest(this),
            _ when GetEnemy()?.masterPartner == master => new PartnerAssaultRequest(this),
            _ => null,
        };
        if (farewell is null)
            return;

        var followsMaster = OrderType == GlobalTaskType.Follow && GetOrderObject() == master;
        if (followsMaster || (farewell is PartnerTheEndRequest && GetOrderObject() == master.GetOrderObject()))
            SetOrderNone();

        LeavePartner();
        master.PutRequest(farewell);
    }

    /// <summary>Under the same master, or one of them is it.</summary>
    private bool FliesWith(Character other) => Leader == other.Leader;

    private float Esteem(Character actor) =>
        (int)relations.ToActor(actor)
            + GameUtils.PortionInDiapason(actor.strength, 0.9f * strength, 3 * strength, 0, 100);

    /// <summary>The shots planned for the coming day would still be fired.</summary>
    private void HoldFireOn(ITargetObject target) =>
        todayActions.RemoveAll(action => action is AttackAction shot && shot.attackTarget == target);

    private void CalmDown()
    {
        if (shipType == TShipType.Pirate)
            FDesireConflict = 0;
    }

    private void AskToDismissMissiles(Character asker)
    {
        var missiles = MissilesAimedAt(asker);
        if (missiles.Count > 0)
        {
            var allTorpedoes = missiles.TrueForAll(static missile => missile.shotType == ShotType.Torpedo);
            new DismissMissilesRequest(asker, allTorpedoes).Handle(this);
        }
    }
}
