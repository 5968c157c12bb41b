namespace Vexils.Bench.Living;

/// <summary>
/// Plays the player as a trader who always takes the run that promises most a day, and does in port what a player can:
/// sells, mends what is worn, and changes engine and hull for better ones as soon as enough is left for the next load.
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

    private static IPlayerControllerService Orders => ServiceLocator.Get<IPlayerControllerService>();

    private int Day => galaxy.turn - start;

    /// <param name="chart">What the next constellation costs; the day is printed when the captain could pay that.</param>
    public void Play(int days, int chart, Action<string, double> print)
    {
        int repairs = 0;
        HashSet<string> bought = [];
        Queue<int> marks = new([0, 10, 30, 60, 100, 200, 300]);
        player.CheatLand(player.CurrentStar.planetList.Find(planet => planet.inNormalOwner)
            ?? (IHasSpaceport)player.CurrentStar.spaceBases[0]);
        while (Day < days)
        {
            SellAll();
            while (marks.Count > 0 && Day >= marks.Peek())
                print($"trade.worth{marks.Dequeue()}", player.propMoney);

            if (player.propMoney >= chart && bought.Add("chart"))
                print("trade.dayOf.chart", Day);

            int beforeRepairs = player.propMoney;
            if (Orders.WornPartsToRepair().Count > 0)
                Orders.Do(Orders.RepairingAll());
            repairs += beforeRepairs - player.propMoney;
            if (Improvement() is { } offer && Go(offer.Port, days) && Buy(offer.Ware)
                && bought.Add($"{offer.Ware.type}"))
            {
                print($"trade.bought.{offer.Ware.type}", Day);
            }

            if (Plan() is not { } plan)
                world.PlayDayRefusing();
            else if (Go(plan.From, days))
                Carry(plan, days);
        }

        double[] sorted = [.. returns.Order()];
        print("trade.first%", returns.FirstOrDefault());
        print("trade.best%", sorted.LastOrDefault());
        print("trade.trips", sorted.Length);
        print("trade.gain%", sorted.Length == 0 ? 0 : sorted[sorted.Length / 2]);
        print("trade.deaths", deaths);
        print("trade.repairs", repairs);
    }

    /// <summary>The cheapest engine or hull in reach that is clearly better and leaves enough for the next load.</summary>
    private (IHasSpaceport Port, Equipment Ware)? Improvement()
    {
        int purse = player.propMoney - Stake;
        return Markets().Select(planet => planet.star).Distinct().SelectMany(star => star.GetAllPorts())
            .Where(port => port.Owner is not (OwnerType.None or OwnerType.Rurer or OwnerType.PirateClan)
                && port is not Planet { inNormalOwner: false })
            .SelectMany(port => port.GetEquipmentList(), (port, ware) => (Port: port, Ware: ware))
            .Where(offer => offer.Ware switch
            {
                World.Items.Devices.Engine engine => engine.speed >= 1.1f * player.ship.EngineSpeed
                    && engine.GetSize() - player.ship.Engine!.GetSize() <= player.ship.FreeSpace()
                    && engine.PriceBuy() <= purse + Orders.SellCost(player.ship.Engine),
                Hull hull => hull.size >= 1.25f * player.ship.HullSize
                    && hull.PriceBuy() <= purse + Orders.propHullCost,
                _ => false,
            })
            .OrderBy(offer => offer.Ware.PriceBuy()).Select(offer => ((IHasSpaceport, Equipment)?)offer)
            .FirstOrDefault();
    }

    private bool Buy(Equipment ware) => Orders.Do(ware is Hull hull
        ? Orders.BuyingHull(hull) : Orders.BuyingAndFitting(ware, player.ship.Engine, fate: OldItem.IsSold));

    private static bool Permits(Planet planet, ItemType goods) =>
        GoodsConfig.Instance.GoodsPermit(planet.goverment, planet.race, goods);

    private void Carry((Planet From, Planet To, ItemType Goods) plan, int days)
    {
        int stake = player.propMoney;
        if (!Orders.Do(Orders.BuyingGoods(plan.Goods, Affordable(plan.From, plan.Goods))))
            return;

        if (Go(plan.To, days))
        {
            SellAll();
            returns.Add(100.0 * (player.propMoney - stake) / stake);
        }
    }

    private void SellAll()
    {
        if (player.port is not Planet { inNormalOwner: true } planet)
            return;

        for (var goods = ItemType.Food; goods <= ItemType.Narcotics; goods++)
        {
            if (player.ship.GetGoodsCount(goods) is > 0 and var count && Permits(planet, goods))
                Orders.Do(Orders.SellingGoods(goods, count));
        }
    }

    private int Affordable(Planet from, ItemType goods) => Math.Min(
        Math.Min(player.propMoney / Math.Max(1, from.shopGoods[(int)goods].costSale), from.shopGoods[(int)goods].count),
        player.ship.FreeSpace());

    private List<Planet> Markets() => galaxy.planetList.FindAll(planet => planet.star.VisibleOnMap
        && planet.inNormalOwner && planet.star.status is { owners: StarOwners.Normals, battle: false }
        && planet.RelationToActorType(player) > RelationType.Bad
        && Galaxy.ParsecDistance(player.CurrentStar, planet.star) <= player.ship.JumpReach);

    private (Planet From, Planet To, ItemType Goods)? Plan()
    {
        float reach = player.ship.JumpReach;
        var markets = Markets();
        (Planet, Planet, ItemType)? best = null;
        double most = 0;
        foreach (var from in markets)
        {
            double way = from == player.port ? 0 : Days(player.CurrentStar, from.star);
            foreach (var to in markets.Where(to => to != from && Galaxy.ParsecDistance(from.star, to.star) <= reach))
            {
                for (var goods = ItemType.Food; goods <= ItemType.Narcotics; goods++)
                {
                    double gain = Affordable(from, goods) / (way + Days(from.star, to.star))
                        * (player.ShopGoodsSellPrice(goods, to) - from.shopGoods[(int)goods].costSale);
                    if (gain > most && Permits(from, goods) && Permits(to, goods))
                        (most, best) = (gain, (from, to, goods));
                }
            }
        }

        return best;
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
