/*
 * Brings the fortress and its warriors to the clan's capital, and charts the player's way there.
 * MeetFortress does the first once and records the day in attack_started; from then on NextDay
 * calls Besiege, which replaces lost clan fighters while GroupWB still has a ship and sets
 * ask_sturm_wb when it has none. ChartWay stands apart from the battle and is called earlier, when
 * the invitation is bought.
 */
namespace Vexils.World.Stories;

// The fortress with an invitation, and the way to where it is expected.
public sealed partial class PC_part7
{
    /// <summary>In parsecs; shorter ones would leave some captains without a way.</summary>
    private const int ShortestJump = 25;

    private const int HullFactor = 10;

    private int GroupPirates, GroupWarriors, GroupWB;

    /// <summary>
    /// Whole division, so 49 gives 0 and 100 gives 2.
    /// </summary>
    private static int Difficulty => GalaxyDiffLevels() / 50;

    /// <summary>The whole clan takes off with the player.</summary>
    private void MeetFortress()
    {
        GotoGov(0);
        // A second take-off finds the day set and builds nothing more. The fortress has to join
        // its group within this same call, because Besiege takes an empty GroupWB for a victory.
        if (attack_started == 0 && Capital is { } capital)
        {
            attack_started = CurTurn();
            BuildFortress(capital.star);
            SendWarriors(capital.star);
            CallClan(capital);
            Ether(Text(147), capital);
            Ether(Text(98), capital);
        }

        ExtremalTakeOff();
    }

    private void BuildFortress(Star star)
    {
        var fortress = BuildRuins(star, TShipType.WarBase)!;
        Array.ForEach([SkillType.Accuracy, SkillType.Mobility, SkillType.Technical],
            skill => ShipSkill(fortress, skill, 6));
        fortress.ship.propHull!.SetHullSize(HullFactor * HullHP(fortress));
        foreach (var artefact in new[]
            { ItemType.ArtefactSpeed, ItemType.ArtefactNano, ItemType.ArtefactDef, ItemType.ArtefactPower })
        {
            AddItemToShip(fortress, CreateArt(artefact, OwnerType.None)!);
        }

        Fit(ItemType.RepairRobot, 20);
        Fit(ItemType.DefGenerator, 20);
        Fit(ItemType.Engine, 20);
        for (int gun = 0; gun < 5; gun++)
            Fit(ItemType.Multiresonator, 40);
        fortress.ArrangeEquipments();
        fortress.SetNoLand(true);
        ShipJoin(GroupWB, fortress);

        void Fit(ItemType type, int size) =>
            AddItemToShip(fortress, CreateEquipment(type, size, level: 8, fortress.owner)!);
    }

    private void SendWarriors(Star star)
    {
        // Without a shipyard the fortress comes without warriors.
        if (FindShipyard() is not { } yard)
            return;

        int level = Difficulty;
        // Level 0 gives 2 + 0 + 5 = 7 warriors, level 4 gives 4 + 12 + 5 = 21. Unlike the clan's
        // fighters they are not replaced.
        for (int left = Math.Max(2, level) + 3 * level + 5; left > 0; left--)
        {
            var warrior = BuyAs(yard, KindCasts.RaceToOwner(yard.race), yard.race, () => BuyWarrior(yard))!;
            ShipJoin(GroupWarriors, warrior);
            TransferShip(warrior, star);
        }
    }

    /// <summary>The clan's fighters come in all races, and whoever is lost is replaced.</summary>
    private void CallClan(Planet capital)
    {
        // At level 2 the clan is kept at 9 fighters, so 6 survivors bring 3 new ones; with 9 or
        // more the loop does nothing.
        for (int missing = 2 * Difficulty + 5 - GroupCount(GroupPirates); missing > 0; missing--)
        {
            var race = Rnd(RaceType.Dirud, RaceType.Vize);
            ShipJoin(GroupPirates, BuyAs(capital, capital.owner, race, () => BuyWarrior(capital))!);
        }
    }

    private void Besiege()
    {
        // Not null here, as attack_started is set only when there is a capital.
        var capital = Capital!;
        if (GroupCount(GroupWB) > 0)
        {
            CallClan(capital);
            return;
        }

        ask_sturm_wb = 1;
        Ether(Text(100), capital);
        Ether(Text(141, capital.Name), capital);
    }

    /// <summary>What is shot off its hull stays off.</summary>
    private void KeepUpFortress()
    {
        foreach (var item in currentShip!.ship.GetEquipmentList().Where(item => item is not Hull && item.explotable))
            item.RestoreDuration();
    }

    /// <summary>Makes the sectors visible through which the player can get there, as few as possible.</summary>
    private static void ChartWay(Star from, Star to)
    {
        int reach = Math.Max(ShortestJump, Player.ship.JumpReach);
        Dictionary<Star, (int Charts, Star? Before)> best = new() { [from] = (0, null) };
        var open = new PriorityQueue<Star, int>([(from, 0)]);
        // A shortest-path search whose cost is the number of hidden sectors entered, not the
        // distance. The lowest count leaves the queue first, so the count of the target is final
        // once it comes out.
        while (open.TryDequeue(out var here, out int charts) && here != to)
        {
            // TakeWhile stops at the first star out of reach, which needs starDist sorted by
            // distance.
            foreach (var near in here.starDist.Skip(1).TakeWhile(near => near.dist <= reach))
            {
                bool isCharted = near.star.constellation == here.constellation
                    || SectorVisible(near.star.constellation);
                int sum = charts + (isCharted ? 0 : 1);
                if (best.TryGetValue(near.star, out var known) && known.Charts <= sum)
                    continue;

                best[near.star] = (sum, here);
                open.Enqueue(near.star, sum);
            }
        }

        // The walk back ends at the start, which has no star before it. If no way was found, the
        // target has no entry either, and only its own sector is shown.
        for (Star? star = to; star is not null; star = best.GetValueOrDefault(star).Before)
            SetSectorVisible(star.constellation, true);
    }
}
