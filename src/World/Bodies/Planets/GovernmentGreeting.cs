using static Vexils.World.Characters.Greetings.GreetingConditions;

namespace Vexils.World.Bodies.Planets;

/// <summary>Picks the greeting that fits a planet, the player and the times, and fills in its blanks.</summary>
internal sealed class GovernmentGreeting(Planet planet, Player player)
{
    private const int FallbackEntry = 36;
    private const int StarsInReachOfGossip = 7;

    public string Choose() => Find().Text;

    /// <summary>What it says, if it speaks of these goods today.</summary>
    public string? TipOn(ItemType goods) =>
        Find() is ({ } entry, var text) && NamesGoods(entry) && entry.Goods == goods ? text : null;

    /// <summary>What another planet pays, if it speaks of that today.</summary>
    public KnownPrice? PriceElsewhere() =>
        Find().Entry is { } entry && entry.Text.Translate().Contains("<ToPlanetGoodsBuy>")
            && FindPlanetToTalkOf(entry) is { } other
            ? new KnownPrice(Galaxy.Instance.turn, other, entry.Goods, player.ShopGoodsSellPrice(entry.Goods, other))
            : null;

    private (GovGreetingsInfo? Entry, string Text) Find()
    {
        GovGreetingsInfo[] table = GreetingsConfig.Instance.governmentGreetings;
        if (table.Length == 0)
            return (null, "");

        // Few fit on any one day. Whichever do are equally likely, or neighbours would say the same.
        int seed = (GameTimeController.Instance.totalDaysPast + 1) * planet.idCounter / 20;
        GovGreetingsInfo[] inTurn = [.. table];
        new Random(seed).Shuffle(inTurn);
        foreach (var entry in inTurn.OrderByDescending(entry => entry.Priority))
        {
            if (TextOf(entry) is { Length: > 0 } text)
                return (entry, text);
        }

        return (null, table.Length > FallbackEntry ? table[FallbackEntry].Text.Translate() : "");
    }

    private static bool Counts(Talk10[]? list, Star star, TShipType kind) =>
        In(list, (Talk10)Math.Min(10, star.shipTypeCount[(int)kind]));

    private static bool NamesGoods(GovGreetingsInfo entry) => entry.Goods is >= ItemType.Food and <= ItemType.Narcotics;

    private string? TextOf(GovGreetingsInfo entry)
    {
        if (!FitsPlayer(entry) || !FitsPlanet(entry) || !FitsMarket(entry) || !FitsStar(entry))
            return null;

        string text = entry.Text.Translate();
        if (entry.ToPlanetRace is not null)
        {
            if (FindPlanetToTalkOf(entry) is not { } target)
                return null;

            text = Fill(text, "To", target, entry);
        }

        return Fill(text, "Cur", planet, entry).Replace("<PlayerRank>", player.RankName)
            .Replace("<Player>", player.Name);
    }

    private string Fill(string text, string prefix, Planet about, GovGreetingsInfo entry)
    {
        text = text.Replace($"<{prefix}Planet>", about.name).Replace($"<{prefix}Star>", about.star.name);
        if (!NamesGoods(entry))
            return text;

        return text
            .Replace($"<{prefix}PlanetGoodsCnt>", $"{about.GetGoods(entry.Goods).count}")
            .Replace($"<{prefix}PlanetGoodsSale>", $"{player.ShopGoodsPurchasePrice(entry.Goods, about)}")
            .Replace($"<{prefix}PlanetGoodsBuy>", $"{player.ShopGoodsSellPrice(entry.Goods, about)}");
    }

    private bool FitsPlayer(GovGreetingsInfo entry) =>
        In(entry.PlayerRace, player.pilotRace)
        && In(entry.PlayerStatus, player.moral)
        && In(entry.PlayerRating, player.RatingInStandartCount)
        && In(entry.PlayerRank, player.rank)
        && In(entry.PlayerPirateRank, player.pirateRank);

    private bool FitsPlanet(GovGreetingsInfo entry) =>
        In(entry.CurPlanetRace, planet.race)
        && Is(entry.CurPlanetPirateClan, planet.owner == OwnerType.PirateClan)
        && Is(entry.CurPlanetRaceIsPlayerRace, planet.race == player.pilotRace)
        && In(entry.CurPlanetRelations, planet.RelationToActorType(player))
        && In(entry.CurPlanetEconomy, planet.economy)
        && In(entry.CurPlanetGoverment, planet.goverment);

    private bool FitsMarket(GovGreetingsInfo entry)
    {
        if (!NamesGoods(entry))
            return true;

        int stock = planet.GetGoods(entry.Goods).count;
        return stock > 0
            && In(entry.CurPlanetGoodsCount, Galaxy.Instance.GoodsCountToStandart(stock, entry.Goods))
            && Trades(planet, entry.Goods, entry.CurPlanetGoodsPermit, entry.CurPlanetGoodsSale,
                entry.CurPlanetGoodsBuy);
    }

    private bool Trades(Planet market, ItemType goods, TalkYesNoAny permit, StandartCount[]? sale, StandartCount[]? buy)
    {
        var galaxy = Galaxy.Instance;
        return Is(permit, market.Permits(goods))
            && In(sale, galaxy.GoodsCostIntToStandart(player.ShopGoodsPurchasePrice(goods, market), goods))
            && In(buy, galaxy.GoodsCostIntToStandart(player.ShopGoodsSellPrice(goods, market), goods));
    }

    private bool FitsStar(GovGreetingsInfo entry)
    {
        var galaxy = Galaxy.Instance;
        Star star = planet.star;
        star.CheckFactionsPresence(out _, out _, out bool klings, out bool pirates);
        return Counts(entry.RurerInCurStar, star, TShipType.Rurer)
            && Counts(entry.VexilInCurStar, star, TShipType.Vexil)
            && Counts(entry.TransportInCurStar, star, TShipType.Transport)
            && Counts(entry.PirateInCurStar, star, TShipType.Pirate)
            && Counts(entry.WarriorInCurStar, star, TShipType.Warrior)
            && Is(entry.CurStarInBattle, klings && star.status.battle)
            && Is(entry.CurStarInBattlePirates, pirates && star.status.battle)
            && Is(entry.CoalitionAlreadyDefeated, galaxy.coalitionDefeatedTurn != 0)
            && Is(entry.DominatorsAlreadyDefeated, !galaxy.DominatorBossInWar());
    }

    private Planet? FindPlanetToTalkOf(GovGreetingsInfo entry) => planet.star.starDist
        .Take(StarsInReachOfGossip)
        .Select(neighbour => neighbour.star)
        .Where(star => IsWorthTalkingOf(star, entry))
        .SelectMany(star => star.planetList)
        .FirstOrDefault(other => IsWorthTalkingOf(other, entry));

    private bool IsWorthTalkingOf(Star star, GovGreetingsInfo entry) =>
        star.VisibleOnMap
        && !star.InPirateConstellation
        && Is(entry.ToPlanetInCurrentStar, star == planet.star)
        && Counts(entry.RurerInToStar, star, TShipType.Rurer)
        && Counts(entry.VexilInToStar, star, TShipType.Vexil)
        && Counts(entry.TransportInToStar, star, TShipType.Transport)
        && Counts(entry.PirateInToStar, star, TShipType.Pirate)
        && Counts(entry.WarriorInToStar, star, TShipType.Warrior)
        && Is(entry.ToStarControlByRurer, star.status.owners == StarOwners.Klings)
        && Is(entry.ToStarInBattle, star.status.battle);

    /// <summary>Nobody is sent to another system for two sacks, even if it never has more.</summary>
    private static bool HasPlenty(Planet seller, ItemType goods) =>
        seller.GetGoods(goods).count >= Galaxy.Instance.GetGoodsInfo(goods).MaxCnt / 3;

    private bool IsWorthTalkingOf(Planet other, GovGreetingsInfo entry) =>
        other != planet
        && (other.HasCouncil
            || (entry.ToStarControlByRurer == TalkYesNoAny.Yes && other.owner == OwnerType.Rurer))
        && In(entry.ToPlanetRace, other.race)
        && Is(entry.ToPlanetRaceIsPlayerRace, other.race == player.pilotRace)
        && Is(entry.ToPlanetRaceIsCurrentPlanetRace, other.race == planet.race)
        && In(entry.ToPlanetRelations, other.RelationToActorType(player))
        && (!NamesGoods(entry)
            || Trades(other, entry.Goods, entry.ToPlanetGoodsPermit, entry.ToPlanetGoodsSale, entry.ToPlanetGoodsBuy))
        && (entry.ToPlanetGoodsSale is null || HasPlenty(other, entry.Goods))
        && In(entry.ToPlanetEconomy, other.economy)
        && In(entry.ToPlanetGoverment, other.goverment);
}
