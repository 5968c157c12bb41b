namespace Vexils.Bench.Living;

/// <summary>Plays the player as a trader who always takes the run that promises most a day.</summary>
internal sealed class TradingCaptain(HeadlessWorld world, Player player)
{
    private const double DaysInPort = 1;

    private readonly Galaxy galaxy = Galaxy.Instance;
    private readonly int start = Galaxy.Instance.turn;
    private readonly List<double> returns = [];
    private int deaths;

    private int Day => galaxy.turn - start;

    /// <param name="wishes">Prices, of which the day is printed when the captain could pay them.</param>
    public void Play(int days, Dictionary<string, double> wishes, Action<string, double> print)
    {
        Queue<int> marks = new([0, 10, 30, 60, 100, 200, 300]);
        player.CheatLand(player.CurrentStar.planetList.Find(planet => planet.inNormalOwner)
            ?? (IHasSpaceport)player.CurrentStar.spaceBases[0]);
        while (Day < days)
        {
            SellAll();
            while (marks.Count > 0 && Day >= marks.Peek())
                print($"trade.worth{marks.Dequeue()}", player.propMoney);

            foreach (var (wish, _) in wishes.Where(wish => wish.Value <= player.propMoney).ToList())
            {
                print($"trade.dayOf.{wish}", Day);
                wishes.Remove(wish);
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
    }

    private static bool Permits(Planet planet, ItemType goods) =>
        GoodsConfig.Instance.GoodsPermit(planet.goverment, planet.race, goods);

    private void Carry((Planet From, Planet To, ItemType Goods) plan, int days)
    {
        int price = plan.From.shopGoods[(int)plan.Goods].costSale;
        int count = Affordable(plan.From, plan.Goods);
        if (count < 1 || !plan.From.BuyGoods(new Goods(plan.Goods, count)))
            return;

        int stake = player.propMoney;
        player.propMoney -= count * price;
        player.AddGoodsTostorage(plan.Goods, count, count * price);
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
            if (player.ship.GetGoods(goods).count > 0 && Permits(planet, goods))
                player.SellGoods(goods, player.ship.GetGoods(goods).count);
        }
    }

    private int Affordable(Planet from, ItemType goods) => Math.Min(
        Math.Min(player.propMoney / Math.Max(1, from.shopGoods[(int)goods].costSale), from.shopGoods[(int)goods].count),
        player.ship.FreeSpace());

    private (Planet From, Planet To, ItemType Goods)? Plan()
    {
        float reach = player.ship.JumpReach;
        List<Planet> markets = [.. galaxy.planetList.Where(planet => planet.star.VisibleOnMap && planet.inNormalOwner
            && planet.star.status is { owners: StarOwners.Normals, battle: false }
            && planet.RelationToActorType(player) > RelationType.Bad
            && Galaxy.ParsecDistance(player.CurrentStar, planet.star) <= reach)];
        (Planet, Planet, ItemType)? best = null;
        double most = 0;
        foreach (Planet from in markets)
        {
            double way = from == player.port ? 0 : Days(player.CurrentStar, from.star);
            foreach (Planet to in markets.Where(to => to != from && Galaxy.ParsecDistance(from.star, to.star) <= reach))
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
    private bool Go(Planet goal, int days)
    {
        const int Patience = 60;
        if (player.port == goal)
            return true;

        if (player.IsLanded())
            player.CheatTakeOff();
        for (int day = 0; day < Patience && Day < days && player.isAlive && player.port != goal; day++)
        {
            var orders = ServiceLocator.Get<IPlayerControllerService>();
            if (player.inWarp)
                orders.ArriveAfterJump();
            if (player.CurrentStar == goal.star)
                orders.SetOrderLand(goal);
            else if (player.OrderType != GlobalTaskType.JumpToStar)
                orders.SetJumpToStar(goal.star, false);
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
        player.ship.propHull.hitPoints = player.ship.HullSize;
        return arrived;
    }
}
