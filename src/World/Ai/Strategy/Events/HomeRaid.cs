namespace Vexils.World.Ai.Strategy.Events;

/// <summary>
/// The war, which may rage anywhere, comes to the player's map too: first after some quiet weeks, and again whenever no
/// kling has been left there for long. Where to is known some days before.
/// </summary>
public static class HomeRaid
{
    /// <summary>The star for which klings are bound.</summary>
    public static Star? Target => LastWarning(Galaxy.Instance) is not { } day ? null : Galaxy.Instance.starList.Find(
        star => star.VisibleOnMap && star.IsAttackTarget() && star.attackTargetDate == day);

    /// <summary>The day on which they get there.</summary>
    public static int Arrival => (LastWarning(Galaxy.Instance) ?? 0) + RurerConfig.Instance.DaysOfWarning;

    /// <summary>
    /// The first klings are gone, or have been there for so long that it makes no difference; the next are not yet due.
    /// </summary>
    public static bool IsFirstBehind
    {
        get
        {
            const int LongRaid = 20;
            var (galaxy, config) = (Galaxy.Instance, RurerConfig.Instance);
            int days = galaxy.turn - FirstWarning(galaxy) - config.DaysOfWarning;
            return days > 0 && days < config.DaysBetweenHomeRaids - config.DaysOfWarning && galaxy.DominatorBossInWar()
                && (days > LongRaid || !galaxy.starList.Exists(star => star.VisibleOnMap && star.RurerInSystem()));
        }
    }

    internal static void Consider(Galaxy galaxy)
    {
        if (GameController.Instance.player is not { } player || LastWarning(galaxy) is not { } warning)
            return;

        bool isDue = galaxy.turn == warning && galaxy.DominatorBossInWar();
        if (isDue && !galaxy.starList.Exists(star => star.VisibleOnMap && star.RurerInSystem()))
            ChooseTarget(galaxy, player)?.SetAttackTarget(true);
        else if (galaxy.turn == Arrival && Target is { } target)
            GameController.Instance.SpawnSmallKlingsToStar(galaxy, target, SizeOfRaid(galaxy));
    }

    private static int FirstWarning(Galaxy galaxy)
    {
        var config = RurerConfig.Instance;
        return GameController.DaysBeforePlayer - config.DaysOfWarning
            + MyRnd.Rnd(config.FirstRaidEarliestDay, config.FirstRaidLatestDay, galaxy.rnd);
    }

    private static int? LastWarning(Galaxy galaxy)
    {
        int days = galaxy.turn - FirstWarning(galaxy);
        return days < 0 ? null : galaxy.turn - days % RurerConfig.Instance.DaysBetweenHomeRaids;
    }

    /// <summary>The first is one for beginners, and every further one is larger.</summary>
    private static int SizeOfRaid(Galaxy galaxy)
    {
        const int Least = 3, Most = 10;
        return Math.Min(Most, Least + (galaxy.turn - FirstWarning(galaxy)) / RurerConfig.Instance.DaysBetweenHomeRaids);
    }

    /// <summary>One jump away if there is any, with many warriors: a beginner has company, and it holds.</summary>
    private static Star? ChooseTarget(Galaxy galaxy, Player player)
    {
        const int BestDefended = 3;
        return galaxy.starList.Where(star => star.VisibleOnMap && star != player.CurrentStar
                && star.status is { owners: StarOwners.Normals, battle: false } && !KlingWar.IsBarred(star))
            .GroupBy(star => (int)(Galaxy.ParsecDistance(player.CurrentStar, star) / (player.ship.JumpReach + 1)))
            .MinBy(stars => stars.Key)
            ?.OrderByDescending(star => star.shipTypeCount[TShipType.Warrior]).Take(BestDefended)
            .MinBy(star => MyRnd.Rnd01(star.rnd + galaxy.turn));
    }
}
