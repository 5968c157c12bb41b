namespace Vexils.World.Ai.Strategy.Events;

/// <summary>Thanks those who fought for a star that has just changed hands.</summary>
internal static class Liberation
{
    public static void Celebrate(CaptureEventArgs args)
    {
        Star star = args.star;
        if (star.status.owners == StarOwners.Klings || star.FirstResidentialPlanet() is not { } planet)
            return;

        int index = Galaxy.Instance.GetStarIndex(star);
        var liberators = star.allActorsList.FindAll(actor => IsLiberator(actor, star.status, index));
        if (GameController.Instance.player is { } player && FreedomFight.IsRemembered(star))
        {
            FreedomFight.Forget(star);
            if (!liberators.Contains(player) && IsOnWinningSide(player, star.status))
                liberators.Add(player);
        }

        foreach (var actor in liberators)
            Reward(actor, planet, index);
        if (star.constellation.FVisible)
            Announce(star);
    }

    private static bool IsLiberator(Character actor, StarStatus status, int starIndex) => !actor.IsSpaceBase()
        && actor.killInCurSystem[starIndex][(int)status.lastOwners] > 0 && IsOnWinningSide(actor, status);

    private static bool IsOnWinningSide(Character actor, StarStatus status)
    {
        bool isOfClan = actor.owner == OwnerType.PirateClan;
        return status.lastOwners switch
        {
            StarOwners.Klings => !actor.isPlayer || isOfClan || status.owners != StarOwners.Pirates,
            StarOwners.Pirates => !isOfClan,
            _ => false,
        };
    }

    private static void Reward(Character actor, Planet planet, int starIndex)
    {
        Star star = planet.star;
        int[] kills = actor.killInCurSystem[starIndex];
        actor.liberationKills = kills[(int)star.status.lastOwners];
        Array.Clear(kills);
        actor.statistic.LiberationSystem[planet.owner]++;
        actor.liberationPlanet = planet;

        if (actor.owner == OwnerType.PirateClan)
            actor.IncPirateRankPoints(RankConfig.Instance.PirateRankPointsForLiberationSystem);
        else
            actor.IncRankPoints(RankConfig.Instance.RankPointsForLiberationSystem);
        var points = PointsConfig.Instance;
        actor.IncPoints(
            MyRnd.RndOut(points.SmallPoints, points.AveragePoints, ref Galaxy.Instance.rndOut), ExpType.Misc);

        if (star.status.owners == StarOwners.Pirates)
            ServiceLocator.Get<IPirateGlobalBrain>().mainPlanet?.ChangeRelation(actor, 10);
        else
            star.planetList.ForEach(grateful => grateful.ChangeRelation(actor, 100));

        actor.AddActorReward(actor.CongratulationsLiberator(planet));
        if (actor.isPlayer)
            ServiceLocator.Get<IPlayerMessageService>().AddNewsMessage(
                "GalaxyNews_Liberation_Thanks".Localize("<Star>", star.name, "<Planet>", planet.Name), planet);
        else
            actor.SetOrderLanding(planet, false);
    }

    private static void Announce(Star star)
    {
        (string subject, DifferentSituationInPlanet kind) = (star.status.owners, star.status.lastOwners) switch
        {
            (StarOwners.Pirates, StarOwners.Normals) =>
                ("PirateClanTakeSystemFromNormals", DifferentSituationInPlanet.StarPiratesAttack),
            (StarOwners.Pirates, _) => ("PirateClanTakeSystemFromRurer", DifferentSituationInPlanet.StarPiratesAttack),
            (_, StarOwners.Klings) => ("NormalsTakeSystemFromRurer", DifferentSituationInPlanet.GalaxyNews),
            _ => ("NormalsTakeSystemFromPirateClan", DifferentSituationInPlanet.GalaxyNews),
        };
        Galaxy.Instance.SendCaptureNews("GalaxyNews_Globals_" + subject, kind, star, true);
    }
}
