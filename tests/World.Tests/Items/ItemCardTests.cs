using Vexils.World.Tests.Ships;

namespace Vexils.World.Tests.Items;

public class ItemCardTests
{
    [Fact]
    public void Looking_at_everything_in_all_ports_changes_nothing()
    {
        using var game = TestGame.Start();
        var player = game.Player;
        var module = Rig.Registry.CreateMicroModule(Rig.Module(module => !module.special));
        var before = Snapshot();
        ulong galaxy = WorldHash.Of(game.Galaxy);

        IEnumerable<IHasSpaceport> ports =
            [.. game.Galaxy.planetList, .. game.Galaxy.allActors.OfType<SpaceBase>()];
        foreach (var port in ports)
        {
            IEnumerable<Item> wares = [.. port.GetGoodsList(), .. port.GetEquipmentList()];
            foreach (var item in wares)
            {
                var card = ItemCard.Of(item, player.ship);
                Assert.DoesNotMatch(@"\w+_\w+|<[A-Z]\w+>", string.Join('\n',
                [
                    card.Name, card.Kind, card.Line, card.Text, .. card.Facts.Select(fact => fact.Name + fact.Value),
                ]));
                if (item is not Equipment part)
                    continue;

                ItemComparison.Of(player.ship.storage.PlaceFor(part).Item, part);
                ItemComparison.WithModule(module, part, changed => changed.SaleCost(0));
                if (part is Hull hull)
                    ShipFigures.Compare(ShipFigures.Of(player.ship), ShipFigures.Of(player.ship, hull));
            }
        }

        Assert.Equal(galaxy, WorldHash.Of(game.Galaxy));
        Assert.Equal(before, Snapshot());

        List<string> Snapshot() =>
        [
            .. game.Galaxy.planetList.SelectMany(planet => planet.GetEquipmentList()).Select(item =>
                $"{item.id} {item.size} {item.cost} {item.micromodule} {item.GetFragility()} "
                + string.Join(' ', ItemFacts.Of(item).Select(fact => fact.Value))),
        ];
    }

    [Theory]
    [InlineData(Language.English, OwnerType.People, "Hare")]
    [InlineData(Language.Russian, OwnerType.People, "Заяц")]
    [InlineData(Language.English, OwnerType.Rurer, "Kling engine")]
    public void Where_its_kind_is_plain_to_see_a_part_goes_by_its_own_name(
        Language language, OwnerType owner, string name)
    {
        using var game = TestGame.Start();
        LocalizationManager.LoadMain(language);
        try
        {
            var engine = Rig.Make(ItemType.Engine);
            (engine.techLevel, engine.owner) = (2, owner);
            engine.SetName("");
            Assert.Equal(name, ItemTexts.GetOwnName(engine));
        }
        finally
        {
            LocalizationManager.LoadMain(Language.English);
        }
    }

    [Fact]
    public void What_a_module_adds_stands_beside_the_value_until_the_whole_is_asked_for()
    {
        using var game = TestGame.Start();
        var engine = (Engine)Rig.Make(ItemType.Engine);
        int number = Rig.Module(module => !module.special && module[BonusItem.Speed] > 0
            && module.IsCompatibleWithEquip(engine.owner, engine.type, engine.FDS));
        int speed = engine.speed, gain = Equipment.ModuleInfo(number)[BonusItem.Speed];

        var preview = ItemComparison.WithModule(Rig.Registry.CreateMicroModule(number), engine)!;
        Assert.Equal((speed, false), (engine.speed, engine.HasMicromodule()));
        Assert.Equal(($"{speed}", $"{speed + gain}", true), Row(preview, "EngineSpeed_key"));

        Equipment.SetMicromoduleToEquip(number, engine);
        var fact = ItemCard.Of(engine).Facts[0];
        Assert.Equal(($"{speed}", gain), (fact.Value, fact.Bonus));
        Assert.Null(ItemComparison.WithModule(Rig.Registry.CreateMicroModule(number), engine));
    }

    [Theory]
    [InlineData(2, 6, 3, 5, null)]
    [InlineData(2, 6, 3, 7, true)]
    [InlineData(2, 6, 1, 5, false)]
    [InlineData(2, 6, 2, 6, null)]
    public void A_range_is_better_only_if_both_ends_are(int oldLow, int oldHigh, int low, int high, bool? isBetter)
    {
        using var game = TestGame.Empty();
        var rows = ItemComparison.Of([Range(oldLow, oldHigh)], [Range(low, high)]);
        Assert.Equal(isBetter, rows[0].IsBetter);

        static ItemFact Range(int low, int high) =>
            new("Items_Weapon_Detail_1", $"{low}–{high}", high) { LeastWorth = low };
    }

    [Fact]
    public void A_larger_part_is_worse_and_an_empty_place_makes_every_gain_one()
    {
        using var game = TestGame.Start();
        Equipment small = Rig.Make(ItemType.Radar, size: 20, level: 3), large = Rig.Make(ItemType.Radar, 30, 4);

        var rows = ItemComparison.Of(small, large);
        Assert.Equal(("20", "30", false), Row(rows, ItemFacts.Size));
        Assert.Equal(("3", "4", true), Row(rows, ItemFacts.Level));
        Assert.DoesNotContain(rows, row => row.Key == ItemFacts.Condition);
        small.propDuration = 79.6f;
        Assert.Equal(("80 %", "100 %", true), Row(ItemComparison.Of(small, large), ItemFacts.Condition));
        large.propDuration = 80.4f;
        Assert.Equal(("80 %", "80 %", null), Row(ItemComparison.Of(small, large), ItemFacts.Condition));

        rows = ItemComparison.Of(null, large);
        Assert.Equal((ComparedFact.Nothing, true), (rows[0].Old, rows[0].IsBetter));
        Assert.Null(rows.Single(row => row.Key == ItemFacts.Size).IsBetter);
    }

    [Fact]
    public void Missiles_are_compared_by_salvo()
    {
        using var game = TestGame.Start();
        var rockets = (Weapon)Rig.Make(Rig.WeaponThatShoots(ShotType.Rocket));
        var laser = (Weapon)Rig.Make(ItemType.LaserManufactured);
        int shots = rockets.GetShotCount();
        (rockets.minDamage, rockets.maxDamage) = (10, 20);
        (laser.minDamage, laser.maxDamage) = (10 * shots - 1, 20 * shots - 1);

        var damage = ItemComparison.Of(rockets, laser)[0];
        Assert.Equal(($"{shots} × 10–20", false), (damage.Old, damage.IsBetter));

        int number = Rig.Module(module => !module.special && module[BonusItem.WMissile] > 1
            && module[BonusItem.Shots] == 0 && module.IsCompatibleWithEquip(rockets.owner, rockets.type, rockets.FDS));
        Equipment.SetMicromoduleToEquip(number, rockets);
        damage = ItemComparison.Of(laser, rockets)[0];
        float each = (float)Equipment.ModuleInfo(number)[BonusItem.WMissile] / shots;
        Assert.Equal(($"{shots} × 10–20", Maths.Ceil(each)), (damage.New, damage.NewBonus));
    }

    [Fact]
    public void Every_fitted_thing_keeps_a_place_of_its_own()
    {
        using var game = TestGame.Start();
        var ship = Rig.BareShip(game.Player);
        var weapons = Enumerable.Range(0, 4).Select(_ => ship.Fit(ItemType.LaserManufactured)).ToList();
        Assert.Equal([0, 1, 2, 3], weapons.Select(weapon => weapon.slotNum));

        ship.UnEquip(weapons[1]);
        ulong without = WorldHash.Of(game.Galaxy);
        Assert.Equal(1, ship.storage.PlaceFor(weapons[1]).Number);
        ship.storage.EquipItem(weapons[1]);
        Assert.Equal(1, weapons[1].slotNum);
        Assert.NotEqual(without, WorldHash.Of(game.Galaxy));

        ship.UnEquip(weapons[0]);
        ship.LimitSlots(SlotType.Weapon, 3);
        Assert.Equal([0, 1, 2], weapons[1..].Select(weapon => weapon.slotNum).Order());
        Assert.Equal(weapons[1..].ToHashSet(),
            ship.storage.Places(SlotType.Weapon).Select(place => place.Item!).ToHashSet());
    }

    [Fact]
    public void Another_hull_changes_the_ships_figures_on_paper_only()
    {
        using var game = TestGame.Start();
        var ship = game.Player.ship;
        var hull = (Hull)Rig.Make(ItemType.Hull, ship.propHull.GetSize() + 50);
        ShipFigures now = ShipFigures.Of(ship), then = ShipFigures.Of(ship, hull);

        Assert.Equal(now.FreeSpace + 50, then.FreeSpace);
        Assert.Equal((ship.dSpeed(), ship.CalculateSpeed(hull)), (now.PresentSpeed, then.PresentSpeed));
        Assert.Equal(($"{now.FreeSpace}", $"{then.FreeSpace}", true),
            Row(ShipFigures.Compare(now, then), ShipFigures.FreeHold));
        Assert.Equal(($"{ship.HullSize}", $"{ship.HullSize + 50}", true),
            Row(ShipFigures.Compare(now, then), ShipFigures.Hull));
    }

    [Theory]
    [InlineData(100, false, false)]
    [InlineData(900, false, false)]
    [InlineData(900, true, false)]
    [InlineData(900, true, true)]
    public void A_hull_gives_the_ship_the_figures_that_it_promised(int size, bool isSpare, bool isMarked)
    {
        using var game = TestGame.Start();
        var player = game.Player;
        player.propMoney = 1_000_000;
        var hull = (Hull)Rig.Make(ItemType.Hull, size);
        if (isMarked)
        {
            Equipment.SpecialToEquipment(Rig.Module(module => module is { special: true, itemType: [ItemType.Hull] }
                && module[BonusItem.Speed] != 0 && module[BonusItem.Mass] != 0), hull);
        }

        if (isSpare)
            player.AddToStorage(hull);
        else
            player.port!.SellEquip(hull);

        var promised = Main(ShipFigures.Of(player.ship, hull));
        Assert.True(game.Orders.Do(isSpare ? game.Orders.ExchangingHull(hull, packsOld: false)
            : game.Orders.BuyingHull(hull)));
        Assert.Equal(promised, Main(ShipFigures.Of(player.ship)));

        // And back: what the mark gave goes with the hull.
        var plain = (Hull)Rig.Make(ItemType.Hull, size);
        player.AddToStorage(plain);
        promised = Main(ShipFigures.Of(player.ship, plain));
        Assert.True(game.Orders.Do(game.Orders.ExchangingHull(plain, packsOld: false)));
        Assert.Equal(promised, Main(ShipFigures.Of(player.ship)));

        static (int, int, int, int) Main(ShipFigures ship) =>
            (ship.PresentSpeed, ship.FreeSpace, ship.HullArmour, ship.Size);
    }

    [Fact]
    public void A_hull_without_mounts_promises_neither_shield_nor_artefact()
    {
        using var game = TestGame.Start();
        var player = game.Player;
        player.propMoney = 1_000_000;
        player.ship.Fit(ItemType.DefGenerator);
        player.ship.Fit(ItemType.ArtefactSpeed);
        var hull = Rig.Registry.CreateHull(900, 3, OwnerType.People, HullType.Transport, Hull.NoSeries, false);
        player.port!.SellEquip(hull);

        var promised = ShipFigures.Of(player.ship, hull);
        Assert.True(game.Orders.Do(game.Orders.BuyingHull(hull)));

        var now = ShipFigures.Of(player.ship);
        Assert.Equal((promised.PresentSpeed, promised.Fragility[0]), (now.PresentSpeed, now.Fragility[0]));
    }

    [Fact]
    public void A_shield_shows_in_what_gets_through()
    {
        using var game = TestGame.Start();
        var ship = game.Player.ship;
        var before = ShipFigures.Of(ship).Fragility;
        ship.AddDefGenerator(20, 1, OwnerType.People);
        Assert.All(before.Zip(ShipFigures.Of(ship).Fragility), kind => Assert.True(kind.Second < kind.First));
    }

    [Fact]
    public void An_item_is_offered_what_the_place_allows()
    {
        using var game = TestGame.Start();
        var player = game.Player;
        var radar = Rig.Make(ItemType.Radar);
        player.ship.AddItem(radar);
        radar.propDuration = 50;
        Assert.Equal([ItemOffer.Repair, ItemOffer.Pack, ItemOffer.Sell], ItemOffers.For(radar, player));

        var engine = player.ship.Engine!;
        Assert.Equal([ItemOffer.Remove, ItemOffer.Sell], ItemOffers.For(engine, player));
        Assert.Empty(ItemOffers.For(player.ship.propHull, player));
        Assert.Empty(ItemOffers.For(Rig.Registry.CreateQuestItem("ExampleAsteroid"), player)
            .Except([ItemOffer.Pack]));

        GameController.Instance.player!.CheatTakeOff();
        radar.SetPacked();
        Assert.Equal([ItemOffer.RepairWithKit, ItemOffer.Unpack, ItemOffer.Drop], ItemOffers.For(radar, player));
    }

    [Fact]
    public void Goods_have_their_own_filter_and_their_kind_does_not()
    {
        using var game = TestGame.Start();
        Assert.Equal(Filters.Goods, FitFilters.ItemToFilter(Rig.Registry.CreateGoods(ItemType.Food, 1)));
        Assert.Equal(Filters.Storage, FitFilters.ItemTypeToFilter(ItemType.Food));
        Assert.Equal(
            [Filters.Hull, Filters.Weapons, Filters.Artefacts, Filters.Hull, Filters.Storage],
            new[]
            {
                ItemType.Hull, ItemType.CustomWeapon, ItemType.ArtefactHull, ItemType.ArtefactBomb,
                ItemType.MicroModule,
            }.Select(FitFilters.ItemTypeToFilter));
        Assert.True(Filters.All.Allows(ItemType.Food) && !Filters.Engine.Allows(ItemType.Radar));
    }

    [Fact]
    public void Armour_eaten_by_acid_is_shown_as_it_is()
    {
        using var game = TestGame.Start();
        var player = game.Player;
        player.ship.propHull.hitProtect = 5;
        player.ship.AddStatusEffectStrength(StatusEffectType.Acid, 3, null);

        Assert.InRange(player.HullDef, 1, 4);
        Assert.Equal(player.HullDef, ShipFigures.Of(player.ship).HullArmour);
    }

    private static (string, string, bool?) Row(List<ComparedFact> rows, string key)
    {
        var row = rows.Single(row => row.Key == key);
        return (row.Old, row.New, row.IsBetter);
    }
}
