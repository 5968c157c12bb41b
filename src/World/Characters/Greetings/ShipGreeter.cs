using static Vexils.World.Characters.Greetings.GreetingConditions;

namespace Vexils.World.Characters.Greetings;

/// <summary>Picks from the table of greeting rules one that fits what the speaker and the player are up to.</summary>
internal sealed partial class ShipGreeter(Character speaker, Player player)
{
    private const int DecisivePriority = 50;

    /// <summary>A speaker keeps to its choice for this many days.</summary>
    private const int DaysOfOneMood = 20;

    public string? Choose(bool autoTalk)
    {
        var rules = GreetingsConfig.Instance.ShipGreetings;
        var start = MyRnd.Rnd(0, Math.Max(0, rules.Length - 1), speaker.rnd * Galaxy.Instance.turn / DaysOfOneMood);
        string? chosen = null;
        var priority = -1;
        for (var i = 1; i <= rules.Length && priority < DecisivePriority; i++)
        {
            var index = (start + i) % rules.Length;
            var rule = rules[index];
            if (FitsTheTimes(rule)
                && (priority < 1 || WinsContest(index, rule.Priority, priority))
                && Is(rule.AutoTalk, autoTalk)
                && Compose(rule) is { Length: > 0 } text)
            {
                chosen = text;
                priority = rule.Priority;
            }
        }

        return chosen;
    }

    /// <summary>Unlike other lists, an empty list of counts accepts nothing.</summary>
    private static bool Counts(Talk10[]? wanted, int count) =>
        wanted is null || Array.IndexOf(wanted, Talk10.Capped(count)) >= 0;

    private static bool HasGoods(ShipGreetingsInfo rule) => rule.Goods <= ItemType.Narcotics;

    private static bool FitsTheTimes(ShipGreetingsInfo rule) =>
        Is(rule.IsFemale, false)
        && Is(rule.CoalitionAlreadyDefeated, Galaxy.Instance.coalitionDefeatedTurn != 0)
        && Is(rule.DominatorsAlreadyDefeated, !Galaxy.Instance.DominatorBossInWar(null));

    private bool WinsContest(int index, int challenger, int holder)
    {
        var mood = index * (Galaxy.Instance.turn / DaysOfOneMood);
        return MyRnd.Rnd(1, 100, mood + speaker.rnd) * challenger >= MyRnd.Rnd(1, 100, 3 * mood + speaker.rnd) * holder;
    }

    private string? Compose(ShipGreetingsInfo rule)
    {
        if (!FitsSpeakerAndPlayer(rule) || !FitsTheirStandings(rule) || !FitsTheirHolds(rule) || !FitsTheStar(rule))
            return null;

        var text = $"ShipGreetings_{rule.BlockNum}_Text".Translate();
        var filled = (rule.FlyType, speaker.GetOrderObject()) switch
        {
            (FlyType.Any, _) => text,
            (FlyType.ToPlanet, Planet planet) when FitsPlanet(rule, planet) => NamePlanet(text, rule, planet),
            (FlyType.ToStar, Star star) when FitsStar(rule, star) => text.Replace("<ToStar>", star.name),
            (FlyType.ToItem, SpaceContainer { item: { } item }) when speaker.OrderType == GlobalTaskType.TakeLoot =>
                text.Replace("<Item>", item.propName),
            (FlyType.ToShip, Character target) when FitsShip(rule, target) => NameShip(text, target),
            _ => null,
        };
        return filled is null ? null : FillCommonTags(filled);
    }

    private string NamePlanet(string text, ShipGreetingsInfo rule, Planet planet)
    {
        text = text.Replace("<ToPlanet>", planet.Name);
        return !HasGoods(rule) ? text : text
            .Replace("<ToPlanetGoodsSale>", $"{player.ShopGoodsPurchasePrice(rule.Goods, planet)}")
            .Replace("<ToPlanetGoodsBuy>", $"{player.ShopGoodsSellPrice(rule.Goods, planet)}");
    }

    private static string NameShip(string text, Character target)
    {
        text = text.Replace("<ToShip>", target.name).Replace("<ToFullShip>", target.name);
        return target.port is { } port ? text.Replace("<ToShipInPlanet>", port.Name) : text;
    }

    private string FillCommonTags(string text)
    {
        text = text
            .Replace("<Player>", player.name)
            .Replace("<Ship>", speaker.name)
            .Replace("<FullShip>", speaker.name)
            .Replace("<ShipRank>", speaker.RankName)
            .Replace("<PlayerRank>", player.RankName)
            .Replace("<CurStar>", speaker.CurrentStar.name);
        if (FriendUnderAttack() is { } friend)
            text = text.Replace("<FullShipGood>", friend.name);

        if (speaker.GetEnemy() is { } enemy)
            text = text.Replace("<ShipBad>", enemy.name).Replace("<FullShipBad>", enemy.name);

        if (speaker.ship.homePlanet is { } home)
            text = text.Replace("<HomePlanet>", home.Name).Replace("<HomePlanetStar>", home.star.name);

        return text;
    }
}
