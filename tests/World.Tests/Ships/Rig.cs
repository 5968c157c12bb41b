namespace Vexils.World.Tests.Ships;

/// <summary>Bare ships and known parts for the tests of items and ships.</summary>
public static class Rig
{
    public static IItemService Registry => ServiceLocator.Get<IItemService>();

    /// <summary>Gives the actor an empty hull with as many slots of each kind as any ship may have.</summary>
    public static Ship BareShip(Character actor, int hullSize = 1000)
    {
        var ship = actor.ship;
        ship.DestroyStorageItems();
        ship.InitStorage();
        ship.storage.specialBonuses =
            [.. Enumerable.Range(0, 8).Select(slot => new SpecialBonuses(BonusItem.SlotRadar + slot, 10))];
        ship.AddHull(hullSize, 1, OwnerType.People, HullType.Vexil, Hull.NoSeries, false);
        actor.RecalculateFullState();
        return ship;
    }

    public static void LimitSlots(this Ship ship, SlotType slot, int count)
    {
        var kind = BonusItem.SlotRadar + (slot - SlotType.Radar);
        var bonuses = ship.storage.specialBonuses!;
        bonuses[bonuses.FindIndex(bonus => bonus.BonusType == kind)] =
            new SpecialBonuses(kind, count - ship.propHull.SlotCount(slot, TRurerType.K0));
        ship.storage.RecalcSlotCount();
        ship.storage.UnequipExceeded();
    }

    public static Equipment Make(ItemType type, int size = 20, int level = 3) => type switch
    {
        ItemType.Hull => Registry.CreateHull(size, level, OwnerType.People, HullType.Vexil, Hull.NoSeries, false),
        _ => (Equipment)Registry.CreateItem(type, size, level, OwnerType.People)!,
    };

    public static Equipment Fit(this Ship ship, ItemType type, int size = 20, int level = 3)
    {
        var item = Make(type, size, level);
        ship.AddEquip(type, item);
        Assert.True(item.explotable, $"{type} was not fitted");
        return item;
    }

    public static ItemType WeaponThatShoots(ShotType shot) =>
        WeaponConfig.Instance.mWeapon.First(info => info.ShotType == shot).ItemType;

    public static int Module(Func<TMicroModuleInfo, bool> wanted) =>
        Enumerable.Range(0, MicromoduleConfig.Instance.mMicroModuls.Length)
            .First(number => wanted(Equipment.ModuleInfo(number)));

    /// <summary>Bare ships in a row, one unit apart, with everybody else in their star far away.</summary>
    public static Character[] Row(TestGame game, int count)
    {
        game.PlayDays(3);
        var ships = game.Galaxy.starList
            .Select(star => star.allActorsList.Where(actor => actor is { inSpace: true, isPlayer: false }
                && actor.IsNormalShip() && actor.scriptShip is null).Take(count).ToArray())
            .First(found => found.Length == count);
        ships[0].CurrentStar.allActorsList.ForEach(actor => actor.ship.position = new Vector2(-500, -500));
        for (var i = 0; i < count; i++)
            BareShip(ships[i]).SetPosition(new Vector2(100 + i, 100), Ship.AngleOf(90));

        return ships;
    }

    public static int DamageTaken(this Character actor) => actor.ship.HullSize - actor.ship.propHull.hitPoints;
}
