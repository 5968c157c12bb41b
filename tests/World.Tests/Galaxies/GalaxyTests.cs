namespace Vexils.World.Tests.Galaxies;

public sealed class GalaxyTests
{
    [Theory]
    [InlineData(10_000, 100)]
    [InlineData(25_000, 250)]
    [InlineData(26_100, 253)]
    public void Money_above_the_item_cost_grows_slowly(int averageCapital, int sum) =>
        Assert.Equal(sum, new Galaxy { vexilAverageCapital = averageCapital }.MiniMoney(OwnerType.People));

    [Theory]
    [InlineData(0, StandartCount.Zero)]
    [InlineData(62, StandartCount.Mini)]
    [InlineData(63, StandartCount.Small)]
    [InlineData(9000, StandartCount.Huge)]
    public void A_stock_halfway_between_two_sizes_is_the_larger(int food, StandartCount size) =>
        Assert.Equal(size, new Galaxy().GoodsCountToStandart(food, ItemType.Food));

    [Fact]
    public void Inflation_starts_from_the_first_prices_and_spares_narcotics()
    {
        GoodsConfig table = GoodsConfig.Instance;
        GoodsInfo first = table.mGoodsConst[(int)ItemType.Arms];
        var galaxy = new Galaxy { turn = 10_000 };
        galaxy.difLevelsArray[(int)DifficultyItem.dTrade] = DifLevel.Hard;

        galaxy.GoodsInflation();
        galaxy.GoodsInflation();

        GoodsInfo arms = galaxy.GetGoodsInfo(ItemType.Arms);
        Assert.Equal(first.AverageCost * table.kInflationMax, arms.AverageCost, 0.5f);
        Assert.Equal(first.MaxCnt * table.kStockMax, arms.MaxCnt, 0.5f);
        Assert.InRange(arms.MinCost, first.MinCost * table.kInflationMax + 1, arms.AverageCost - 1);
        Assert.InRange(arms.MaxCost, arms.AverageCost + 1, first.MaxCost * table.kInflationMax - 1);
        Assert.Equal(table.mGoodsConst[(int)ItemType.Narcotics], galaxy.GetGoodsInfo(ItemType.Narcotics));
        Assert.Equal(first, table.mGoodsConst[(int)ItemType.Arms]);
    }

    [Theory]
    [InlineData(6, new[] { 6, 6, 6, 6, 6 })]
    [InlineData(5, new[] { 6, 6, 6, 6 })]
    [InlineData(5, new[] { 5, 5, 6, 5, 5 })]
    [InlineData(4, new[] { 6, 5, 5, 5 })]
    [InlineData(1, new int[0])]
    public void The_tech_level_needs_several_planets(int level, int[] planets)
    {
        var galaxy = new Galaxy();
        foreach (var reached in planets)
        {
            var planet = new Planet { owner = OwnerType.Zur };
            planet.scientificProgress.mOpenInvention[(int)Invention.TechLevel] = reached;
            galaxy.planetList.Add(planet);
        }

        galaxy.CalcCurTechLevel();

        Assert.Equal(level, galaxy.techLevel);
    }

    [Theory]
    [InlineData(0, 0.02f)]
    [InlineData(63, 0.1f)]
    [InlineData(73, 1)]
    public void Living_stations_speed_research_up_to_a_limit(int alive, float bonus)
    {
        using var game = TestGame.Start();
        game.Galaxy.techLevelStations.ForEach(station => station.isAlive = station.indexInGalaxy < alive);

        Assert.Equal(bonus, game.Galaxy.TechLevelStationBonus(), 0.0001f);
    }

    [Fact]
    public void A_find_saves_the_days_that_it_says_and_research_ends_when_it_is_done()
    {
        var galaxy = new Galaxy();
        float day = galaxy.SBSpeed(RurerSeries.Zodire);

        galaxy.PassRurerItems(RurerSeries.Zodire, 20);
        float percent = galaxy.GetScienceResult(RurerSeries.Zodire).Percent;
        Assert.Equal(galaxy.DaysSavedByFind(RurerSeries.Zodire, 20), percent / day, 0.1f);
        Assert.True(percent > 0.5f);

        galaxy.PassRurerItems(RurerSeries.Zodire, 10_000);
        Assert.Equal(100, galaxy.GetScienceResult(RurerSeries.Zodire).Percent);
        Assert.True(galaxy.SBOpen(RurerSeries.Zodire));
        Assert.Equal(0, galaxy.DaysSavedByFind(RurerSeries.Zodire, 20));
        Assert.False(galaxy.SBOpen());
    }

    [Fact]
    public void An_overdue_debt_is_fined_once_and_forgiven_with_the_last_bank()
    {
        using var game = TestGame.Start();
        Player player = game.Player;
        (player.debt, player.debtDate, player.capital) = (1000, game.Galaxy.turn, 100_000);
        game.Galaxy.shipTypeCount[TShipType.BusinessCenter] = 1;

        game.Galaxy.BusinessCenterWork(player);
        game.Galaxy.BusinessCenterWork(player);

        Assert.Equal(1500, player.debt);
        Assert.InRange(player.debtDate - game.Galaxy.turn, 210, 450);
        var journal = ServiceLocator.Get<IPlayerMessageService>().GetMessages().Values.SelectMany(kind => kind);
        Assert.Contains(journal, message => message.text.Contains("1500") && !message.text.Contains('<'));

        game.Galaxy.shipTypeCount[TShipType.BusinessCenter] = 0;
        game.Galaxy.BusinessCenterWork(player);
        Assert.Equal((0, 0), (player.debt, player.debtCount));
    }

    [Fact]
    public void The_bank_writes_once_before_it_fines()
    {
        using var game = TestGame.Start();
        Player player = game.Player;
        (player.debt, player.debtDate) = (1234, game.Galaxy.turn + 40);
        game.Galaxy.shipTypeCount[TShipType.BusinessCenter] = 1;

        List<int> lettersByDay = [];
        for (; game.Galaxy.turn < player.debtDate; game.Galaxy.turn++)
        {
            game.Galaxy.BusinessCenterWork(player);
            lettersByDay.Add(ServiceLocator.Get<IPlayerMessageService>().GetMessages().Values
                .Sum(kind => kind.Count(message => message.text.Contains("1234") && !message.text.Contains('<'))));
        }

        Assert.Equal((0, 1, 1), (lettersByDay[9], lettersByDay[10], lettersByDay[^1]));
        Assert.Equal(1234, player.debt);
    }

    [Theory]
    [InlineData(400, 900, 0)]
    [InlineData(1500, 0, 500)]
    public void An_overdue_debt_is_taken_from_the_savings_first(int savings, int debtLeft, int savingsLeft)
    {
        using var game = TestGame.Start();
        Player player = game.Player;
        (player.debt, player.debtDate, player.deposit, player.capital) = (1000, game.Galaxy.turn, savings, 100_000);
        int purse = player.propMoney;
        game.Galaxy.shipTypeCount[TShipType.BusinessCenter] = 1;

        game.Galaxy.BusinessCenterWork(player);

        Assert.Equal((debtLeft, savingsLeft, purse), (player.debt, player.deposit, player.propMoney));
        Assert.Equal(debtLeft == 0, player.debtDate == 0);
    }

    [Fact]
    public void A_hole_never_leads_to_its_own_star_even_when_no_star_suits()
    {
        using var game = TestGame.Start();
        game.Galaxy.starList.ForEach(star => star.dayWithoutPlayer = 0);
        Star from = game.Player.CurrentStar;

        for (int i = 0; i < 1000; i++)
        {
            BlackHole hole = game.Galaxy.CreateBlackHole(from)!;
            Assert.NotSame(from, hole.Star2);
            Assert.InRange(hole.Pos2.Length() * GameConst.scene2elf / hole.Star2.diametr, 0.349f, 0.451f);
        }
    }

    [Fact]
    public void The_map_and_its_holes_come_back_from_a_save()
    {
        using var game = TestGame.Start();
        game.Galaxy.CreateBlackHole(game.Player.CurrentStar);
        game.Galaxy.News("Something happened", null);
        string Describe() => string.Join('\n', game.Galaxy.starList.Select(star =>
            $"{star} {star.position} {star.constellation.FId} {star.constellation.FRect} {star.starDist[5].star} "
            + $"{game.Galaxy.GetBlackHolesCount(star)} {game.Galaxy.newsId} {star.status.owners} "
            + string.Join(' ', star.allSpaceActorsList.Select(actor => actor.id))));
        string before = Describe();

        game.SaveAndLoad();

        Assert.Equal(before, Describe());
    }
}
