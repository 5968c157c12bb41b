namespace Vexils.World.Ai.Strategy.Events;

/// <summary>
/// The war, which may rage anywhere, comes to the player's map too: first after some quiet weeks, and then again and
/// again, unless klings attack there anyway. A star that they hold keeps none away: it may stay theirs for years. Where
/// to is known some days before.
/// </summary>
public static class HomeRaid
{
    /// <summary>The star for which klings are bound, until they are there. A jammer keeps them away.</summary>
    public static Star? Target => Marked is { IsJammed: false } star ? star : null;

    /// <summary>The day on which they get there.</summary>
    public static int Arrival => (LastWarning(Galaxy.Instance) ?? 0) + RurerConfig.Instance.DaysOfWarning;

    /// <summary>Only small klings are sent, and after some years of war there are hardly any.</summary>
    public static bool IsWorthTheFlightHome
    {
        get
        {
            int size = SizeOfRaid(Galaxy.Instance);
            return 2 * GameController.Raiders(Galaxy.Instance, size).Count() >= size;
        }
    }

    /// <summary>
    /// The first klings are gone, or have been there for so long that it makes no difference; the next are not yet due.
    /// </summary>
    public static bool IsFirstBehind
    {
        get
        {
            const int LongRaid = 20;
            var (galaxy, config) = (Galaxy.Instance, RurerConfig.Instance);
            int days = galaxy.turn - FirstArrival(galaxy);
            return days > 0 && days < config.DaysBetweenHomeRaids - config.DaysOfWarning && galaxy.DominatorBossInWar()
                && (days > LongRaid || !galaxy.starList.Exists(star => star.VisibleOnMap && star.RurerInSystem()));
        }
    }

    /// <summary>By which it is known whether the player has heard of the raid.</summary>
    public static string News => $"PlayerHeardOfRaid{Arrival}";

    private static Star? Marked => Galaxy.Instance.turn > Arrival ? null
        : Galaxy.Instance.starList.Find(star => star.attackTargetDate == Mark);

    /// <summary>Lies ahead for as long as it counts, so that no other campaign has marked its target with it.</summary>
    private static int Mark => Arrival + 1;

    internal static void Consider(Galaxy galaxy)
    {
        if (GameController.Instance.player is not { } player || LastWarning(galaxy) is not { } warning)
            return;

        bool isDue = galaxy.turn == warning && galaxy.DominatorBossInWar();
        if (isDue && !galaxy.starList.Exists(IsAttacked))
            ChooseTarget(galaxy, player)?.SetAttackTarget(true, Mark);
        else if (galaxy.turn == Arrival && Marked is { } target)
            Arrive(galaxy, target);
    }

    /// <summary>Until then no others come: the first of all are expected.</summary>
    internal static int FirstArrival(Galaxy galaxy) => GameController.DaysBeforePlayer
        + MyRnd.Rnd(RurerConfig.Instance.FirstRaidEarliestDay, RurerConfig.Instance.FirstRaidLatestDay, galaxy.rnd);

    private static void Arrive(Galaxy galaxy, Star target)
    {
        if (!target.IsJammed)
            GameController.Instance.SendKlingRaid(galaxy, target, SizeOfRaid(galaxy));
        else if (ToldNews.WasTold(News))
            ServiceLocator.Get<IPlayerMessageService>().AddNewsMessage(
                "GalaxyNews_RaidJammed".Localize("<Star>", target.name), target);
    }

    /// <summary>A steward who has made peace may live there for good, and nobody fights him.</summary>
    private static bool IsAttacked(Star star) => star.VisibleOnMap
        && star.status is { battle: true, owners: not StarOwners.Klings } && star.RurerInSystem();

    private static int? LastWarning(Galaxy galaxy)
    {
        int days = galaxy.turn - FirstWarning(galaxy);
        return days < 0 ? null : galaxy.turn - days % RurerConfig.Instance.DaysBetweenHomeRaids;
    }

    private static int FirstWarning(Galaxy galaxy) => FirstArrival(galaxy) - RurerConfig.Instance.DaysOfWarning;

    /// <summary>The first is one for beginners, and every further one is larger.</summary>
    private static int SizeOfRaid(Galaxy galaxy)
    {
        const int Least = 3, Most = 10;
        return Math.Min(Most, Least + (galaxy.turn - FirstWarning(galaxy)) / RurerConfig.Instance.DaysBetweenHomeRaids);
    }

    /// <summary>
    /// One jump away if there is any, with many warriors: a beginner has company, and it holds. Stories shelter some
    /// stars, so that now and then only the player's own is left.
    /// </summary>
    private static Star? ChooseTarget(Galaxy galaxy, Player player)
    {
        const int BestDefended = 3;
        Star here = player.CurrentStar;
        var deadly = player.DeadlyStars();
        return galaxy.starList.Where(star => star.VisibleOnMap && !KlingWar.IsBarred(star)
                && star.status is { owners: StarOwners.Normals, battle: false })
            .GroupBy(star => star == here ? int.MaxValue
                : player.ship.FindStarRoute(here, star, verbose: false, deadly).Count)
            .Where(stars => stars.Key > 0).MinBy(stars => stars.Key)
            ?.OrderByDescending(star => star.shipTypeCount[TShipType.Warrior]).Take(BestDefended)
            .MinBy(star => MyRnd.Rnd01(star.rnd + galaxy.turn));
    }
}
