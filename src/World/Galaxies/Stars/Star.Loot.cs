namespace Vexils.World.Galaxies.Stars;

// What floats in the star, and the two blasts that hit everything around them.
public sealed partial class Star
{
    private const int MostDroppedContainers = 20;

    public void AddDropItem(SpaceContainer? drop)
    {
        if (drop?.item is null)
        {
            Log.Error(LogCategoryType.HostLog, "Empty drop");
            return;
        }

        drop.star = this;
        itemsDrop.Add(drop);
    }

    /// <summary>Puts an item, where it lies, into a container of its own.</summary>
    public void AddDropItem(Item drop, bool noTarget)
    {
        var container = new SpaceContainer(this, drop) { noTarget = noTarget };
        container.SetDirectPosition(drop.pos);
        itemsDrop.Add(container);
    }

    public void RemoveDropItem(SpaceContainer drop) => itemsDrop.Remove(drop);

    public bool CanDropLoot() => itemsDrop.Count < MostDroppedContainers;

    public int CountLoot(Func<SpaceContainer, bool> predicate) => itemsDrop.Count(predicate);

    public SpaceContainer? FindDropClosest(Vector2 fromPos) =>
        itemsDrop.MinBy(container => GameUtils.Dist2(container.position, fromPos));

    public void AddMissile(Missile missile) => missileList.Add(missile);

    public void RemoveMissile(Missile missile) => missileList.Remove(missile);

    public void ArtefactBombExplosion(SpaceContainer container, int step, bool visible)
    {
        if (container.item is not ArtefactBomb bomb)
        {
            Log.Error(LogCategoryType.HostLog, "Bomb is null");
            return;
        }

        List<ITargetObject> destroyed = [];
        void Hit(IEnumerable<ITargetObject> targets)
        {
            foreach (var target in targets.ToArray())
                BombExplosion(target, bomb, container, destroyed, step, visible);
        }

        Hit(missileList);
        Hit(allActorsList);
        Hit(allAsteroids);
        Hit(itemsDrop.Where(other => other != container));
        Hit(spaceBases);
        if (techLevelStation is { isAlive: true } jammer)
            Hit([jammer]);

        int nextStep = step == IMovieService.STEP_NOW ? step : Math.Min(step + 1, GameConst.StepsPerDay - 1);
        destroyed.ForEach(target => Front.Movie.AddEvent(new DeathEvent(nextStep, target)));
    }

    /// <summary>The blast of a ship killed by a turbogravir. In the shown star it stops at its first kill.</summary>
    public bool TurbogravirExplosion(Character deadActor, bool visible)
    {
        float reach2 = WeaponConfig.Instance.GetSecondaryDamageRadius2(ItemType.Turbogravir);
        int damage = deadActor.ship.propHull.GetSize() / 10;
        var blast = new ShotDamage(deadActor, damage, DamageType.TargetingDamaged, 0, ItemType.Turbogravir);
        foreach (var actor in allActorsList.ToArray())
        {
            if (actor == deadActor || !actor.isAlive || GameUtils.Dist2(actor.Position, deadActor.Position) > reach2)
                continue;
            if (actor.TakeDamage(blast, visible, out _) && Sight.IsVisible(this))
            {
                Front.Movie.AddEvent(new DeathEvent(IMovieService.STEP_NOW, actor));
                return true;
            }
        }

        return false;
    }

    private static void BombExplosion(
        ITargetObject target,
        ArtefactBomb bomb,
        SpaceContainer container,
        List<ITargetObject> destroyObjects,
        int step,
        bool visible)
    {
        // A chain of bombs may have destroyed the target since the list was copied.
        if (!target.isAlive || !target.inSpace
            || GameUtils.Dist2(target.Position, container.position) >= bomb.Radius * bomb.Radius)
        {
            return;
        }

        var hit = new ShotDamage(
            bomb.actorOwner, bomb.Damage, DamageType.TargetingDamaged, step, ItemType.ArtefactBomb);
        if (target.TakeDamage(hit, visible, out _) && visible)
            destroyObjects.Add(target);
    }
}
