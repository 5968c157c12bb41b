namespace Vexils.World.Tests.Ships;

public sealed class StorageTests : IDisposable
{
    private readonly TestGame game = TestGame.Start();
    private readonly Ship ship;

    public StorageTests() => ship = Rig.BareShip(game.Player);

    public void Dispose() => game.Dispose();

    [Fact]
    public void Packed_things_take_no_room_until_fitted()
    {
        var engine = Rig.Make(ItemType.Engine, 40);
        engine.SetPacked();
        ship.AddItem(engine);
        ship.AddGoods(ItemType.Food, 30, 0);
        Assert.Equal(970, ship.FreeSpace());

        ship.EquipItem(engine);
        Assert.Equal(930, ship.FreeSpace());
    }

    [Theory]
    [InlineData(ItemType.Engine, true)]
    [InlineData(ItemType.Engine, false)]
    [InlineData(ItemType.Hull, true)]
    public void Bonus_points_leave_with_their_item(ItemType kind, bool fittedWhileChanged)
    {
        var item = ship.Fit(kind, 500);
        ship.UnEquip(fittedWhileChanged ? null : item);

        Assert.True(ship.storage.SetAkrin(Rig.Module(module => module.special && module[BonusItem.Speed] > 0), item));
        Assert.True(ship.SetMicromodule(Rig.Module(module => !module.special && module[BonusItem.Skill1] > 0), item));
        Assert.Equal(fittedWhileChanged, ship.CalcSpecialBonus(BonusItem.Speed) > 0);
        ship.EquipItem(item);
        Assert.Equal(item.CalcSpecialBonus(BonusItem.Speed), ship.CalcSpecialBonus(BonusItem.Speed));
        ship.Fit(kind, 500);

        Assert.All(ship.storage.bonuses, points => Assert.Equal(0, points));
    }

    [Fact]
    public void A_full_rack_destroys_its_weakest_weapon_but_arranging_does_not()
    {
        ship.LimitSlots(SlotType.Weapon, 2);
        var weak = ship.Fit(ItemType.Blaster, level: 1);
        var middling = ship.Fit(ItemType.Blaster, level: 4);
        var strong = ship.Fit(ItemType.Blaster, level: 8);
        Assert.False(ship.Contains(weak) || Rig.Registry.ItemExists(weak));

        ship.AddItem(Rig.Make(ItemType.Blaster, level: 1));
        ship.ArrangeEquipments(EvaluateType.EffOnly, TShipType.Vexil, 0);

        Assert.Equal([strong, middling], ship.GetEquipedWeapons());
        Assert.Equal(3, ship.GetWeapons().Count);
    }

    [Fact]
    public void Slots_that_an_artefact_gave_go_with_it()
    {
        ship.LimitSlots(SlotType.Artefact, 1);
        var robot = ship.Fit(ItemType.RepairRobot);
        var artefactor = ship.Fit(ItemType.ArtArtefactor);
        ship.Fit(ItemType.ArtefactHull).slotNum = 1;
        var last = ship.Fit(ItemType.ArtefactSpeed);
        last.slotNum = 2;
        Assert.False(robot.explotable);

        ship.UnEquip(artefactor);

        Assert.Equal(ItemType.ArtefactHull, Assert.Single(ship.GetEquipedArtefacts()).type);
        Assert.True(ship.storage.ValidateStorage());
    }

    [Fact]
    public void A_packed_stack_takes_only_what_fits()
    {
        var packed = Rig.Registry.CreateProtoplasm(400, false);
        packed.SetPacked();
        ship.AddItem(packed);

        ship.AddItem(Rig.Registry.CreateProtoplasm(300, false));
        ship.AddItem(Rig.Registry.CreateProtoplasm(50, false));

        Assert.Equal((500, 750, 750), (packed.count, ship.NodesInStorage(), ship.FreeSpace()));
    }

    [Fact]
    public void Goods_keep_their_average_worth_and_cannot_be_overdrawn()
    {
        ship.AddGoods(ItemType.Luxury, 10, 77);

        ship.RemoveGoods(ItemType.Luxury, 4);
        ship.RemoveGoods(ItemType.Luxury, 7);

        var worth = 6 * game.Galaxy.GetGoodsInfo(ItemType.Luxury).AverageCost;
        Assert.Equal(new TShipGoods { count = 6, cost = worth, buyCount = 6, buyCost = 45 },
            ship.GetGoods(ItemType.Luxury));
        Assert.Single(game.TakeErrors());
    }

    [Fact]
    public void A_crowded_ship_gives_up_spares_first_and_never_its_engine()
    {
        ship.Fit(ItemType.Engine);
        Assert.Same(ship.propHull, ship.SeekUselessEquipment(TShipType.Vexil));
        var radar = ship.Fit(ItemType.Radar, level: 1);
        Assert.Same(radar, ship.SeekUselessEquipment(TShipType.Vexil));
        var spare = Rig.Make(ItemType.Engine, level: 8);
        ship.AddItem(spare);
        Assert.Same(spare, ship.SeekUselessEquipment(TShipType.Vexil));
    }

    [Fact]
    public void A_damaged_hold_is_mended_on_loading_and_stays_mended()
    {
        var gun = (Weapon)ship.Fit(ItemType.Blaster);
        ship.RemoveFromStorage(ship.propHull, true);
        ship.storage.weaponList.AddRange([null!, gun, null!]);

        // Ten of each were bought once: all of the one are gone, and six of the other.
        ship.storage.UpdateGoodsInfo(ItemType.Luxury, 100, 10);
        ship.AddGoods(ItemType.Food, 4, 40);
        ship.storage.UpdateGoodsInfo(ItemType.Food, 60, 6);

        game.SaveAndLoad();
        Assert.Single(game.TakeErrors());
        game.SaveAndLoad();

        var loaded = game.Player.ship;
        Assert.Equal((gun.id, 80), (Assert.Single(loaded.GetWeapons()).id, loaded.propHull.series));
        Assert.True(Rig.Registry.ItemExists(loaded.propHull));
        Assert.Equal(default, loaded.GetGoods(ItemType.Luxury));
        Assert.Equal((4, 40), (loaded.GetGoods(ItemType.Food).buyCount, loaded.GetGoods(ItemType.Food).buyCost));
    }
}
