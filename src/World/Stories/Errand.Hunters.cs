namespace Vexils.World.Stories;

// Whoever carries what others want is hunted, by up to three ships at a time.
public abstract partial class Errand
{
    private const int MostHunters = 3;

    /// <summary>In percent. Who is hurt more has other worries.</summary>
    private const int SoundHull = 29;

    protected void CallHunters(int group, TShipType kind)
    {
        foreach (var ship in ShipStar(Player).allActorsList.ToArray())
        {
            if (GroupCount(group) >= MostHunters)
                return;
            if (ship.shipType == kind && ShipInNormalSpace(ship) && !ShipInScript(ship) && ShipIsPartner(ship) != Player
                && ShipOrder(ship) != GlobalTaskType.Attack && HullDamage(ship) <= SoundHull
                && ShipGetBad(ship) is null)
            {
                ShipJoin(group, ship);
            }
        }
    }

    /// <summary>The day of a hunter, who gives up when there is nothing left to hunt for.</summary>
    protected void Hunt(ScenarioItem prey)
    {
        if (currentShip is not { } hunter || (ItemIn(prey, Player) && ShipInStar(Player, ShipStar(hunter))))
            return;

        ShipOut(hunter);
        TruceBetweenShips(Player, hunter);
    }
}
