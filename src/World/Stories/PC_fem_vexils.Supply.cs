/*
 * Runs the supply quest from the sending of a freighter to the finding of the centre. SendSupply
 * buys a ship and puts it on the planet planet_supply; its states then run StartSupply,
 * MakeFirstHop and MakeSecondHop, with ChooseSecondHop linking the two hops. Both hops share
 * Travel, which jumps towards Bound and lets WatchPlayer judge how close the player keeps.
 * CheckSupply and several steps on the way can end the quest through LoseSupply, after which a
 * freighter still flying is removed by its own state.
 */
namespace Vexils.World.Stories;

// Somebody keeps sending freighters into a besieged system. The player follows one, and not too closely.
public sealed partial class PC_fem_vexils
{
    /// <summary>
    /// Serves two ends: the pause before SendSupply may buy again, and how long a freighter waits
    /// at its second stop. Sent on turn 100, it waits through turn 130, and from turn 131 both
    /// limits have run out.
    /// </summary>
    private const int DaysBetweenFreighters = 30;

    private long planet_supply;
    private int last_start;

    /// <summary>1 once the freighter has told the player to keep away.</summary>
    private int supply_annoy;

    // Where the freighter is bound and where it has been, by their numbers in the galaxy.
    private int star_dest;
    private int star_prev;
    private Star? supply_system;

    /// <summary>
    /// Looked up anew from star_dest, so it changes as soon as a new hop is chosen. A hop must have
    /// been chosen first.
    /// </summary>
    private Star Bound => GalaxyStar(star_dest)!;

    /// <summary>The nearest star that passes, if all on this side of it are within reach.</summary>
    private static Star? FindHop(Character ship, Func<Star, bool> passes) => Neighbours(ShipStar(ship))
        .TakeWhile(star => ShipCanJump(ship, ShipStar(ship), star))
        .FirstOrDefault(star =>
            StarOwner(star) == StarOwners.Normals && SectorVisible(StarToCon(star)) && passes(star));

    /// <summary>A star amid others, some way off: it has most neighbours, and the player 60 parsecs to go.</summary>
    private bool FindBesieged()
    {
        var home = ShipStar(Player);
        var places = newarray(0);
        BuildListOfQuestPossibleLocations(places, home, 1, 255);
        // Entries that give no star are dropped here, so the counts below run over real stars
        // only.
        Star[] stars = [.. places.Select(place => (Star?)place).OfType<Star>()];
        int level = GalaxyTechLevel();
        // Both radii grow with the galaxy's tech level. At level 5 a star needs at least 7 within
        // 62 and at least 4 within 31. The star is in the list itself, at distance zero, so that
        // means six and three others. Among equals in the inner count, one 50 from the player (10
        // off 60) beats one at 75 (15 off).
        supply_system = stars.Where(star => Near(star, 6 * level + 32) >= 7 && Near(star, 3 * level + 16) >= 4)
            .OrderByDescending(star => Near(star, 3 * level + 16)).ThenBy(star => Math.Abs(DistStars(star, home) - 60))
            .FirstOrDefault();
        // Only the best star is searched for a planet. If none fits, the answer is false and the
        // next best star is not tried, though supply_system is set by then.
        besieged = supply_system is null ? null : FindPlanet(supply_system, NotOfRacesOrClan);
        return besieged is not null;

        int Near(Star star, int distance) => stars.Count(other => DistStars(other, star) < distance);
    }

    private void CheckSupply()
    {
        if (quest_status is not (Mission.Supply or Mission.CentreFound))
            return;

        // The order decides which reason the player hears, as one call gives only one. The first
        // three also end the quest after the centre is found; the last, the fall of the sending
        // system, counts only during Supply and while no freighter is under way.
        if (CoalitionDefeated())
            LoseSupply(Text(336));
        else if (player_hate == 1)
            LoseSupply(Text(127));
        else if (Rank > HighestWelcomeRank)
            LoseSupply(Text(301));
        else if (quest_status == Mission.Supply && !In(GroupSupply).Any()
            && IdToPlanet(planet_supply)?.star is { } star && StarOwner(star) == StarOwners.Klings)
        {
            LoseSupply(Text(274, Name(star)));
        }
    }

    private void LoseSupply(string why)
    {
        // With this status the guard in CheckSupply no longer passes, so the loss is announced
        // once.
        quest_status = Mission.SupplyLost;
        Ether(why);
    }

    private void SendSupply()
    {
        if (quest_status != Mission.Supply || last_start + DaysBetweenFreighters >= CurTurn() || In(GroupSupply).Any())
            return;

        // Noted before the purchase, so a failed purchase also costs the full pause.
        last_start = CurTurn();
        if (BuyTransport(FindShipyard(), HullType.Transport) is not { } freighter)
            return;

        TransferShip(freighter, IdToPlanet(planet_supply));
        ShipJoin(GroupSupply, freighter);
    }

    private void StartSupply()
    {
        var freighter = currentShip!;
        NoTargetToShip(freighter, true);
        OrderTakeOff(freighter);
        (turns_near_player, supply_annoy) = (0, 0);
        // The first hop may go to whichever star FindHop allows. With none in reach the quest is
        // lost at once, since the player would have nothing to follow.
        if (FindHop(freighter, static _ => true) is { } star)
        {
            star_dest = GalaxyStarIndex(star);
            ChangeState(SupplyOnFirstHop);
            return;
        }

        ShipOut(freighter);
        LoseSupply(Text(309));
    }

    private void MakeFirstHop()
    {
        var freighter = currentShip!;
        // The owner is checked again on arrival, because the system may have changed hands during
        // the flight. While the ship is still in space, control goes on to Travel below.
        if (ShipInNormalSpace(freighter) && ShipInStar(freighter, Bound) && StarOwner(Bound) == StarOwners.Normals
            && NearCivilPlanet(freighter) is { } port)
        {
            OrderLanding(freighter, port);
        }

        if (GetShipPlanet(freighter) is { } planet)
        {
            Mend(freighter);
            // The freighter begins on this very planet, so being landed there means it has yet to
            // leave. On another planet it goes on only if the player is in the same system;
            // otherwise it is removed and the trail ends.
            if (planet.id == planet_supply)
                OrderTakeOff(freighter);
            else if (ShipInStar(freighter, ShipStar(Player)))
                ChooseSecondHop(freighter, planet);
            else
                ShipDestroy(freighter);
            return;
        }

        Travel(freighter);
    }

    /// <summary>Away from where the goods were meant to go.</summary>
    private void ChooseSecondHop(Character freighter, Planet planet)
    {
        // Without a besieged system the distance is measured from here, which is zero, so the
        // first search below takes the nearest star FindHop allows.
        var from = supply_system ?? planet.star;
        // Kept before star_dest is overwritten below.
        star_prev = star_dest;
        OrderTakeOff(freighter);
        // Three searches, each less strict: a star at least as far from the besieged system as
        // this one, then one that is not that system, then whichever is in reach. From a planet 40
        // away, a star at 45 passes the first search and one at 35 does not.
        if ((FindHop(freighter, star => DistStars(star, from) >= DistStars(planet.star, from))
            ?? FindHop(freighter, star => star != from) ?? FindHop(freighter, static _ => true)) is { } star)
        {
            star_dest = GalaxyStarIndex(star);
            ChangeState(SupplyOnSecondHop, freighter);
            return;
        }

        // Unlike in StartSupply, having nowhere to go does not change the quest status here.
        ShipOut(freighter);
        if (quest_status != Mission.SupplyLost)
            Ether(Text(310, ShipName(Player), Name(planet), Name(freighter)), planet, isAnew: true);
    }

    private void Travel(Character freighter)
    {
        // Once the centre's group has a ship in it, freighters no longer jump or watch the player
        // through this method.
        if (In(GroupShuCenter).Any())
            return;

        if (ShipInNormalSpace(freighter) && !ShipInStar(freighter, Bound))
        {
            OrderJump(freighter, Bound, true);
        }
        else if (ShipInNormalSpace(freighter) && StarOwner(Bound) != StarOwners.Normals)
        {
            // The freighter has arrived, but the system is no longer held by Normals. The player
            // is told only if there to see it and the quest is not lost already.
            StepAside(freighter);
            if (IsPlayerHereInSpace(freighter) && quest_status != Mission.SupplyLost)
                Ether(Text(287, Name(Bound)), Bound, isAnew: true);
            ShipOut(freighter);
            return;
        }

        WatchPlayer(freighter);
    }

    private void WatchPlayer(Character freighter)
    {
        if (quest_status != Mission.Supply || !IsPlayerHereInSpace(freighter))
            return;

        CountDayNear(freighter);
        bool isTrusted = Trust(freighter) >= Friendly;
        // Too little trust ends the quest at once. Otherwise a count of 5 brings the warning, and
        // once supply_annoy is set a count of 3 is enough to lose.
        if (!isTrusted || (supply_annoy != 0 && turns_near_player > 2))
        {
            ShipOut(freighter);
            LoseSupply(Text(isTrusted ? 323 : 324));
        }
        else if (supply_annoy == 0 && turns_near_player > 4)
        {
            Dialog(SupplyWarns, freighter);
        }
    }

    private void MakeSecondHop()
    {
        var freighter = currentShip!;
        Travel(freighter);
        // Travel may have put the freighter out, so its script state is looked up again before
        // more orders are given.
        if (ScriptGetSS(freighter) is null || !ShipInStar(freighter, Bound))
            return;

        if (!ShipInNormalSpace(freighter))
        {
            // Docked in a station, the freighter has done its part and is removed.
            if (GetShipRuins(freighter) is not null)
                ShipDestroy(freighter);
        }
        else if (GroupToShip(GroupShuCenter) is SpaceBase centre)
        {
            OrderLanding(freighter, centre);
            if (quest_status == Mission.SupplyLost)
                ShipOut(freighter);
        }
        else if (quest_status != Mission.Supply || last_start + DaysBetweenFreighters < CurTurn())
        {
            // Nobody came in time, or the quest has moved on.
            ShipDestroy(freighter);
        }
        else if (ShipInStar(Player, Bound))
        {
            // Until then it waits for whoever follows.
            FoundCentre();
        }
    }
}
