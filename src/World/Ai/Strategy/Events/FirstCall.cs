namespace Vexils.World.Ai.Strategy.Events;

/// <summary>A beginner whom nobody has called in the first week or two is sought out by a robber.</summary>
internal static class FirstCall
{
    public static void Consider(Galaxy galaxy)
    {
        var config = GameTimeConfig.Instance;
        int day = GameController.DaysBeforePlayer
            + MyRnd.Rnd(config.FirstCallEarliestDay, config.FirstCallLatestDay, galaxy.rnd);
        if (galaxy.turn >= day && GameController.Instance.player is { isAlive: true, inWarp: false } player
            && player.lastCallDay == 0 && player.MayBeRobbed())
        {
            FindRobber(player)?.SetRobberyTask(player);
        }
    }

    /// <summary>
    /// Most ships are equally fast: the robber who is nearest to where the player is going meets him. Where none is
    /// about, somebody on a planet there takes up the trade.
    /// </summary>
    private static Character? FindRobber(Player player)
    {
        Star star = player.CurrentStar;
        Vector2 goal = player.GetDestinationPoint();
        return star.allActorsList.FindAll(actor => IsFreeRobber(actor) && !actor.IsAlly(player))
                .MinBy(robber => GameUtils.Dist2(robber.Position, goal))
            ?? star.planetList.FindAll(planet => planet.inNormalOwner)
                .MinBy(planet => GameUtils.Dist2(planet.Position, goal))?.BuyPirate();
    }

    private static bool IsFreeRobber(Character actor) => actor is
    {
        shipType: TShipType.Pirate, IsClanFighter: false, isAlive: true, inPrison: false, inFear: false,
        IsBadlyDamaged: false, masterPartner: null, scriptShip: null,
    };
}
