namespace Vexils.World.Tests.Characters;

/// <summary>Puts actors where a test needs them: in space, in the player's star.</summary>
internal static class Stage
{
    public static readonly Vector2 OpenSpace = new(14, 14);

    public static Planet Home(this TestGame game) => game.Player.ship.homePlanet;

    /// <summary>A planet of the Zur at peace, also where they have lost all of theirs.</summary>
    public static Planet ZurPlanet(this TestGame game)
    {
        var planet = game.Galaxy.planetList.Where(planet => planet.inNormalOwner && !planet.star.status.battle)
            .MinBy(planet => planet.owner == OwnerType.Zur ? 0 : 1)!;
        (planet.owner, planet.race) = (OwnerType.Zur, RaceType.Zur);
        return planet;
    }

    public static Character Spawn(this TestGame game, TShipType kind, PirateType pirateType = default)
    {
        var home = game.Home();
        var actor = kind == TShipType.Rurer ? new Rurer() : new Character();
        switch (actor, kind)
        {
            case (Rurer kling, _):
                kling.InitRurer(TRurerType.K3, RurerSeries.Zodire, home);
                break;
            case (_, TShipType.Vexil):
                actor.InitVexil(HullType.Vexil, home, 5000);
                break;
            case (_, TShipType.Pirate):
                actor.InitPirat(HullType.Pirate, home, 5000, pirateType);
                break;
            case (_, TShipType.Warrior):
                actor.InitWarrior(HullType.Warrior, home, 5000, WarriorType.Fighter);
                break;
            default:
                actor.InitTransport(HullType.Transport, home, 5000, TransportType.Transport, false);
                break;
        }

        actor.TakeOff(-1);
        actor.ship.position = OpenSpace;
        actor.RecalculateFullState();
        actor.CalcCapital();
        return actor;
    }

    /// <summary>Leaves nobody in the player's star but its stations.</summary>
    public static void ClearSky(this TestGame game) => game.Player.CurrentStar.allActorsList
        .FindAll(actor => !actor.isPlayer && !actor.IsSpaceBase()).ForEach(actor => actor.Die(0, false, null));

    /// <summary>Leaves it a single laser, whatever it was born with.</summary>
    public static void ArmWithLaser(this Character actor, int damage)
    {
        foreach (var weapon in actor.ship.GetEquipedWeapons().ToList())
            actor.RemoveFromStorage(weapon, destroy: true);
        var laser = ServiceLocator.Get<IItemService>()
            .CreateWeapon(ItemType.LaserManufactured, 10, 1, OwnerType.People);
        (laser.minDamage, laser.maxDamage) = (damage, damage);
        actor.AddToStorage(laser);
        Assert.True(actor.ship.EquipItem(laser));
        actor.RecalculateFullState();
    }

    public static bool Hit(this Character attacker, Character victim, int damage, ItemType weapon = ItemType.Lezka) =>
        victim.TakeDamage(new ShotDamage(attacker, damage, DamageType.Energy, 10, weapon), false, out _);

    public static void Kill(this Character attacker, Character victim) => Assert.True(attacker.Hit(victim, 1_000_000));

    public static void EmptyHold(this Character actor)
    {
        for (var type = ItemType.Food; type <= ItemType.Narcotics; type++)
            actor.RemoveGoodsFromStorage(type, actor.ship.GetGoodsCount(type));
    }

    public static void EndAllWars(this TestGame game)
    {
        game.Galaxy.ravuvuTurnWin = game.Galaxy.zodireTurnWin = game.Galaxy.ruvaruTurnWin = 1;
        game.Galaxy.pirateWinType = 3;
    }

    /// <summary>Plays days until the goal is reached.</summary>
    public static void PlayUntil(this TestGame game, Func<bool> isReached, int mostDays)
    {
        for (var day = 0; day < mostDays && !isReached(); day++)
            game.PlayDays(1);

        Assert.True(isReached(), $"not reached within {mostDays} days");
    }
}
