namespace Vexils.World.Bodies.News;

/// <summary>What a trader wants to know before setting a price.</summary>
public static class GoodsNews
{
    /// <summary>
    /// The journal's news of a shortage or a glut of these goods, newest first, until it is no longer news.
    /// </summary>
    public static IEnumerable<PlayerMessage> Of(ItemType goods)
    {
        var causes = Situation.All
            .Where(situation => situation.Shortage.Contains(goods) || situation.Glut.Contains(goods))
            .Select(situation => situation.Name).ToHashSet();
        int oldest = Galaxy.Instance.turn - PlanetNewsService.DaysInTheNews;
        return ServiceLocator.Get<IPlayerMessageService>().GetMessages().GetValueOrDefault(PlayerMsgType.News, [])
            .Where(news => news.turn >= oldest && causes.Contains(news.key)).Reverse();
    }
}
