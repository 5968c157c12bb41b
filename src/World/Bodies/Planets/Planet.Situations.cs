namespace Vexils.World.Bodies.Planets;

public sealed partial class Planet
{
    internal const string RevolutionNews = "Revolution.0";

    /// <summary>What it is short of after it has changed its government.</summary>
    internal static readonly ItemType[] ShortageOfRevolution =
        [ItemType.Food, ItemType.Medicine, ItemType.Technics, ItemType.Arms];

    private const int DaysUnwatched = 30;

    /// <summary>Now and then, where the player has long not been, something happens.</summary>
    public void CreateDifferentSituation()
    {
        var config = StationConfig.Instance;
        int today = Galaxy.Instance.turn;
        if ((rnd + today) % config.TimeForCreateDifferentSituationInPlanet != 0
            || ShipsInStar(TShipType.Rurer) > 0
            || star.dayWithoutPlayer < DaysUnwatched)
            return;

        var news = ServiceLocator.Get<IPlanetNewsService>();
        bool isKnown = star.VisibleOnMap;
        if (isKnown && news.Count() >= config.MaxCountPlanetNews)
            return;

        if (RaceInfo.ProbabilityRevolution > MyRnd.FloatRnd(0, 1, rnd * today * 1017))
        {
            Revolution();
            return;
        }

        foreach (var situation in Situation.All)
        {
            if (MyRnd.Rnd(0, 100, rnd * today * situation.Salt) > 3
                || (isKnown && news.Count(situation.Kind) > 0)
                || !situation.MayStrike(this))
                continue;

            DecayGoods(isNew: true, situation.Shortage);
            UpsurgeGoods(isNew: true, situation.Glut);
            Report(situation.Kind, situation.Name, situation.Shortage, situation.Glut);
            return;
        }
    }

    public void Revolution()
    {
        goverment = DrawOtherGoverment();
        var info = GovermentConfig.Instance.GetInfo(goverment);
        foreach (var vexil in Galaxy.Instance.allVexils)
            ChangeRelation(vexil, info.RevoltChangeRelation[(int)vexil.propStatusType]);

        DecayGoods(isNew: true, ShortageOfRevolution);
        Report(DifferentSituationInPlanet.RevoltAnarchy, RevolutionNews, ShortageOfRevolution, glut: []);
    }

    private GovermentType DrawOtherGoverment()
    {
        for (int draws = 0; draws < 100; draws++)
        {
            if (DrawGoverment(ref rndOut) is { } drawn && drawn != goverment)
                return drawn;
        }

        return goverment == GovermentType.Anarchy ? GovermentType.Democracy : GovermentType.Anarchy;
    }

    private void Report(DifferentSituationInPlanet kind, string subject, ItemType[] shortage, ItemType[] glut)
    {
        var galaxy = Galaxy.Instance;
        if (!star.VisibleOnMap || galaxy.coalitionDefeatedTurn != 0)
            return;

        string? last = ServiceLocator.Get<IPlayerMessageService>().GetMessages()
            .GetValueOrDefault(PlayerMsgType.News)?.FindLast(news => news.key == subject)?.text;
        string text = Phrases.RandomNews("GalaxyNews.Planet." + subject, rnd * (galaxy.turn / 10), last)
            .ReplaceTags("<Star>", star.name, "<Planet>", name);
        var prices = shortage.Select(goods => (goods, GetGoods(goods).costBuy))
            .Concat(glut.Select(goods => (goods, GetGoods(goods).costSale)));
        foreach (var (goods, price) in prices)
        {
            bool isBanned = !Permits(goods);
            if (isBanned && goods == ItemType.Narcotics)
                continue;

            text += " " + $"GalaxyNews.Planet.Price{(isBanned ? "OfBanned" : "")}".Localize(
                "<Goods>", ItemTexts.GetGoodsName((int)goods + 1), "<Money>", $"{price}");
        }

        foreach (var goods in shortage)
            new KnownPrice(galaxy.turn, this, goods, GetGoods(goods).costBuy).Hear();
        ServiceLocator.Get<IPlanetNewsService>().Publish(kind, text, this, subject);
    }
}
