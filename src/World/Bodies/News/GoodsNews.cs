namespace Vexils.World.Bodies.News;

/// <summary>What a trader wants to know before setting a price.</summary>
public static class GoodsNews
{
    private static int Oldest => Galaxy.Instance.turn - PlanetNewsService.DaysInTheNews;

    /// <summary>
    /// The journal's news of a shortage or a glut of these goods, newest first, until it is no longer news.
    /// </summary>
    public static IEnumerable<PlayerMessage> Of(ItemType goods)
    {
        var causes = Situation.All
            .Where(situation => situation.Shortage.Contains(goods) || situation.Glut.Contains(goods))
            .Select(situation => situation.Name).ToHashSet();
        return ServiceLocator.Get<IPlayerMessageService>().GetMessages().GetValueOrDefault(PlayerMsgType.News, [])
            .Where(news => news.turn >= Oldest && causes.Contains(news.key)).Reverse();
    }

    /// <summary>Whether a planet's prices have had time to forget what the journal's entry tells of them.</summary>
    public static bool IsOver(PlayerMessage news) => news.turn < Oldest
        && Situation.All.Any(situation => situation.Name == news.key);

    /// <summary>News may be older than the player's first day.</summary>
    public static string When(int turn) => GameTimeController.PlayerDayOf(turn) is >= 1 and var day
        ? "UI_Space_Day".Localize("<Day>", $"{day}") : "UI_Market_Earlier".Translate();
}
