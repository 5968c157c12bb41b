namespace Vexils.World.Bodies.Planets;

public sealed partial class Planet
{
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

        foreach (var situation in Situation.Drawn)
        {
            if (MyRnd.Rnd(0, 100, rnd * today * situation.Salt) > 3
                || (isKnown && news.Count(situation.Kind) > 0)
                || !situation.MayStrike(this))
                continue;

            Suffer(situation);
            return;
        }
    }

    public void Revolution()
    {
        goverment = DrawOtherGoverment();
        var info = GovermentConfig.Instance.GetInfo(goverment);
        foreach (var vexil in Galaxy.Instance.allVexils)
            ChangeRelation(vexil, info.RevoltChangeRelation[(int)vexil.propStatusType]);

        Suffer(Situation.Revolution);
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

    private void Suffer(Situation situation)
    {
        DecayGoods(isNew: true, situation.Shortage);
        UpsurgeGoods(isNew: true, situation.Glut);
        Report(situation);
    }

    private void Report(Situation situation)
    {
        var galaxy = Galaxy.Instance;
        if (!star.VisibleOnMap || galaxy.coalitionDefeatedTurn != 0)
            return;

        string? last = ServiceLocator.Get<IPlayerMessageService>().GetMessages()
            .GetValueOrDefault(PlayerMsgType.News)?.FindLast(news => news.key == situation.Name)?.text;
        string text = Phrases.RandomNews("GalaxyNews.Planet." + situation.Name, rnd * (galaxy.turn / 10), last)
            .ReplaceTags("<Star>", star.name, "<Planet>", name);
        foreach (var goods in situation.Shortage.Where(IsSpokenOf))
        {
            int price = GetGoods(goods).costBuy;
            text += PriceNews(goods, price);
            new KnownPrice(galaxy.turn, this, goods, price).Hear();
        }

        foreach (var goods in situation.Glut.Where(IsSpokenOf))
            text += PriceNews(goods, GetGoods(goods).costSale);
        ServiceLocator.Get<IPlanetNewsService>().Publish(situation.Kind, text, this, situation.Name);
    }

    private bool IsSpokenOf(ItemType goods) => goods != ItemType.Narcotics || Permits(goods);

    private string PriceNews(ItemType goods, int price) =>
        " " + $"GalaxyNews.Planet.Price{(Permits(goods) ? "" : "OfBanned")}".Localize(
            "<Goods>", ItemTexts.GetGoodsName((int)goods + 1), "<Money>", $"{price}");
}
