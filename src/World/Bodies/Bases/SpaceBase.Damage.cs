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
        if (attacker != null)
        {
            brain?.OnTakeDamage(attacker);
            relations.ChangeRelation(attacker, -Relation.BIG_CHANGE);
        }

        finalDamage = DamageOf(shotDamage, attacker);
        if (finalDamage <= 0)
            return false;

        if (HandleDamage(shotDamage.step, finalDamage))
            Die(shotDamage.step, visible, shotDamage.attacker);
        if (Sight.IsVisible(this))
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

        ServiceLocator.Get<IQuestService>().ShipDead(this, attacker as Character);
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
        propScriptShip?.script?.DelShip(this);
    }

    private static float BuffFactor(Ship ship) =>
        ship.GetStatusEffectStrength(StatusEffectType.BWBuff) is > 0.01f and var strength ? 1 + 0.01f * strength : 1;

    private int DamageOf(ShotDamage shot, Character? attacker)
    {
        float damage = shot.damage * (attacker?.ship.ArtDefenceModValue(shot.dmgType) ?? 1);
        if (damage < 1)
            damage = MyRnd.RndOut01(ref rndOut) < 0.5f ? 1 : 2;

        damage = damage * ship.propHull!.GetFragility(shot.dmgType) / BuffFactor(ship);
        return Maths.Round(attacker == null ? damage : damage * BuffFactor(attacker.ship));
    }

    private void KillGuests()
    {
        foreach (Character guest in Enumerable.Reverse(GetLandedActors()))
        {
            if (!guest.isAlive)
                continue;

            guest.DieOnPlanet(0);
            if (guest.isPlayer)
            {
                Front.Flow.UnloadActiveContexts();
                Front.Flow.SwitchTo(GameContext.SPACE, _ =>
                    ServiceLocator.Get<IPlayerControllerService>().ShowPlayerGameOverWindow());
            }
        }

        landedActors.Clear();
    }
}
