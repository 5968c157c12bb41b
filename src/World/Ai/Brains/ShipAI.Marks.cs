namespace Vexils.World.Ai.Brains;

public abstract partial class ShipAI
{
    public readonly List<AttackMark> attackMarks = [];
    public readonly List<PickUpMark> pickUpMarks = [];

    /// <summary>What the actor was asked to spare today.</summary>
    public readonly List<ITargetObject> doNotDestroy = [];

    private readonly List<Weapon> idleWeapons = [];

    public void ClearAttack() => attackMarks.Clear();

    public void ClearPickUpList() => pickUpMarks.Clear();

    public void RemovePickupMark(SpaceContainer drop) => pickUpMarks.RemoveAll(mark => mark.spaceContainer == drop);

    public void RemoveFromTargets(ITargetObject target) => doNotDestroy.Add(target);

    /// <summary>Stops firing at the actor and chasing it.</summary>
    public void NotAttack(Character other)
    {
        attackMarks.RemoveAll(mark => mark.target == other);
        if (OrderType == GlobalTaskType.Attack && GetOrderObject() == other)
            SetNewGlobalTask(null);
    }

    /// <summary>Turns the weapon on the target until further notice.</summary>
    public void SetWeaponTarget(Weapon weapon, ITargetObject target)
    {
        if (MarkOf(weapon) is { } mark)
            mark.target = target;
        else
            attackMarks.Add(new AttackMark(target, weapon, false));
    }

    /// <summary>The sound weapons that no mark names, in a list that the next call reuses.</summary>
    public List<Weapon> GetIdleWeapons()
    {
        idleWeapons.Clear();
        foreach (var weapon in actor.ship.GetEquipedWeapons())
        {
            if (!weapon.broken && MarkOf(weapon) is null)
                idleWeapons.Add(weapon);
        }

        return idleWeapons;
    }

    public Weapon? AppropriateWeaponForTarget(List<Weapon> weapons, ITargetObject target)
    {
        foreach (var weapon in weapons)
        {
            if (CanHitTarget(weapon, target))
                return weapon;
        }

        return null;
    }

    public bool CanHitTarget(Weapon weapon, ITargetObject target) =>
        !(target is Missile or SpaceContainer && weapon.FiresMissiles)
        && actor.MayReachToday(weapon, target);

    /// <summary>Spends weapons of the list on the missiles that home on the actor.</summary>
    public void TargetMissiles(List<Weapon> availableWeapons)
    {
        foreach (var missile in CurrentStar.missileList)
        {
            if (missile.target == actor)
                SpendWeaponOn(missile, availableWeapons);
        }
    }

    /// <summary>Spends weapons of the list on the loot that floats in the star.</summary>
    public void TargetDropItems(List<Weapon> availableWeapons)
    {
        foreach (var drop in CurrentStar.itemsDrop)
        {
            if (drop.item is { FScriptItem: null } && !drop.IsNoTarget())
                SpendWeaponOn(drop, availableWeapons);
        }
    }

    /// <summary>Marks the target for the weapon while both stay in the star. A mark is never doubled.</summary>
    protected void MarkForAttack(ITargetObject target, Weapon weapon)
    {
        foreach (var mark in attackMarks)
        {
            if (mark.target == target && mark.weapon == weapon)
                return;
        }

        attackMarks.Add(new AttackMark(target, weapon, true));
    }

    protected PickUpMark MarkForPickUp(SpaceContainer drop)
    {
        foreach (var mark in pickUpMarks)
        {
            if (mark.spaceContainer == drop)
                return mark;
        }

        pickUpMarks.Add(new PickUpMark(drop));
        return pickUpMarks[^1];
    }

    private static void RemoveUnordered<T>(List<T> list, int index)
    {
        list[index] = list[^1];
        list.RemoveAt(list.Count - 1);
    }

    private AttackMark? MarkOf(Weapon weapon)
    {
        foreach (var mark in attackMarks)
        {
            if (mark.weapon == weapon)
                return mark;
        }

        return null;
    }

    private void SpendWeaponOn(ITargetObject target, List<Weapon> weapons)
    {
        if (AppropriateWeaponForTarget(weapons, target) is { } weapon)
        {
            MarkForAttack(target, weapon);
            weapons.Remove(weapon);
        }
    }

    private void ValidateMarks()
    {
        for (int i = pickUpMarks.Count - 1; i >= 0; i--)
        {
            if (!pickUpMarks[i].Valid(CurrentStar, actor.id))
                RemoveUnordered(pickUpMarks, i);
        }

        for (int i = attackMarks.Count - 1; i >= 0; i--)
        {
            // A mark that the actor has flown away from would keep its weapon busy for good.
            AttackMark mark = attackMarks[i];
            if (!mark.Valid() || (mark.breakOnChangeStar && mark.starStart != CurrentStar))
                RemoveUnordered(attackMarks, i);
        }
    }

    private void AddMarkActions()
    {
        foreach (var mark in attackMarks)
            decision.Add(new AttackAction(mark.target, mark.weapon));

        foreach (var mark in pickUpMarks)
            decision.Add(new TakeLootAction(mark.spaceContainer));
    }
}
