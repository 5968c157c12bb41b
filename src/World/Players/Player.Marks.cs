namespace Vexils.World.Players;

public sealed partial class Player
{
    /// <summary>Aims the weapon at the target, or takes it off when it is aimed there already.</summary>
    /// <returns>Whether any weapon is still aimed at the target.</returns>
    public bool SetWeaponTarget(ITargetObject target, Weapon weapon)
    {
        autoAttackStarted = false;
        if (attackMarks.RemoveAll(mark => mark.target == target && mark.weapon == weapon) == 0)
            attackMarks.Add(new AttackMark(target, weapon, true));

        return HasMarkOn(target);
    }

    public void ClearWeaponTarget(List<Weapon> weapons, List<ITargetObject> removedTargets)
    {
        autoAttackStarted = false;
        removedTargets.Clear();
        removedTargets.AddRange(attackMarks.Where(mark => weapons.Contains(mark.weapon)).Select(mark => mark.target));
        attackMarks.RemoveAll(mark => weapons.Contains(mark.weapon));
    }

    /// <returns>What the weapons were aimed at.</returns>
    public List<ITargetObject> ClearAttack()
    {
        autoAttackStarted = false;
        var targets = attackMarks.ConvertAll(static mark => mark.target);
        attackMarks.Clear();
        return targets;
    }

    public List<AttackMark> GetAttackMarks()
    {
        attackMarks.RemoveAll(static mark => mark.target is null);
        return attackMarks;
    }

    public ITargetObject? GetWeaponTarget(Weapon weapon) => attackMarks.Find(mark => mark.weapon == weapon)?.target;

    public bool HasMarkOn(ITargetObject target) => attackMarks.Exists(mark => mark.target == target);

    public override bool IsAttacking() => attackMarks.Count > 0;

    public override bool IsAttacking(ITargetObject target) => HasMarkOn(target);

    public override bool IsAttacking(Func<ITargetObject, bool> predicate) =>
        attackMarks.Exists(mark => predicate(mark.target));

    public bool AllowedToAttack(ITargetObject target) => true;

    public override void NotAttack(Character actor)
    {
        attackMarks.RemoveAll(mark => mark.target == actor);
        if (GetOrderObject() == actor && (autoAttackStarted || OrderType == GlobalTaskType.Attack))
            SetTask(new NoneTask());
        if (GameTimeController.Instance.dayFinished)
            Orders.RemoveAttackMarksFrom(actor);
    }

    public override void TruceWithActor(Character actor)
    {
        base.TruceWithActor(actor);
        if (GameTimeController.Instance.dayFinished)
            Orders.TruceWithActor(actor);
    }

    /// <summary>A truce with the player is one with his partners and his drone.</summary>
    internal void BindCompany(Character foe)
    {
        foreach (var mate in CurrentStar.allActorsList.FindAll(other => other.Leader == this))
        {
            if (mate == this || mate == foe)
                continue;

            mate.TruceWithActor(foe);
            if (foe.GetOrderObject() == mate)
                foe.SetOrderNone();
        }
    }

    /// <summary>
    /// Marks the container to be picked up, or takes the mark off when it has one, and with it the course there.
    /// </summary>
    public void SetTakeDrop(SpaceContainer drop, bool withMove)
    {
        var mark = pickUpMarks.Find(mark => mark.spaceContainer == drop) ?? new PickUpMark(drop);
        var isNew = !pickUpMarks.Remove(mark);
        if (isNew)
            pickUpMarks.Add(mark);

        Front.Movie.SetObjectPickUpMark(drop, isNew);
        if (isNew && withMove)
            Fetch(mark);
        else if (!isNew && IsFetching(mark))
            FetchNext();
    }

    /// <summary>Marks them all, and nothing else, and goes for the nearest.</summary>
    public void TakeDrops(IReadOnlyList<SpaceContainer> drops)
    {
        foreach (var mark in pickUpMarks)
            Front.Movie.SetObjectPickUpMark(mark.spaceContainer, false);
        pickUpMarks = [.. drops.Select(drop => new PickUpMark(drop))];
        foreach (var drop in drops)
            Front.Movie.SetObjectPickUpMark(drop, true);
        if (drops.Count > 0)
            FetchNext();
    }

    /// <summary>Takes the container's item at once, even if the hold cannot bear it.</summary>
    public void SetTakeDropWithOvercap(SpaceContainer drop)
    {
        drop.isOvercap = true;
        AddToStorage(drop.item);
        CurrentStar.RemoveDropItem(drop);
        drop.Die();
        pickUpMarks.RemoveAll(mark => mark.spaceContainer == drop);
        Front.Movie.RemoveMovieObject(drop);
    }

    public bool GoingToTakeItems() => pickUpMarks.Count > 0;

    public bool GoingToTakeItem(SpaceContainer container) =>
        pickUpMarks.Exists(mark => mark.spaceContainer == container);

    public override bool TakeLoot(int step, SpaceContainer drop, bool visible)
    {
        if (drop.item is not { } item || !base.TakeLoot(step, drop, visible))
            return false;

        var record = ServiceLocator.Get<IPlayerEventService>().NewEvent("TakeLoot");
        record.Add(drop.id);
        record.Add(item.id);
        record.Add(item.GetSize());
        EventManager.FireEvent(new PlayerPickedUpItemEvent(item));
        return true;
    }

    public override void PickUpFailed(int step, SpaceContainer drop, bool visible)
    {
        if (pickUpMarks.Find(mark => mark.spaceContainer == drop) is { } mark)
        {
            pickUpMarks.Remove(mark);
            if (IsFetching(mark))
                CompleteTask();
        }

        if (visible)
        {
            Orders.RemovePickUpMark(drop);
            Front.Notices.ShowPopupMessage(MessagePopup.NEGATIVE, "UI_CantTakeLoot_NoFreeSpace".Translate());
        }
    }

    private void ClearMarks()
    {
        attackMarks.Clear();
        pickUpMarks.Clear();
    }

    private bool HasPlans => OrderType != GlobalTaskType.None || IsPullingLoot;

    /// <summary>The hook has caught a marked container and needs some more of the next day.</summary>
    private bool IsPullingLoot => pickUpMarks.Exists(mark => mark.spaceContainer.looter == this);

    /// <summary>A course to the rim is not kept to the last digit.</summary>
    private bool IsFetching(PickUpMark mark) =>
        order is MoveTask move && GameUtils.Dist2(move.position, mark.position) < MoveTask.ArrivedSquared;

    private void Fetch(PickUpMark mark)
    {
        mark.ApproachFrom(Position);
        var way = new MoveTask(mark.position);
        SetTask(way.Valid(this) ? way : new NoneTask());
        if (order == way)
            CalculatePath(mark.position);
    }

    private void FetchNext()
    {
        if (pickUpMarks.MinBy(mark => GameUtils.Dist2(mark.spaceContainer.position, Position)) is { } next)
        {
            Fetch(next);
            return;
        }

        CompleteTask();
        ship.ClearPath();
    }

    private void DropStaleMarks()
    {
        var gone = pickUpMarks.FindAll(mark => !mark.Valid(CurrentStar, id));
        foreach (var mark in gone)
        {
            pickUpMarks.Remove(mark);
            Front.Movie.SetObjectPickUpMark(mark.spaceContainer, false);
        }

        if (gone.Exists(IsFetching) || (gone.Count > 0 && OrderType == GlobalTaskType.None))
            FetchNext();
        if (gone.Find(mark => mark.spaceContainer.looter != this) is { spaceContainer: var lost })
        {
            TellWhy(MessagePopup.NEUTRAL, lost.looter is { } rival
                ? "UI_Flight_LootTaken".Localize("<Name>", rival.Name)
                : lost.Shooter is { isPlayer: false } shooter
                ? "UI_Flight_LootShot".Localize("<Name>", shooter.Name)
                : "UI_Flight_LootGone".Translate());
        }

        var targets = attackMarks.FindAll(static mark => !mark.Valid());
        foreach (var mark in targets)
        {
            attackMarks.Remove(mark);
            Front.Movie.SetObjectMarked(mark.target, false);
        }

        // Left on after a fight, the afterburner would eat the engine on the way home.
        if (targets.Count > 0 && attackMarks.Count == 0)
            SetForsage(false);
    }
}
