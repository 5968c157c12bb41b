using Vexils.Bench.Measuring;

namespace Vexils.Bench.Living;

/// <summary>
/// Whether trade is worth the stop: <c>trips [--seed 1] [--seeds 1] [--days 65]</c>. A beginner flies from port to
/// port. Wherever he lands, the best load is looked for that can be found with what the game has shown: the markets of
/// this star, what other stars paid when he left them, and the news of shortages. It stands beside what parcels pay for
/// as many days.
/// </summary>
internal sealed class TripBench
{
    private const int FirstDay = 10, LastDay = 40;

    private readonly HeadlessWorld world = new();
    private readonly Galaxy galaxy;
    private readonly Player player;
    private readonly int start;

    private TripBench(int seed)
    {
        player = world.NewGame(seed, CharacterType.Corsair);
        galaxy = Galaxy.Instance;
        start = galaxy.turn;
    }

    private static IPlayerControllerService Orders => ServiceLocator.Get<IPlayerControllerService>();

    private int Day => galaxy.turn - start;

    /// <summary>What whoever was led through the first hour has by then.</summary>
    private int Purse => Day < FirstDay ? 2500 : 8000;

    private List<Planet> Markets => galaxy.planetList.FindAll(planet => planet != player.port && planet.inNormalOwner
        && planet.star is { VisibleOnMap: true, status.owners: StarOwners.Normals } && planet.IsLandingAllowed(player)
        && Journey.DaysTo(player, planet) > 0);

    public static void Run(string[] args)
    {
        foreach (var seed in args.Seeds())
        {
            var bench = new TripBench(seed);
            bench.Live(seed, args.Option("--days", 65));
            bench.world.Dispose();
        }
    }

    private void Live(int seed, int days)
    {
        List<double> parcels = [], trips = [];
        HashSet<Planet> seen = [];
        player.CheatLand(player.CurrentStar.planetList.First(planet => planet.inNormalOwner));
        for (var goods = ItemType.Food; goods <= ItemType.Narcotics; goods++)
            Orders.Do(Orders.SellingGoods(goods, player.ship.GetGoodsCount(goods)));
        while (Day < days && player.port is Planet here)
        {
            seen.Add(here);
            player.propMoney = Purse;
            player.CalcCapital();
            if (ServiceLocator.Get<IQuestService>().CreateNewQuest(here, player, out var offer, out _)
                && offer is { type: QuestType.SendLetter, obj: Planet addressee })
            {
                parcels.Add((double)offer.summ / DaysTo(addressee));
            }

            if (Day is >= FirstDay and <= LastDay)
                trips.Add(BestTrip(here));
            GoTo(Markets.MinBy(planet => DaysTo(planet) + (seen.Contains(planet) ? FirstDay : 0))!);
        }

        // Strangers are trusted with none, and now and then no port at home has any either.
        if (parcels.Count == 0)
            return;
        Figure.Print(seed, 0, "parcel.day", parcels.Average());
        foreach (double gain in trips)
            Figure.Print(seed, 0, "trip.parcel%", 100 * gain / parcels.Average());
    }

    /// <summary>With a day in port.</summary>
    private int DaysTo(Planet planet) => Journey.DaysTo(player, planet) + 1;

    /// <returns>What it really earns a day.</returns>
    private double BestTrip(Planet here)
    {
        var known = KnownPrice.Elsewhere(player).ToDictionary(price => (price.Port, price.Goods), price => price.Pays);
        return Markets.Select(to => Trip(here, to, goods => to.shopGoodsDecay[(int)goods] > 0 ? Pays(to, goods)
            : known.GetValueOrDefault((to, goods)))).MaxBy(trip => trip.Hoped).Gain;
    }

    private int Pays(Planet market, ItemType goods) => player.ShopGoodsSellPrice(goods, market);

    private (double Hoped, double Gain) Trip(Planet from, Planet to, Func<ItemType, int> price)
    {
        int purse = player.propMoney, room = player.ship.FreeSpace();
        double hoped = 0, gain = 0;
        foreach (var goods in Enumerable.Range(0, TShopGoods.LineCount).Select(kind => (ItemType)kind)
            .Where(goods => from.Permits(goods) && to.Permits(goods))
            .OrderByDescending(goods => price(goods) - from.GetGoods(goods).costSale))
        {
            var line = from.GetGoods(goods);
            int count = price(goods) <= line.costSale ? 0 : Math.Min(Math.Min(purse / line.costSale, line.count), room);
            (purse, room) = (purse - count * line.costSale, room - count);
            hoped += count * (price(goods) - line.costSale);
            gain += count * (Pays(to, goods) - line.costSale);
        }

        return (hoped / DaysTo(to), gain / DaysTo(to));
    }

    private void GoTo(Planet goal)
    {
        const int Patience = 60;
        player.CheatTakeOff();
        for (int day = 0; day < Patience && player.port != goal; day++)
        {
            player.isGod = true;
            player.ship.Refuel();
            if (player.inWarp)
                Orders.ArriveAfterJump();
            if (player.CurrentStar == goal.star)
                Orders.SetOrderLand(goal);
            else if (player.OrderType != GlobalTaskType.JumpToStar)
                Orders.SetJumpToStar(goal.star, false);
            world.PlayDayRefusing();
        }

        if (player.port != goal)
            player.CheatLand(goal);
    }
}
