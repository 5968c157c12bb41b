namespace Vexils.World.Bodies.Bases;

public sealed partial class SpaceBase
{
    /// <summary>Unlike a ship, a station suffers neither wear nor lasting effects from a hit.</summary>
    public override bool TakeDamage(ShotDamage shotDamage, bool visible, out int finalDamage)
    {
        finalDamage = 0;
        if (isGod || !isAlive)
            return false;

        var attacker = shotDamage.attacker as Character;
        if (attacker is not null)
        {
            brain?.OnTakeDamage(attacker);
            relations.ChangeRelation(attacker, -Relation.BIG_CHANGE);
        }

        finalDamage = DamageOf(shotDamage, attacker);
        if (finalDamage <= 0)
            return false;

        bool wasShown = IsShown;
        if (HandleDamage(shotDamage.step, finalDamage, attacker))
            Die(shotDamage.step, visible, shotDamage.attacker);
        if (wasShown)
        {
            Front.Movie.AddEvent(new ActorTakeDamageEvent(shotDamage.step, shotDamage.attacker, this, finalDamage));
            Front.Movie.AddEvent(new ActorHpUpdatedEvent(shotDamage.step, this));
        }

        return !isAlive;
    }

    /// <summary>Everybody who is docked goes down with the station. It leaves no loot.</summary>
    public override void Die(int step, bool visible, ITargetObject? attacker)
    {
        if (!isAlive)
            return;

        Quests.ShipDead(this, attacker as Character);
        UpdateStatistic(attacker);
        KillGuests();
        isAlive = false;

        var galaxy = Galaxy.Instance;
        CurrentStar.RemoveCharacter(this);
        galaxy.RemoveActor(this);
        galaxy.spaceBaseList.Remove(this);

        equipmentShop.ForEach(item => item.Destroy());
        equipmentShop.Clear();
        explorer?.Destroy();
        explorer = null;
        ship.DestroyStorageItems();
        scriptShip?.script?.DelShip(this);
    }

    private int DamageOf(ShotDamage shot, Character? attacker)
    {
        float damage = shot.damage * (attacker?.ship.ArtDefenceModValue(shot.dmgType) ?? 1);
        if (damage < 1)
            damage = Chance(0.5f) ? 1 : 2;

        damage = damage * FittedHull.GetFragility(shot.dmgType) / BuffFactor();
        return Maths.Round(damage * (attacker?.BuffFactor() ?? 1));
    }

    private void KillGuests()
    {
        foreach (var guest in Enumerable.Reverse(GetLandedActors()))
        {
            if (!guest.isAlive)
                continue;

            guest.DieOnPlanet(0);
            if (guest.isPlayer)
            {
                Front.Flow.UnloadActiveContexts();
                Front.Flow.SwitchTo(GameContext.SPACE);
            }
        }

        landedActors.Clear();
    }
}
