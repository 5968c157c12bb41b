namespace Vexils.Bench.Living;

/// <summary>Markets, shops, births, news and research, year by year: <c>economy [--seed 1] [--years 10]</c>.</summary>
internal sealed class EconomyBench
{
    private readonly Galaxy galaxy = Galaxy.Instance;
    private readonly YearTable table = new();
    private readonly HashSet<int> newsSeen = [];
    private readonly Dictionary<Planet, GovermentType> governments = [];
    private readonly HashSet<Equipment> waresOfLastYear = [];
    private readonly Dictionary<IHasSpaceport, int> emptyShopDays = [];
    private readonly Dictionary<(Planet, int), int> boundPriceDays = [];
    private int longestEmptyShop;
    private int longestBoundPrice;
    private int newestActor = SuperClass.GetLastId();
    private int births;
    private int news;
    private int revolutions;

    private IEnumerable<Planet> Markets =>
        galaxy.planetList.Where(planet => planet.owner is not (OwnerType.None or OwnerType.Rurer));

    private IEnumerable<SpaceBase> Stations => galaxy.starList.SelectMany(star => star.spaceBases);

    public static void Run(string[] args)
    {
        using var world = new HeadlessWorld();
        world.NewGame(args.Option("--seed", 1));
        new EconomyBench().Watch(world, args.Option("--years", 10));
    }

    private static double Percent<T>(IEnumerable<T> things, Func<T, bool> test) =>
        things.Select(thing => test(thing) ? 100.0 : 0).DefaultIfEmpty().Average();

    private void Watch(HeadlessWorld world, int years)
    {
        PrintYear();
        for (int year = 0; year < years; year++)
        {
            world.WatchYear(NoteDay);
            PrintYear();
        }

        PrintGoods();
        PrintShelves();
        Console.WriteLine($"longest empty shop days: {longestEmptyShop}");
        Console.WriteLine($"longest price at its bound days: {longestBoundPrice}");
    }

    private void NoteDay()
    {
        births += galaxy.allActors.Count(actor => actor.idCounter > newestActor);
        newestActor = SuperClass.GetLastId();
        news += ServiceLocator.Get<IPlanetNewsService>().GetAllNews().Count(item => newsSeen.Add(item.Id));

        foreach (var port in Markets.Concat<IHasSpaceport>(Stations))
        {
            emptyShopDays[port] = port.GetEquipmentList().Length == 0 ? emptyShopDays.GetValueOrDefault(port) + 1 : 0;
            longestEmptyShop = Math.Max(longestEmptyShop, emptyShopDays[port]);
        }

        foreach (var planet in Markets)
        {
            revolutions += governments.GetValueOrDefault(planet, planet.goverment) != planet.goverment ? 1 : 0;
            governments[planet] = planet.goverment;
            for (int goods = 0; goods < TShopGoods.LineCount; goods++)
            {
                int days = IsAtBound(planet, goods) ? boundPriceDays.GetValueOrDefault((planet, goods)) + 1 : 0;
                longestBoundPrice = Math.Max(longestBoundPrice, boundPriceDays[(planet, goods)] = days);
            }
        }
    }

    /// <summary>Within three percent of the least or the most that a market aims at, or beyond.</summary>
    private bool IsAtBound(Planet planet, int goods)
    {
        GoodsInfo info = galaxy.GetGoodsInfo((ItemType)goods);
        float price = planet.shopGoods[goods].costReal;
        return price <= info.MinCost * 1.03f || price >= info.MaxCost * 0.97f;
    }

    private void PrintYear()
    {
        var lines = Markets.SelectMany(planet => planet.shopGoods.Select((line, goods) => (planet, goods, line)))
            .ToList();
        var wares = Markets.SelectMany(planet => planet.equipmentShop).ToList();
        table.Print(
            ("markets", Markets.Count()),
            ("price%", lines.Average(at =>
                100.0 * at.line.costReal / GoodsConfig.Instance.mGoodsConst[at.goods].AverageCost)),
            ("bound%", Percent(lines, at => IsAtBound(at.planet, at.goods))),
            ("stock", Math.Round(lines.Average(at => at.line.count))),
            ("soldout%", Percent(lines, at => at.line.count == 0)),
            ("haul", Markets.Select(BestHaul).Order().ElementAt(Markets.Count() / 2)),
            ("shop", Markets.Average(planet => planet.equipmentShop.Count)),
            ("fresh%", Percent(wares, item => !waresOfLastYear.Contains(item))),
            ("armed%", Percent(Markets, planet => planet.equipmentShop.Exists(item => item is Weapon))),
            ("level", wares.Average(item => item.techLevel)),
            ("bases", Stations.Count()),
            ("baseshop", Stations.Average(station => station.equipmentShop.Count)),
            ("births", births),
            ("news", news),
            ("revolts", revolutions),
            ("inventions", Markets.Average(planet => planet.scientificProgress.mOpenInvention.Sum())),
            ("tech", galaxy.techLevel),
            ("capital", galaxy.vexilAverageCapital),
            ("richest", galaxy.vexilMaxCapital),
            ("laden%", Percent(galaxy.allActors.Where(IsMerchant), actor =>
                actor.ship.GetGoodsArray().Any(goods => goods.count > 0))),
            ("overfull%", Percent(galaxy.allActors, actor => actor.ship.FreeSpace() < 0)),
            ("items", ServiceLocator.Get<IItemService>().DebugCount()));
        births = news = revolutions = 0;
        waresOfLastYear.Clear();
        waresOfLastYear.UnionWith(wares);
    }

    /// <summary>The most that a hold of 150 earns from this planet to one in the same or a neighbouring star.</summary>
    private int BestHaul(Planet from)
    {
        const int hold = 150;
        Star[] near = [.. from.star.starDist.Take(4).Select(entry => entry.star)];
        return Markets.Where(to => near.Contains(to.star))
            .SelectMany(to => from.shopGoods.Zip(to.shopGoods))
            .Max(deal => Math.Min(hold, deal.First.count) * (deal.Second.costBuy - deal.First.costSale));
    }

    private static bool IsMerchant(Character actor) => actor.shipType is TShipType.Transport or TShipType.Vexil;

    private void PrintGoods()
    {
        Console.WriteLine(
            "goods      least usual  most | price: tenth median  ninth | stock: tenth median ninth | bound%");
        for (int goods = 0; goods < TShopGoods.LineCount; goods++)
        {
            GoodsInfo info = galaxy.GetGoodsInfo((ItemType)goods);
            Console.WriteLine(
                $"{(ItemType)goods,-10} {info.MinCost,5} {info.AverageCost,5} {info.MaxCost,5} | "
                + $"{Spread(planet => planet.shopGoods[goods].costSale),26} | "
                + $"{Spread(planet => planet.shopGoods[goods].count),25} | "
                + $"{Percent(Markets, planet => IsAtBound(planet, goods)),6:0}");
        }
    }

    private void PrintShelves()
    {
        foreach (var kind in Markets.SelectMany(planet => planet.equipmentShop).Select(KindOf).Distinct().Order())
        {
            double sellers = Percent(Markets, planet => planet.equipmentShop.Exists(item => KindOf(item) == kind));
            string amounts = Spread(planet => planet.equipmentShop.Count(item => KindOf(item) == kind));
            Console.WriteLine($"{kind,-13} sold on {sellers,3:0} % of planets; on a shelf {amounts}");
        }

        static string KindOf(Equipment item) => item is Weapon ? nameof(Weapon) : item.type.ToString();
    }

    private string Spread(Func<Planet, int> figure)
    {
        int[] all = [.. Markets.Select(figure).Order()];
        return $"{all[all.Length / 10],6} {all[all.Length / 2],6} {all[all.Length * 9 / 10],6}";
    }
}
