/*
 * Keeps the squad's slots filled and works out how far it can come to like the player.
 * LookAfterSquad does the work once a turn: it clears fallen enemies and lost members, may recruit
 * one newcomer, and recalculates max_relation from the player's deeds. A member's slot in fem_id
 * is also her index in quest_data1 and quest_data2, and 0 marks a free slot.
 */
namespace Vexils.World.Stories;

// Who is in the squad, and what it thinks of the player.
public sealed partial class PC_fem_vexils
{
    private int last_turn_check;

    /// <summary>What the player did against the last of their enemies to fall.</summary>
    private int player_helps;
    /// <summary>
    /// A running total that only grows here, taking one point off max_relation for each extortion.
    /// </summary>
    private int player_robs;

    // One slot for each of them: her id, and what her job is about.
    private ScriptArray fem_id = newarray(Capacity);
    private ScriptArray quest_data1 = newarray(Capacity);
    private ScriptArray quest_data2 = newarray(Capacity);

    /// <summary>The ids of their enemies, from the second on.</summary>
    private ScriptArray enemy_id = newarray(1);

    private static bool IsKill(int deed) => GalaxyEventType(deed) is "PlayerKillsShip" or "PlayerAssistKillsShip";

    private static bool IsKillOf(int deed, long ship) => IsKill(deed) && GalaxyEventData(deed, 2) == ship;

    private static void SetStanding(Character vexil)
    {
        // The share is 0 to 10 and the three figures add up to 100: a counter of 25 gives 3, so
        // Trader 73, Pirate 0 and Warrior 27.
        int share = IdCounter(vexil) % 11;
        ShipStatus(vexil, StatusType.Trader, 70 + share);
        ShipStatus(vexil, StatusType.Pirate, 0);
        ShipStatus(vexil, StatusType.Warrior, 30 - share);
    }

    private int SlotOf(Character vexil) => ArrayFind(fem_id, vexil.id);

    private void LookAfterSquad()
    {
        if (CurTurn() <= last_turn_check)
            return;

        last_turn_check = CurTurn();
        ForgetEnemies();
        // Lost members go first, so that their slots are free when Recruit looks for one.
        ForgetMembers();
        // The limit grows with the systems the Normals hold and is never above Capacity; with no
        // systems left it still allows one member.
        if (pirate_side_chosen == 0 && !CoalitionDefeated()
            && Squad.Count() < Math.Min(Capacity, Capacity * ControlledSystems(StarOwners.Normals) / 60 + 1))
        {
            Recruit();
        }

        player_robs += DeedsOfToday().Count(IsExtortion);
        // Hatred forces 0. Otherwise, with 2 agents, 4 for help, rank 2, 3 robberies and the rest
        // at zero, it is 100 + 40 + 16 - 20 - 3 = 133. Rank costs 50 at most, and the result is
        // not limited to 100.
        max_relation = player_hate != 0 ? 0 : 100 + 20 * Globals.agent_counter + 2 * ShipStatistic(Player, 1)
            + 4 * player_helps - (ShipInPirateClan(Player) ? 30 : 0) - 10 * Math.Min(5, Rank) - player_robs
            - 4 * ShipStatistic(Player, 4) - 8 * ShipStatistic(Player, 5) - 4 * ShipStatistic(Player, 6);
    }

    private void ForgetEnemies()
    {
        // Going backwards keeps the places still to be visited in order when one is removed.
        for (int place = enemy_id.Length - 1; place > 0; place--)
        {
            long enemy = enemy_id[place];
            if (In(GroupEnemies).Any(ship => ship.id == enemy))
                continue;

            // Replaced, not added to, for each fallen enemy. A kill gives 4 and an assist 3, worth
            // 16 and 12 in max_relation; an enemy who fell without the player gives 0.
            player_helps = DeedsOfToday().Where(deed => IsKillOf(deed, enemy))
                .Sum(deed => GalaxyEventType(deed) == "PlayerKillsShip" ? 4 : 3);
            enemy_id.Remove(place);
        }
    }

    private void ForgetMembers()
    {
        for (int slot = 0; slot < fem_id.Length; slot++)
        {
            long member = fem_id[slot];
            if (member == 0 || Squad.Any(ship => ship.id == member))
                continue;

            if (DeedsOfToday().Any(deed => IsKillOf(deed, member)))
                player_hate = 1;
            // The slot is emptied rather than removed, since removal would shift the others away
            // from their job data.
            fem_id[slot] = 0L;
            EndJob(slot);
        }
    }

    private void Recruit()
    {
        var star = GalaxyStar(Rnd(0, GalaxyStars() - 1))!;
        // The purchase is the last condition, so no ship is bought unless the planet suits and a
        // slot is free. One random planet is tried per call, and a failure just waits for a later
        // turn.
        if (StarPlanets(star, Rnd(0, Math.Max(0, StarPlanets(star) - 1))) is not { owner: OwnerType.People } planet
            || PlanetEco(planet) != EconomyType.Industrial || planet == GetShipPlanet(Player)
            || Array.FindIndex([.. fem_id], static id => (long)id == 0) is var slot && slot < 0
            || BuyVexil(planet) is not { } vexil)
        {
            return;
        }

        Equip(vexil);
        // The names are texts 3 to 18, less those in use and the player's own. At least one must
        // remain for the draw below.
        string[] names = [.. Enumerable.Range(3, 16).Select(text => Text(text))
            .Where(name => name != ShipName(Player) && !Squad.Any(member => ShipName(member) == name))];
        SetName(vexil, names[Rnd(0, names.Length - 1)]);
        SetStanding(vexil);
        fem_id[slot] = vexil.id;
        EndJob(slot);
        ShipJoin(GroupFem, vexil);
    }

    /// <summary>They shoot with nothing but rockets.</summary>
    private void Equip(Character vexil)
    {
        int level = GalaxyTechLevel();
        // The hull text falls as technology rises: levels 1 to 3 use text 2, 4 to 6 text 1, and 7
        // to 9 text 0.
        if (FindBonusByName(Text(2 - (level - 1) / 3)) is >= 0 and var mark)
            SpecialToEquipment(mark, vexil.ship.propHull!);
        for (int time = 0; time < 3; time++)
            ShipRefit(vexil, -1, -1);
        // Collected into an array first, because the next loop takes guns out of the list being
        // read.
        Weapon[] guns = [.. vexil.ship.GetEquipmentList().OfType<Weapon>().Where(gun => gun.type != ItemType.Rocket)];
        foreach (var gun in guns)
            FreeItem(GetItemFromShip(vexil, gun)!);
        // One rocket more than the guns removed: four guns become five rockets, and a ship with
        // none still gets one.
        for (int rocket = 0; rocket <= guns.Length; rocket++)
            AddItemToShip(vexil, CreateEquipment(ItemType.Rocket, Rnd(1, 10) + 10, level, OwnerType.People)!);
        ShipImproveItems(vexil, 2 * level);
    }
}
