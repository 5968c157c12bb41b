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
        if (Planet.ShortageOfRevolution.Contains(goods))
            causes.Add(Planet.RevolutionNews);
        return ServiceLocator.Get<IPlayerMessageService>().GetMessages().GetValueOrDefault(PlayerMsgType.News, [])
            .Where(news => news.turn >= Oldest && causes.Contains(news.key)).Reverse();
    }

    /// <summary>Whether a planet's prices have had time to forget what the journal's entry tells of them.</summary>
    public static bool IsOver(PlayerMessage news) => news.turn < Oldest
        && (news.key == Planet.RevolutionNews || Array.Exists(Situation.All, situation => situation.Name == news.key));
}
