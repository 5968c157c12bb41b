namespace Vexils.Bench.Living;

/// <summary>
/// Plays the player as a trader who looks two flights ahead, never flies empty if a cargo pays, and keeps what would
/// sell at a loss while somebody near pays more. In port he mends what is worn, and changes engine and hull for better
/// ones as soon as enough is left for the next load.
/// </summary>
internal sealed class TradingCaptain(HeadlessWorld world, Player player)
{
    private const double DaysInPort = 1;

    /// <summary>Nobody can live by trade without it.</summary>
    private const int Stake = 800;

    private readonly Galaxy galaxy = Galaxy.Instance;
    private readonly int start = Galaxy.Instance.turn;
    private readonly List<double> returns = [];
    private int deaths;
    private int investment;

    private static IPlayerControllerService Orders => ServiceLocator.Get<IPlayerControllerService>();

    private int Day => galaxy.turn - start;

    /// <summary>Money, and the cargo at average prices.</summary>
    private int Worth => player.propMoney + player.ship.GetGoodsArray().Sum(goods => goods.cost);

    /// <param name="chart">
    /// What the next constellation costs; the day is printed when the captain could pay that.
    /// </param>
    public void Play(int days, int chart, Action<string, double> print)
    {
        int repairs = 0;
        HashSet<string> told = [];
        Queue<int> marks = new([0, 10, 30, 60, 100, 200, 300]);
        Planet home = player.CurrentStar.planetList.First(planet => planet.inNormalOwner);
        player.CheatLand(home);
        Sell(home);
        while (Day < days)
        {
            while (marks.Count > 0 && Day >= marks.Peek())
                print($"trade.worth{marks.Dequeue()}", Worth + investment);

            if (player.propMoney >= chart && told.Add("dayOf.chart"))
                print("trade.dayOf.chart", Day);

            int beforeRepairs = player.propMoney;
            if (Orders.WornPartsToRepair().Count > 0)
                Orders.Do(Orders.RepairingAll());
            repairs += beforeRepairs - player.propMoney;
            var affordable = Improvements();
            foreach (var type in affordable.Select(offer => offer.Ware.type).Where(type => told.Add($"dayOf.{type}")))
                print($"trade.dayOf.{type}", Day);
            if (affordable.FirstOrDefault() is ({ } shop, { } ware) && Go(shop, days) && Buy(ware)
                && told.Add($"bought.{ware.type}"))
            {
                print($"trade.bought.{ware.type}", Day);
            }

            if (NextMarket() is { } market)
                CarryTo(market, days);
            else
                world.PlayDayRefusing();
        }

        // Whoever never could counts as the last: a median of the lucky ones alone would come too early.
        foreach (string goal in new[] { "dayOf.Hull", "dayOf.chart" }.Where(told.Add))
            print($"trade.{goal}", days);

        double[] sorted = [.. returns.Order()];
        print("trade.first%", returns.FirstOrDefault());
        print("trade.best%", sorted.LastOrDefault());
        print("trade.trips", sorted.Length);
        print("trade.gain%", sorted.Length == 0 ? 0 : sorted[sorted.Length / 2]);
        print("trade.deaths", deaths);
        print("trade.repairs", repairs);
    }

    /// <summary>
    /// The clearly better engines and hulls in reach that leave enough for the next load, the cheapest first.
    /// </summary>
    private List<(IHasSpaceport Port, Equipment Ware)> Improvements()
    {
        int purse = player.propMoney - Stake;
        return [.. Markets().Select(planet => planet.star).Distinct().SelectMany(star => star.GetAllPorts())
            .Where(port => port.Owner is not (OwnerType.None or OwnerType.Rurer or OwnerType.PirateClan)
                && port is not Planet { inNormalOwner: false } && port.IsLandingAllowed(player))
            .SelectMany(port => port.GetEquipmentList(), (port, ware) => (Port: port, Ware: ware))
            .Where(offer => offer.Ware switch
            {
                World.Items.Devices.Engine engine => engine.speed >= 1.15f * player.ship.EngineSpeed
                    && engine.GetSize() - player.ship.Engine!.GetSize() <= player.ship.FreeSpace()
                    && engine.PriceBuy() <= purse + Orders.SellCost(player.ship.Engine),
                Hull hull => hull.size >= 1.25f * player.ship.HullSize
                    && hull.PriceBuy() <= purse + Orders.propHullCost,
                _ => false,
            })
            .OrderBy(offer => offer.Ware.PriceBuy())];
    }

    private bool Buy(Equipment ware)
    {
        int purse = player.propMoney;
        bool isBought = Orders.Do(ware is Hull hull
            ? Orders.BuyingHull(hull) : Orders.BuyingAndFitting(ware, player.ship.Engine, fate: OldItem.IsSold));
        investment += purse - player.propMoney;
        return isBought;
    }

    private void CarryTo(Planet market, int days)
    {
        int stake = Worth;
        if (player.port is Planet here)
        {
            foreach (var (goods, count, _) in Load(here, market))
                Orders.Do(Orders.BuyingGoods(goods, count));
        }

        bool isLaden = Worth > player.propMoney;
        if (!Go(market, days))
            return;

        Sell(market);
        if (isLaden)
            returns.Add(100.0 * (Worth - stake) / stake);
    }

    private void Sell(Planet market)
    {
        for (var goods = ItemType.Food; goods <= ItemType.Narcotics; goods++)
        {
            var held = player.ship.GetGoods(goods);
            int price = Pays(market, goods);
            bool isLoss = price < held.PaidEach;
            if (held.count > 0 && price > 0 && !(isLoss && Markets().Exists(other => Pays(other, goods) > 1.1 * price)))
                Orders.Do(Orders.SellingGoods(goods, held.count));
        }
    }

    /// <returns>0 where the goods are forbidden.</returns>
    private int Pays(Planet market, ItemType goods) =>
        market.Permits(goods) ? player.ShopGoodsSellPrice(goods, market) : 0;

    /// <summary>What to buy here for there, the best margin first, until purse or hold is full.</summary>
    private List<(ItemType Goods, int Count, int Gain)> Load(Planet from, Planet to)
    {
        int purse = player.propMoney;
        int room = player.ship.FreeSpace();
        List<(ItemType, int, int)> load = [];
        foreach (var goods in Enumerable.Range(0, TShopGoods.LineCount).Select(kind => (ItemType)kind)
            .Where(goods => from.Permits(goods) && Pays(to, goods) > from.GetGoods(goods).costSale)
            .OrderByDescending(goods => (double)Pays(to, goods) / from.GetGoods(goods).costSale))
        {
            var line = from.GetGoods(goods);
            int count = Math.Min(Math.Min(purse / line.costSale, line.count), room);
            (purse, room) = (purse - count * line.costSale, room - count);
            if (count > 0)
                load.Add((goods, count, count * (Pays(to, goods) - line.costSale)));
        }

        return load;
    }

    private List<Planet> Markets() => galaxy.planetList.FindAll(planet => planet.star.VisibleOnMap
        && planet.inNormalOwner && planet.star.status is { owners: StarOwners.Normals, battle: false }
        && planet.RelationToActorType(player) > RelationType.Bad
        && Galaxy.ParsecDistance(player.CurrentStar, planet.star) <= player.ship.JumpReach);

    /// <summary>The first stop of the one or two flights that promise most a day.</summary>
    private Planet? NextMarket()
    {
        var markets = Markets();
        Planet? best = null;
        double most = 0;
        foreach (var first in markets.Where(first => first != player.port))
        {
            double days = Days(player.CurrentStar, first.star);
            double gain = 0;
            if (player.port is Planet { inNormalOwner: true } here)
            {
                gain = Gain(here, first);
                for (var goods = ItemType.Food; goods <= ItemType.Narcotics; goods++)
                    gain += player.ship.GetGoodsCount(goods) * (Pays(first, goods) - Pays(here, goods));
            }

            Consider(first, gain / days);
            foreach (var second in markets.Where(second => second != first
                && Galaxy.ParsecDistance(first.star, second.star) <= player.ship.JumpReach))
            {
                Consider(first, (gain + Gain(first, second)) / (days + Days(first.star, second.star)));
            }
        }

        return best;

        void Consider(Planet first, double gain)
        {
            if (gain > most)
                (most, best) = (gain, first);
        }

        int Gain(Planet from, Planet to) => Load(from, to).Sum(part => part.Gain);
    }

    private double Days(Star from, Star to)
    {
        float radius = from.diametr * GameConst.elf2scene / 2;
        return DaysInPort + (from == to ? 0.7 * radius : 1.7 * radius) / Math.Max(0.1f, player.ship.Speed());
    }

    /// <returns>False when something came between.</returns>
    private bool Go(IHasSpaceport goal, int days)
    {
        const int Patience = 60;
        if (player.port == goal)
            return true;

        if (player.IsLanded())
            player.CheatTakeOff();
        for (int day = 0; day < Patience && Day < days && player.isAlive && player.port != goal; day++)
        {
            if (player.inWarp)
                Orders.ArriveAfterJump();
            if (player.CurrentStar == goal.GetStar())
                Orders.SetOrderLand(goal);
            else if (player.OrderType != GlobalTaskType.JumpToStar)
                Orders.SetJumpToStar(goal.GetStar(), false);
            world.PlayDayRefusing();
        }

        if (!player.isAlive)
        {
            deaths++;
            player.RessurectInPort(player.CurrentStar.FindFirstNormalResidentalPlanet()!);
        }

        bool arrived = player.port == goal;
        if (!player.IsLanded())
            player.CheatLand(goal);
        player.ship.Refuel();
        return arrived;
    }
}
