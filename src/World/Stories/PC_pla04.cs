/*
 * Runs the order to destroy a science base, by bomb or by gun. Propose picks the planet for the
 * bomb and notes whether the star has a base; Begin sets up the bomb and links it to ItemBomb.
 * Without a base, NextDay calls OpenBase until one stands, and only then WatchBase, which handles
 * the deadline, the bomb and the loss of the base. GroupSB holds the base, so an empty group after
 * the opening means that it is gone, and Speak can close the errand at the ruler. Begin switches
 * NoComeRurerToStar on, and success or lateness switches it off.
 */
namespace Vexils.World.Stories;

/// <summary>
/// The science base next door disturbs the ruler. A bomb for it lies on an empty planet nearby, or would, if items
/// could be laid there; the base can be shot down as well.
/// </summary>
public sealed class PC_pla04 : TimedErrand
{
    private const int MostDays = 180;
    private const int BombReach = 199;

    private int GroupSB;
    private ScenarioItem? ItemBomb;

    /// <summary>Told once how the bomb works.</summary>
    private int bomb_instruct;
    private int base_destroyed;

    /// <summary>There is no base yet, and the days count only from its opening.</summary>
    private int need_to_build_station;

    /// <summary>Where the bomb is.</summary>
    private Planet? quest_planet;
    private Character? quest_ship;
    private int zond_cost;

    public PC_pla04()
        : base(nameof(PC_pla04))
    {
        State("StateNew");
        State("StateFree", ActorState.BrainFirst);
        Talk("DialogPlanet", () =>
        {
            // This deadline serves the text of the offer; Begin sets it again when the task is
            // taken.
            quest_deadline = CurTurn() + MostDays;
            DChange(need_to_build_station == 0 ? 0 : 2);
        });
        Talk("DialogCancelWait", message: 3);
        Talk("DialogComplete", () =>
        {
            NoComeRurerToStar(StarNew, 0);
            Succeed(Text(83, Name(PlanetNew)));
            DChange(4);
        });
        Talk("DialogCancelPirate", message: 5);
        Talk("DialogCancel", message: 6);

        Says(0, () => Say(Text(87, Name(quest_ship), Player.Name, Name(quest_planet), Name(quest_planet?.star),
            zond_cost, Deadline), Offers()));
        Says(1, text: 70, 0);
        Says(2, () => Say(Text(98, Player.Name, Name(quest_planet), Name(quest_planet?.star), zond_cost), Offers()));
        Says(3, text: 57, 3);
        Says(4, () => Say(Text(56, Player.Name), 5));
        Says(5, () => Say(Text(93, Player.Name, Player.Name), 6));
        Says(6, () => Say(Text(99, Player.Name), 7));

        TakeLeave(0, text: 71);
        Reply(1, text: 72, () =>
        {
            AddMoney(Player, -zond_cost);
            var probe = CreateZond(4, OwnerType.Vize, 3, 3, 3);
            ItemCost(probe, zond_cost);
            AddItemToShip(Player, probe);
            Begin();
            DChange(1);
        });
        TakeLeave(2, text: 73);
        TakeLeave(3, text: 91);
        TakeLeave(4, text: 74, Begin);
        TakeLeave(5, text: 75);
        TakeLeave(6, text: 96);
        TakeLeave(7, text: 96);
    }

    private SpaceBase? Base => StarRuins(StarNew!, "SB");

    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Value(ref base_destroyed);
        archive.Value(ref bomb_instruct);
        archive.Unused("counter");
        archive.Dropped<int>(lastVersion: 2);
        archive.Dropped<long>(lastVersion: 2);
        archive.Unused("DialogCancel", "DialogCancelPirate", "DialogCancelWait", "DialogComplete", "DialogPlanet",
            "EndState");
        archive.Value(ref GroupNew);
        archive.Value(ref GroupSB);
        archive.Value(ref need_to_build_station);
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref PlanetNew);
        archive.Value(ref quest_complete);
        archive.Value(ref quest_deadline);
        archive.Value(ref quest_failed);
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref quest_planet);
        archive.Ref(ref quest_ship);
        archive.UnusedRefs("quest_star");
        archive.Value(ref quest_started);
        archive.Value(ref script_num);
        archive.Ref(ref StarNew);
        archive.Unused("talk_complete");
        archive.Dropped<int>(lastVersion: 2);
        archive.UnusedRefs("temp_item");
        archive.Value(ref zond_cost);
        archive.Dropped<int>(lastVersion: 2);
        archive.Owned(ref ItemBomb);
    }

    protected override string Propose()
    {
        if (PlanetNew!.owner > OwnerType.Vize)
            return "DialogCancelPirate";

        // Leaves out the first entry of starDist and takes, in list order, the first of the next
        // 99 stars that is visible, held by the normals and has a fitting planet.
        quest_planet = StarNew!.starDist.Skip(1).Take(99)
            .Where(near => StarOwner(near.star) == StarOwners.Normals && SectorVisible(StarToCon(near.star)))
            .Select(near => FindPlanet(near.star, NotOfRaces))
            .FirstOrDefault(planet => planet is not null);
        if (quest_planet is null)
            return "DialogCancel";
        if (Base is { } station && ShipInScript(station))
            return "DialogCancelWait";

        // Set before the talk, whose first message depends on the flag and whose texts name the
        // base and the cost.
        quest_ship = Base;
        need_to_build_station = quest_ship is null ? 1 : 0;
        zond_cost = GalaxyMoney(4);
        return "DialogPlanet";
    }

    protected override void Speak()
    {
        // The group is empty before the base opens as well, so the flag must be 0 before an empty
        // group counts as done.
        if (IsAtRuler && need_to_build_station == 0 && quest_complete == 0 && GroupCount(GroupSB) == 0)
            TakeWord("DialogComplete");
    }

    protected override void NextDay()
    {
        if (bomb_instruct == 0 && ItemIn(ItemBomb!, Player))
        {
            bomb_instruct = 1;
            Ether(Text(69));
        }

        // The deadline is checked only in WatchBase, so it can't end the errand before the base
        // opens or after its loss is noted.
        if (need_to_build_station != 0)
            OpenBase();
        else if (base_destroyed == 0)
            WatchBase();
    }

    /// <summary>
    /// Money equal to the cost is enough for the probe; with less, only refusing and starting
    /// without one remain.
    /// </summary>
    private int[] Offers() => ShipMoney(Player) >= zond_cost ? [1, 2, 4] : [2, 4];

    private void Begin()
    {
        NoComeRurerToStar(StarNew, 1);
        quest_ship = Base;
        if (quest_ship is not null)
            ShipJoin(GroupSB, quest_ship);

        var bomb = CreateQuestItem("Usl_SpecialBomb");
        AddItemToPlanet(quest_planet!, bomb);
        LinkItemToScript(bomb, ItemBomb!);
        // Has to precede Accept, since Task prints the deadline.
        quest_deadline = CurTurn() + MostDays;
        Accept(need_to_build_station == 0 ? Task()
            : Text(100, Name(PlanetNew), Name(StarNew), Name(quest_planet), Name(quest_planet?.star)), StarNew);
    }

    private string Task() => Text(86, Name(PlanetNew), Name(StarNew), Name(quest_ship), Name(quest_planet),
        Name(quest_planet?.star), Deadline);

    /// <summary>Nobody shall see how it gets there.</summary>
    private void OpenBase()
    {
        // BuildRuins is tried last, so nothing is built while the player is in the star or the
        // star is not in normal hands. A base that is already there is used, and a failed attempt
        // is repeated on a later day.
        if (ShipInStar(Player, StarNew) || StarOwner(StarNew) != StarOwners.Normals
            || (Base ?? BuildRuins(StarNew, TShipType.ScienceBase)) is not { } station)
        {
            return;
        }

        quest_ship = station;
        ShipJoin(GroupSB, station);
        (quest_deadline, need_to_build_station) = (CurTurn() + MostDays, 0);
        Ether(Task(), StarNew);
        Ether(Text(97, Name(StarNew), Name(station)), station);
    }

    private void WatchBase()
    {
        // Whatever destroyed the base, gunfire or the bomb, the empty group shows it.
        // base_destroyed then ends these checks, so the ruler can be visited after the deadline
        // too.
        if (GroupToShip(GroupSB) is not { } station)
        {
            base_destroyed = 1;
            ReleaseItemFromScript(ItemBomb!);
            Ether(Text(79, Name(PlanetNew), Name(StarNew)), PlanetNew);
        }
        else if (IsLate)
        {
            // Lateness is tested before the bomb: on a day past the deadline a bomb in reach no
            // longer counts.
            NoComeRurerToStar(StarNew, 0);
            ReleaseItemFromScript(ItemBomb!);
            Fail(Text(80, Name(PlanetNew)));
        }
        else if (ItemIn(ItemBomb!, StarNew!) && DistActorToItem(station, ItemBomb!) <= BombReach)
        {
            // A distance of exactly 199 is still in reach. The loss itself is noted by a later
            // call, which finds the group empty.
            ItemDestroy(ItemBomb!);
            ShipDestroy(station);
        }
    }
}
