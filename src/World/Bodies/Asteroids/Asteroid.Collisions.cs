using System.Numerics;

namespace Vexils.World.Bodies.Asteroids;

public sealed partial class Asteroid
{
    private const int DamageToMissile = 100;

    /// <summary>Any shot breaks an asteroid.</summary>
    public bool TakeDamage(ShotDamage shotDamage, bool visible, out int finalDamage)
    {
        finalDamage = shotDamage.damage;
        if (!isAlive)
            return false;

        Destroy(shotDamage.step, dropLoot: true, positionScene, visible);
        EventManager.FireEvent(new SpaceObjectDestroyedEvent(this, shotDamage.attacker));
        return true;
    }

    public void Destroy(int step, bool dropLoot, Vector2 extPos, bool visible)
    {
        if (!isAlive)
            return;

        isAlive = false;
        _respawnDelay = 1;
        if (!dropLoot)
            return;

        Goods ore = ServiceLocator.Get<IItemService>().CreateGoods(ItemType.Minerals, minerals / 4);
        var container = new SpaceContainer(star, ore, -1);
        container.SetDirectPosition(extPos + Rebound());
        star.AddDropItem(container);
        if (visible)
            Front.Movie.AddEvent(new DropContainerEvent(step, container));
    }

    private void Appear()
    {
        CalcNewRandomPar();
        if (Sight.IsVisible(this))
            Front.Movie.AddEvent(new CreateAsteroidEvent(0, this), immediate: false);
    }

    /// <summary>The ore bounces back roughly the way that the asteroid came.</summary>
    private Vector2 Rebound()
    {
        float scatter = MyRnd.Rnd01(Galaxy.Instance.turn * idCounter * 100) * 1.2f - 0.6f;
        return GameUtils.AlongHeading(
            Maths.Atan2(-speedPhysics.X, speedPhysics.Y) + scatter, MyRnd.FloatRnd(0.5f, 1, 0));
    }

    /// <summary>Only in the star that the player sees.</summary>
    private void CheckCollisions(int step)
    {
        if (HitsActor(step) || HitsPlanet(step) || HitsAsteroid(step))
            EventManager.FireEvent(new SpaceObjectDestroyedEvent(this, null));
        else
            HitMissile(step);
    }

    private bool Touches(Vector2 centre, float radius)
    {
        float reach = radius + Size / 2;
        return GameUtils.SqrtDistance(centre.X, centre.Y, positionScene.X, positionScene.Y) < reach * reach;
    }

    private void BurstAt(Vector2 place, int step)
    {
        if (Sight.IsVisible(this))
            Front.Movie.AddEvent(new DeathEvent(step, this));
        Destroy(step, dropLoot: true, place, visible: true);
    }

    private bool HitsActor(int step)
    {
        foreach (var actor in star.allActorsList)
        {
            if (!actor.isAlive || !actor.inSpace || !Touches(actor.Position, actor.Size / 2))
                continue;

            BurstAt(actor.Position, step);
            if (actor.HitByAsteroid(this, step, visible: true))
                Front.Movie.AddEvent(new DeathEvent(step, actor));
            return true;
        }

        return false;
    }

    private bool HitsPlanet(int step)
    {
        foreach (var planet in star.planetList)
        {
            if (!Touches(planet.Position, planet.Size))
                continue;

            BurstAt(planet.Position, step);
            return true;
        }

        return false;
    }

    private bool HitsAsteroid(int step)
    {
        foreach (var other in star.allAsteroids)
        {
            if (other == this || !other.isAlive || !Touches(other.Position, other.Size))
                continue;

            BurstAt(other.Position, step);
            other.BurstAt(Position, step);
            return true;
        }

        return false;
    }

    private void HitMissile(int step)
    {
        foreach (var missile in star.missileList)
        {
            if (!missile.isAlive || !Touches(missile.Position, missile.Size))
                continue;

            BurstAt(missile.Position, step);
            EventManager.FireEvent(new SpaceObjectDestroyedEvent(this, missile.Owner));
            var hit = new ShotDamage(this, DamageToMissile, DamageType.Destruct, step, ItemType.Minerals);
            missile.TakeDamage(hit, visible: true, out _);
            return;
        }
    }
}
