namespace Vexils.World.Tests.Orders;

public sealed class WorkshopTests : IDisposable
{
    private readonly TestGame game = TestGame.Start();

    private Player Player => game.Player;

    private IPlayerControllerService Orders => game.Orders;

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_module_is_used_up_and_stays_in_its_item_for_good()
    {
        var laser = Player.ship.GetEquipedWeapons()[0];
        var (range, price) = (laser.radius, laser.SaleCost(0));
        var numbers = Enumerable.Range(0, MicromoduleConfig.Instance.mMicroModuls.Length).ToList();
        var longer = Aboard(numbers.First(number =>
            Equipment.ModuleInfo(number)[BonusItem.WRadius] > 0 && MicroModule.MayAddToItem(number, laser)));
        var alien = Aboard(numbers.First(number => !MicroModule.MayAddToItem(number, laser)));

        var preview = ItemComparison.WithModule(longer, laser, part => part.SaleCost(0))!;
        Assert.Equal($"{price}", preview.Single(row => row.Key == ItemFacts.Price).New);
        Assert.False(Orders.Do(Orders.BuildingIn(alien, laser)));
        Assert.True(Orders.Do(Orders.BuildingIn(longer, laser)));

        Assert.True(laser.radius > range);
        Assert.Equal(price, laser.SaleCost(0));
        Assert.Equal((true, false), (Player.ship.Contains(alien), Player.ship.Contains(longer)));
        Assert.False(Orders.Do(Orders.BuildingIn(Aboard(longer.GetMicromodule()), laser)));
    }

    [Fact]
    public void One_item_takes_three_upgrades_and_none_beyond_is_paid()
    {
        Player.propMoney = 1_000_000;
        var engine = Player.ship.Engine!;
        Deed Both() => Orders.Upgrading(
            engine, SpecialistLevel.Low, UpgradeItemFeature.EngineJump, UpgradeItemFeature.EngineSpeed);
        int price = Both().Price.Credits;

        Assert.True(Orders.Do(Both()));
        Assert.False(Orders.Do(Both()));

        Assert.Equal((2, 1_000_000 - price), (engine.researchLevel, Player.propMoney));
        Assert.True(Orders.Do(Orders.Upgrading(engine, UpgradeItemFeature.EngineJump, SpecialistLevel.Low)));
    }

    [Fact]
    public void A_section_pays_twice_for_its_own_machine_and_gets_on_faster_by_either()
    {
        var (own, other) = (Find(RurerSeries.Zodire), Find(RurerSeries.Ravuvu));
        Assert.False(Orders.Do(Orders.HandingIn(own, RurerSeries.Zodire)));
        LandAtScienceBase();

        foreach (var (find, factor) in new[] { (own, 2), (other, 1) })
        {
            var (money, days) = (Player.propMoney, game.Galaxy.DaysLeft(RurerSeries.Zodire));
            int price = find.GetCost() * factor;
            int saved = game.Galaxy.DaysSavedByFind(RurerSeries.Zodire, find.GetSize());

            Assert.True(Orders.Do(Orders.HandingIn(find, RurerSeries.Zodire)));

            Assert.Equal(money + price, Player.propMoney);
            Assert.InRange(game.Galaxy.DaysLeft(RurerSeries.Zodire), days - saved - 1, days - saved + 1);
            Assert.False(Player.ship.Contains(find));
        }
    }

    [Fact]
    public void Scrap_becomes_programs_and_what_is_too_much_counts_on()
    {
        LandAtScienceBase();
        int needed = game.Galaxy.GetNeedRurerToJammerProgramReserchCount();
        Assert.False(Orders.Do(Orders.SpendingOnProgram([])));
        Assert.False(Orders.Do(Orders.TakingProgram()));

        List<UselessItem> finds = [];
        while (finds.Sum(find => find.GetSize()) < 4 * needed)
            finds.Add(Find(RurerSeries.Ravuvu));
        int extra = finds.Sum(find => find.GetSize()) - 3 * needed;
        Assert.True(Orders.Do(Orders.SpendingOnProgram(finds)));
        Assert.Empty(KlingScrap.Aboard(Player.ship));

        int room = Player.ship.FreeSpace();
        Player.AddGoods(ItemType.Food, room, 0);
        Assert.False(Orders.Do(Orders.TakingProgram()));
        Player.RemoveGoodsFromStorage(ItemType.Food, room);

        List<JammerProgram> taken = [];
        for (int i = 0; i < 3; i++)
            Assert.True(Orders.Do(Orders.TakingProgram(taken.Add)));
        Assert.Equal(taken, Player.ship.GetAllProgram());

        // A hold has places for three.
        Assert.False(Orders.Do(Orders.TakingProgram()));
        Assert.Equal(extra, game.Galaxy.GetRurerToJammerProgramReserchCount());
    }

    [Fact]
    public void Scientists_leave_a_storys_cargo_alone()
    {
        LandAtScienceBase();
        var cargo = Find(RurerSeries.Ravuvu);
        var declared = new ScenarioItem();
        declared.Link(cargo);

        Assert.Empty(KlingScrap.Aboard(Player.ship));
        Assert.DoesNotContain(cargo, KlingScrap.KlingWorkAboard(Player.ship));
        Assert.False(Orders.Do(Orders.HandingIn(cargo, RurerSeries.Ravuvu)));
        Assert.False(Orders.Do(Orders.SpendingOnProgram([cargo])));

        declared.Release();
        Assert.True(Orders.Do(Orders.SpendingOnProgram([cargo])));
    }

    private void LandAtScienceBase()
    {
        var station = game.Galaxy.allActors.OfType<SpaceBase>().First(port => port.shipType == TShipType.ScienceBase);
        Player.SetPort(station);
    }

    private MicroModule Aboard(int number)
    {
        var module = ServiceLocator.Get<IItemService>().CreateMicroModule(number);
        Player.AddToStorage(module);
        return module;
    }

    private UselessItem Find(RurerSeries series)
    {
        var find = ServiceLocator.Get<IItemService>().CreateUselessItem("Remains", series, 7);
        Player.AddToStorage(find);
        return find;
    }
}
