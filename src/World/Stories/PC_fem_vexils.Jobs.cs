/*
 * Gives the vexils their work and pays them for it. In LiveFreely a vexil on a suitable planet
 * takes up guarding a transport if one can be had, or else a delivery; Guard and Deliver then
 * handle the days of the job. Her slot in quest_data1 and quest_data2 holds the job: transport id
 * and last day for a guard, destination and starting planet for a parcel, zeros for none. A
 * delivery is paid on arrival, a guard through AwaitReward on the next suitable planet, and GiveUp
 * ends a job unpaid.
 */
namespace Vexils.World.Stories;

// They live by small jobs: a parcel for a planet far from the dominators, or a slow transport that wants company.
public sealed partial class PC_fem_vexils
{
    private const int GuardDays = 100;

    /// <summary>
    /// The range of artefacts that Reward may give, less five that are left out by name.
    /// </summary>
    private static readonly ItemType[] Gifts = [.. Enum.GetValues<ItemType>().Where(type =>
        type is >= ItemType.ArtefactHull and <= ItemType.ArtBio and not (ItemType.ArtefactAnalyzer
            or ItemType.ArtefactTransmitter or ItemType.ArtefactBomb or ItemType.ArtefactZavudidozozi
            or ItemType.ArtBlackHole))];

    /// <summary>The state has just changed for the player's sake, and its ship has had her day.</summary>
    private bool isDayOver;

    private static ScriptArray AffordableModules()
    {
        var modules = newarray(0);
        // Both numbers fall as technology rises: at level 4 they are 80 and 40.
        BuildListOfMMByPriority(modules, 100 - 5 * GalaxyTechLevel(), 80 - 10 * GalaxyTechLevel());
        return modules;
    }

    private static void DropCargo(Character vexil)
    {
        // Takes out all useless items and not just the parcel. The copy is needed because the
        // ship's items change during the loop.
        foreach (var cargo in vexil.ship.GetAllItems().OfType<UselessItem>().ToArray())
            GetItemFromShip(vexil, cargo)?.Destroy();
    }

    private static void Reward(Character vexil, Planet planet)
    {
        int days = CurTurn() + IdCounter(vexil);
        // There is no dice roll: the same vexil, planet and day give the same reward. If days is
        // 15000 and the planet's counter 3000, lot is 18000 / 30 = 600, which means a module, or
        // money if no module is to be had.
        int lot = (days + IdCounter(planet)) / 30 % 1000;
        var modules = AffordableModules();
        // An empty module list must end up here, as the next branch divides by its length.
        if (lot < 500 || (lot < 900 && modules.Length == 0))
            AddMoney(vexil, GalaxyMoney(4));
        else if (lot < 900)
            AddItemToShip(vexil, CreateMM(modules[days / 31 % modules.Length]));
        else
            AddItemToShip(vexil, CreateArt(Gifts[days / 23 % Gifts.Length], planet.owner)!);
    }

    /// <summary>Where a parcel is safest.</summary>
    private static Planet? FindDestination(Character vexil)
    {
        var places = newarray(0);
        int level = GalaxyTechLevel();
        // The range grows with technology: at level 4 it runs from 21 to 56.
        BuildListOfQuestPossibleLocations(places, ShipStar(vexil), 2 * level + 13, 4 * level + 40);
        // Safest means farthest from the nearest enemy system. MaxBy gives null for an empty list,
        // and then there is no destination.
        var safest = places.Select(place => (Star?)place).OfType<Star>().MaxBy(DistToNearestEnemySystem);
        return safest is null ? null : FindPlanet(safest, "NotNone");
    }

    /// <summary>The next star on the way to another, as far as her tank allows.</summary>
    private static Star? FindNextStar(Character vexil, Star to)
    {
        var from = ShipStar(vexil);
        var next = to;
        // Starts with the goal itself and puts nearer stars in its place until she can reach one.
        while (!ShipCanJump(vexil, from, next))
        {
            var places = newarray(0);
            BuildListOfQuestPossibleLocations(places, from, 1, 255);
            StarListToTransitPlanetList(places, from, next, tolerance: 255);
            // A stop must be nearer to her than the last candidate, or the loop might not end, and
            // nearer to the goal than she is now, or she might fly back and forth.
            if ((Planet?)places[0] is not { } planet || DistStars(planet.star, from) >= DistStars(next, from)
                || DistStars(planet.star, to) >= DistStars(from, to))
            {
                return null;
            }

            next = planet.star;
        }

        return next;
    }

    /// <summary>
    /// Null once the transport has left the group, which Guard takes as the end of the job.
    /// </summary>
    private Character? TransportOf(int slot) =>
        In(GroupTransports).LastOrDefault(transport => transport.id == (long)quest_data1[slot]);

    private void EndJob(int slot) => (quest_data1[slot], quest_data2[slot]) = (0L, 0L);

    private void PackForFirstFlight()
    {
        var vexil = currentShip!;
        if (!ShipIsTakeoff(vexil))
            return;

        var modules = AffordableModules();
        ArrayRandomize(50, modules);
        // At level 4 she gets up to three modules, at level 1 none.
        foreach (int module in modules.Take(GalaxyTechLevel() - 1).ToArray())
            AddItemToShip(vexil, CreateMM(module));
        ChangeState(TakingOff);
    }

    private void LiveFreely()
    {
        var vexil = currentShip!;
        int slot = SlotOf(vexil);
        if (ShipInNormalSpace(vexil))
            SpendDayInSpace(vexil);
        // She looks for work in ten days out of thirty. With id 7 these are turns 20 to 29, as 7 +
        // 2 = 9 divides by 3, and then 50 to 59. Vexils whose ids leave other remainders have
        // other days.
        if (GetShipPlanet(vexil) is not { owner: <= OwnerType.Vize } planet || (vexil.id + CurTurn() / 10) % 3 != 0
            || ShipIsPartner(vexil) is not null || StarBattle(planet.star) || slot < 0)
        {
            return;
        }

        // A transport that is already there comes first; buying one depends on a rare roll. A
        // delivery is considered only if both yield nothing.
        var transport = FindTransport(vexil, planet)
            ?? (Rnd(0, 20) == 0 ? BuyTransport(planet, HullType.Transport) : null);
        if (transport is not null)
            BeginGuard(vexil, transport, slot);
        else if (FindDestination(vexil) is { } destination)
            BeginDelivery(vexil, destination, slot);
    }

    private void SpendDayInSpace(Character vexil)
    {
        SetStanding(vexil);
        // Away from the player's star she regains 5 points a day, up to the size of her hull.
        if (!ShipInStar(vexil, ShipStar(Player)))
            HullHP(vexil, Math.Min(HullHP(vexil) + 5, ItemSize(vexil.ship.propHull)));
        bool isPartner = ShipIsPartner(vexil) == Player && IsPlayerHereInSpace(vexil);
        if (isPartner && max_relation < Friendly)
        {
            ShipSetPartner(vexil, Player, 0);
            Dialog(PartnershipBreaks, vexil);
        }

        // Here friend is the one she is fighting, provided that one belongs to the squad.
        if (ShipGetBad(vexil) is not { } friend || !Squad.Contains(friend))
            return;

        // Asks about the partnership again, because the block above may have ended it already.
        if (isPartner && IsEnemy(Player, friend) && ShipIsPartner(vexil) == Player)
        {
            ShipSetPartner(vexil, Player, 0);
            Ether(Text(333, Name(vexil), Name(friend)), vexil, isAnew: true);
        }

        // The quarrel goes on only if the friend is the player's partner and she is not.
        if (ShipIsPartner(friend) != Player || ShipIsPartner(vexil) == Player)
            TruceBetweenShips(vexil, friend);
    }

    /// <summary>
    /// The transport must be more than 150 slower than she is: at her speed of 500, below 350. It
    /// has to be on the same planet, or close by in space with less than 25 hull damage.
    /// </summary>
    private Character? FindTransport(Character vexil, Planet planet) => planet.star.allActorsList.LastOrDefault(ship =>
        ShipTypeN(ship) == TShipType.Transport && !ShipInScript(ship) && ShipGetBad(ship) != vexil
        && ShipSpeed(ship) + 150 < ShipSpeed(vexil) && (GetShipPlanet(ship) == planet
            || (ShipInNormalSpace(ship) && DistTargets(ship, vexil) < FightingDistance && HullDamage(ship) < 25)));

    private void BeginGuard(Character vexil, Character transport, int slot)
    {
        Mend(transport);
        Mend(vexil);
        OrderNone(vexil);
        (quest_data1[slot], quest_data2[slot]) = (transport.id, CurTurn() + GuardDays);
        // Guard finds the transport through this group, so it must join before her state changes.
        ShipJoin(GroupTransports, transport);
        ChangeState(Guarding, vexil);
    }

    private void BeginDelivery(Character vexil, Planet destination, int slot)
    {
        (quest_data1[slot], quest_data2[slot]) = (destination.id, GetShipPlanet(vexil)!.id);
        Mend(vexil);
        OrderTakeOff(vexil);
        var cargo = CreateQuestItem($"Usl_RandomItem_0{Rnd(1, 4)}");
        // Makes room before the parcel is loaded: with a size of 25 and 10 free, the hull changes
        // by 15; if the parcel fits, by 0.
        vexil.ship.propHull!.ChangeSize(Math.Max(0, ItemSize(cargo) - ShipFreeSpace(vexil)));
        AddItemToShip(vexil, cargo);
        ChangeState(Delivering, vexil);
    }

    private void AwaitReward()
    {
        var vexil = currentShip!;
        if (ShipInNormalSpace(vexil))
            SpendDayInSpace(vexil);
        if (GetShipPlanet(vexil) is not { owner: <= OwnerType.Vize } planet)
            return;

        Reward(vexil, planet);
        ChangeState(TakingOff, vexil);
    }

    private void LeaveWithoutGuard()
    {
        var transport = currentShip!;
        // EndJob clears the id from quest_data1, so a transport whose guard has given up is let go
        // here.
        if (ArrayFind(quest_data1, transport.id) < 0)
            ShipOut(transport);
    }

    private void LeaveWithoutQuarrel()
    {
        var enemy = currentShip!;
        // The enemy stays while it fights one of the squad or is hostile to any guarded transport.
        // After that its id and its place in the group go together, just as NoteEnemies added
        // them.
        if (Squad.Contains(ShipGetBad(enemy)) || In(GroupTransports).Any(transport => IsEnemy(enemy, transport)))
            return;

        enemy_id.Remove(ArrayFind(enemy_id, enemy.id));
        ShipOut(enemy);
    }

    private void Deliver(int otherwise, bool isPastPlayer)
    {
        var vexil = currentShip!;
        int slot = SlotOf(vexil);
        if (HadDay())
            return;

        // The parcel is lost without reward if the destination is unknown, or if its star or the
        // one she is in no longer belongs to the Normals.
        if (slot < 0 || IdToPlanet(quest_data1[slot]) is not { } destination
            || StarOwner(destination.star) != StarOwners.Normals || StarOwner(ShipStar(vexil)) != StarOwners.Normals)
        {
            DropCargo(vexil);
            GiveUp(vexil, slot);
            return;
        }

        if (GetShipPlanet(vexil) is { } planet)
        {
            Mend(vexil);
            OrderTakeOff(vexil);
            // Any other planet is just a stop on the way: she is mended, ordered to take off and
            // keeps her job.
            if (planet != destination)
                return;

            EndJob(slot);
            DropCargo(vexil);
            Reward(vexil, planet);
            ChangeState(TakingOff, vexil);
        }
        else if (ShipInNormalSpace(vexil))
        {
            FlyTo(vexil, destination, slot, otherwise, isPastPlayer);
        }
    }

    private void FlyTo(Character vexil, Planet destination, int slot, int otherwise, bool isPastPlayer)
    {
        // The order of choices matters: landing at the goal comes before refuelling, and
        // refuelling before the next jump, so that she does not set out with low fuel while a
        // planet is near.
        if (ShipInStar(vexil, destination.star))
        {
            OrderLanding(vexil, destination);
        }
        else if (ShipFuelLow(vexil) && NearCivilPlanet(vexil) is { } pump)
        {
            OrderLanding(vexil, pump);
        }
        else if (FindNextStar(vexil, destination.star) is { } next)
        {
            OrderJump(vexil, next, true);
        }
        else
        {
            DropCargo(vexil);
            GiveUp(vexil, slot);
            return;
        }

        NoteEnemies(vexil, null);
        // The test tells whether she should now avoid the player, and isPastPlayer whether this
        // state already does so. If they differ, she changes to the state in otherwise.
        if ((Trust(vexil) < Friendly || ShipGetBad(Player) == vexil) != isPastPlayer)
            Reconsider(vexil, otherwise);
    }

    private void Guard(int otherwise, bool isFromPlayer)
    {
        var vexil = currentShip!;
        int slot = SlotOf(vexil);
        if (HadDay())
            return;

        // Checked before the date, so a transport lost on the last day earns nothing.
        if (slot < 0 || TransportOf(slot) is not { } transport)
        {
            if (ShipInNormalSpace(vexil))
                StepAside(vexil);
            GiveUp(vexil, slot);
            return;
        }

        // A guard begun on turn 250 ends on turn 350.
        if (CurTurn() >= (long)quest_data2[slot])
        {
            EndGuard(vexil, transport, slot);
            return;
        }

        if (GetShipPlanet(vexil) is not null)
        {
            Mend(vexil);
            OrderTakeOff(vexil);
            // KeepWith has her land where the transport is, so both may be in port and are sent
            // off on the same day.
            if (GetShipPlanet(transport) is not null)
            {
                Mend(transport);
                OrderTakeOff(transport);
            }
        }

        if (!ShipInNormalSpace(vexil))
            return;

        // She gives the job up if the transport turns against her, if she is fighting it, or if
        // she is afraid with more than 50 hull damage.
        if (RelationToVexil(transport, vexil) < Friendly || ShipGetBad(vexil) == transport
            || (ShipInFear(vexil) && HullDamage(vexil) > 50))
        {
            ShipOut(transport);
            OrderNone(vexil);
            GiveUp(vexil, slot);
            return;
        }

        KeepWith(vexil, transport);
        NoteEnemies(vexil, transport);
        if ((Trust(vexil) < Friendly || ShipGetBad(Player) == vexil || IsEnemy(Player, transport)) != isFromPlayer)
            Reconsider(vexil, otherwise);
    }

    private void EndGuard(Character vexil, Character transport, int slot)
    {
        ShipOut(transport);
        // The job is cleared but not paid yet; AwaitReward does that after she has landed.
        EndJob(slot);
        if (ShipInNormalSpace(vexil))
        {
            StepAside(vexil);
            if (NearCivilPlanet(vexil) is { owner: <= OwnerType.Vize } planet)
                OrderLanding(vexil, planet);
        }

        ChangeState(AwaitingReward, vexil);
    }

    private static void KeepWith(Character vexil, Character transport)
    {
        if (!ShipInStar(vexil, ShipStar(transport)))
        {
            OrderJump(vexil, ShipStar(transport), true);
        }
        else if (GetShipPlanet(transport) is { } planet)
        {
            // Clears the transport's orders while she is on her way down to it.
            OrderNone(transport);
            Mend(transport);
            OrderLanding(vexil, planet);
        }
        else if (ShipOrderObj(transport) is Star next)
        {
            // Jumps to the star the transport is heading for, so that she does not stay behind.
            OrderJump(vexil, next, true);
        }
        else
        {
            OrderFollowShip(vexil, transport, FollowType.Near, true);
        }
    }

    /// <summary>Whoever attacks her or the ship she guards is an enemy of the whole squad.</summary>
    private void NoteEnemies(Character vexil, Character? transport)
    {
        foreach (var ship in ShipStar(vexil).allActorsList.ToArray())
        {
            // Ships already in the script are passed over, so an enemy is not entered twice. The
            // player is left out too; Deliver and Guard deal with him by changing state.
            if (ship.isPlayer || ShipInScript(ship)
                || (ShipGetBad(ship) != vexil && (transport is null || !IsEnemy(ship, transport))))
            {
                continue;
            }

            enemy_id.Add(ship.id);
            ShipJoin(GroupEnemies, ship);
        }
    }

    private void Reconsider(Character vexil, int state)
    {
        // Set before the change of state, so that the next call of Deliver or Guard uses up the
        // flag and returns, and she does not act twice.
        isDayOver = true;
        ChangeState(state, vexil);
    }

    private bool HadDay()
    {
        bool hadDay = isDayOver;
        isDayOver = false;
        return hadDay;
    }

    private void GiveUp(Character vexil, int slot)
    {
        EndJob(slot);
        ChangeState(Free, vexil);
    }
}
