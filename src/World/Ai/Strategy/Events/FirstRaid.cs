namespace Vexils.World.Ai.Strategy.Events;

/// <summary>In a beginner's second month the war, which may rage anywhere, shows itself near home.</summary>
internal static class FirstRaid
{
    private const int JumpsFromPlayer = 2;

    public static void Consider(Galaxy galaxy)
    {
        var config = RurerConfig.Instance;
        int day = GameController.DaysBeforePlayer
            + MyRnd.Rnd(config.FirstRaidEarliestDay, config.FirstRaidLatestDay, galaxy.rnd);
        if (GameController.Instance.player is not { } player || galaxy.turn != day
            || galaxy.starList.Exists(star => star.VisibleOnMap && star.RurerInSystem()))
            return;

        List<Star> targets = galaxy.starList.FindAll(star => star.VisibleOnMap && star != player.CurrentStar
            && star.status is { owners: StarOwners.Normals, battle: false } && !KlingWar.IsBarred(star)
            && Galaxy.ParsecDistance(player.CurrentStar, star) <= JumpsFromPlayer * player.ship.JumpReach);
        if (targets.Count == 0)
            return;

        Star target = targets[MyRnd.Rnd(0, targets.Count - 1, galaxy.rnd)];
        GameController.Instance.SpawnSmallKlingsToStar(galaxy, target);
    }
}
