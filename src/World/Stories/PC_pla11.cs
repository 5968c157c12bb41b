/*
 * Follows an animal case from the ruler's transport to the player and then to a pirate base, where
 * a golden statue is given for it. Propose chooses the base and the transport's goal, and SendCase
 * creates the case and puts the ships into their groups. Speak opens the talk that fits what the
 * player carries and where he is. ExchangeCase swaps case for statue and sets item_delivered,
 * which also changes what the daily check watches, and Deliver closes the errand with the ruler.
 * GiveCase is the way to lose the case by yielding to a hunter.
 */
namespace Vexils.World.Stories;

/// <summary>
/// A case with an animal has to change hands twice: from the transport that takes it away to the player, and at a
/// pirate base against a golden statue. Other transports are after the case, too.
/// </summary>
public sealed partial class PC_pla11 : TimedErrand
{
    private const int MostDays = 90;
    private const int Everywhere = 255;
    /// <summary>
    /// The greatest distance, itself included, at which the case can be handed to another ship.
    /// </summary>
    private const int HandingOver = 1000;
    private const int Thanks = 20;

    private int GroupAttackers, GroupPB, GroupRetriever, GroupTransport;
    private ScenarioItem? AnimalCase;
    private ScenarioItem? GoldStatue;

    /// <summary>1 once the case is at the pirate base.</summary>
    private int item_delivered;

    /// <summary>The pirate base.</summary>
    private Character? quest_ship;
    private Star? quest_star;

    /// <summary>Where the transport takes the case.</summary>
    private Star? quest_star2;

    public PC_pla11()
        : base(nameof(PC_pla11))
    {
        AddStates();
        TalkOfTask(MostDays);
        Talk("DialogComplete", Deliver);
        Talk("DialogPlanetCancel", message: 2);
        // The parity of the ship's id picks one of two conversations, so the same hunter speaks
        // the same way each time. Ship 12 starts at page 8, ship 13 at page 4, and so does a talk
        // without a ship.
        Talk("DialogAttackers", () => DChange(GetTalkShip() is { } ship && ship.id % 2 == 0 ? 8 : 4));
        Talk("DialogTransport", message: 3);
        Talk("DialogPB", message: 5);
        Talk("DialogCancelPirate", message: 11);

        Says(0, () => Say(Text(135, Player.Name, Player.Name, Name(quest_ship), Player.Name), 0, 2));
        Says(1, () => Say(Text(90, Player.Name), 1));
        Says(2, () => Say(Text(146, Player.Name), 3));
        Says(3, text: 123, 13);
        // Out of reach the only answer is to leave, so GiveCase is not offered across the star.
        // Page 8 does the same.
        Says(4, text: 113, () => IsNear ? [5, 6] : [15]);
        Says(5, text: 108, 7);
        Says(6, text: 109, 8);
        Says(7, text: 114, 6, 9);
        Says(8, text: 115, () => IsNear ? [10, 11] : [15]);
        Says(9, text: 116, 11, 12);
        Says(10, text: 124, 4);
        Says(11, () => Say(Text(144, Player.Name, Player.Name), 14));

        TakeLeave(0, text: 74, SendCase);
        TakeLeave(1, text: 75);
        TakeLeave(2, text: 76);
        TakeLeave(3, text: 145);
        Farewell(4, text: 125);
        Reply(5, text: 117, leadsTo: 7);
        Farewell(6, text: 142, GiveCase);
        Reply(7, text: 110, ExchangeCase);
        ToHangar(8, text: 112);
        Farewell(9, text: 137);
        Reply(10, text: 120, leadsTo: 9);
        Farewell(11, text: 143, GiveCase);
        Farewell(12, text: 122);
        Reply(13, text: 126, leadsTo: 10);
        TakeLeave(14, text: 145);
        Farewell(15, text: 141);
    }

    /// <summary>
    /// False without a talking ship, which leaves only the answer for distant ships.
    /// </summary>
    private static bool IsNear => GetTalkShip() is { } ship && DistTargets(Player, ship) <= HandingOver;

    private bool HasCase => ItemIn(AnimalCase!, Player);

    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Unused("count_sorted", "counter", "counter2", "counter3");
        archive.Dropped<long>(lastVersion: 2);
        archive.Unused("DialogAttackers", "DialogCancelPirate", "DialogComplete", "DialogPB", "DialogPlanet",
            "DialogPlanetCancel", "DialogTransport", "EndState");
        archive.Value(ref GroupAttackers);
        archive.Value(ref GroupNew);
        archive.Value(ref GroupPB);
        archive.Value(ref GroupRetriever);
        archive.Value(ref GroupTransport);
        archive.Value(ref item_delivered);
        archive.Unused("planet_owner");
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref PlanetNew);
        archive.Value(ref quest_complete);
        archive.Value(ref quest_deadline);
        archive.Value(ref quest_failed);
        archive.Dropped<int>(lastVersion: 2);
        archive.UnusedRefs("quest_item");
        archive.Ref(ref quest_ship);
        archive.Ref(ref quest_star);
        archive.Ref(ref quest_star2);
        archive.Value(ref quest_started);
        archive.Value(ref script_num);
        archive.Unused("sorted_items");
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref StarNew);
        archive.UnusedRefs("temp_planet", "temp_ship", "temp_star");
        archive.Owned(ref AnimalCase);
        archive.Owned(ref GoldStatue);
        archive.UnusedArrays("locations");
        archive.Optional(ref planet_relation_list);
        archive.Optional(ref relation_list);
        archive.Optional(ref ship_id_list);
    }

    protected override string Propose()
    {
        // Comes before any search, so for owners above Vize no base or star is chosen.
        if (PlanetNew!.owner > OwnerType.Vize)
            return "DialogCancelPirate";

        var places = newarray(0);
        BuildListOfQuestPossibleLocations(places, StarNew!, 20, Everywhere);
        StarListToTransitPlanetList(places, StarNew!, StarNew!, tolerance: 140);
        // Takes the first base in list order that no script uses. A base already in a script is
        // passed over, as this errand puts it into a group of its own.
        quest_ship = places.Select(place => StarRuins(((Planet)place!).star, "PB"))
            .FirstOrDefault(station => station is not null && !ShipInScript(station));
        quest_star = quest_ship?.CurrentStar;
        // Covers both a missing base and a base without a star.
        if (quest_star is null)
            return "DialogPlanetCancel";

        // The same list is used again, this time for the transport's goal and with a different
        // start and tolerance. It is measured against quest_star, so the base has to be known
        // first.
        BuildListOfQuestPossibleLocations(places, StarNew!, 1, Everywhere);
        if (StarListToTransitPlanetList(places, StarNew!, quest_star, tolerance: 60) == 0)
            return "DialogPlanetCancel";

        quest_star2 = ((Planet)places[0]!).star;
        return "DialogPlanet";
    }

    protected override void Speak()
    {
        // The statue takes precedence over the case, and it exists only after the exchange.
        if (IsAtRuler && ItemIn(GoldStatue!, Player))
            TakeWord("DialogComplete");
        else if (HasCase && GetShipRuins(Player) is { } station && station == GroupToShip(GroupPB))
            TakeWord("DialogPB");
    }

    private void SendCase()
    {
        var animal = CreateQuestItem("Usl_AnimalCase");
        // The script keeps track of the case through AnimalCase, which the later checks and
        // transfers use, so the new item must be linked to it.
        LinkItemToScript(animal, AnimalCase!);
        // NextDay fails the errand when GroupPB is empty, so the base has to join before the first
        // day is checked.
        ShipJoin(GroupPB, quest_ship!);
        if (BuyTransport(PlanetNew, HullType.Transport) is { } transport)
        {
            NoTargetToShip(transport, true);
            // The lock is lifted in CarryAway when the ship has landed at its goal.
            OrderLock(transport, 1);
            // The case must be aboard by the transport's first turn, or LeaveWithoutCase takes the
            // ship out of the errand.
            AddItemToShip(transport, animal);
            ShipJoin(GroupTransport, transport);
        }

        // Remembers how others stand to the player before the hunt for the case begins; Deliver
        // goes back to it.
        RecordRelations();
        NoComeRurerToStar(StarNew, 1);
        Accept(Text(134, Name(PlanetNew), Name(StarNew), Name(quest_ship), Deadline), quest_ship);
    }

    /// <summary>The ship gets room for the case, leaves the hunt and takes it home.</summary>
    private void GiveCase()
    {
        // Both must be there before anything is changed: a ship to talk to and the case in the
        // player's hold.
        if (GetTalkShip() is not { } ship || GetItemFromShip(Player, AnimalCase) is not { } animal)
            return;

        NoDropItem(AnimalCase!, 0);
        // With 10 free and a case of 30, the hull grows by 30, leaving 40 free. It grows by the
        // whole size and not just by what is lacking, so the case fits even in a full ship.
        if (ShipFreeSpace(ship) < ItemSize(animal))
            ItemSize(ship.ship.propHull, ship.ship.HullSize + ItemSize(animal));
        AddItemToShip(ship, animal);
        // The ship leaves its present group before it joins GroupRetriever, so it does not go on
        // hunting the player it has just made peace with.
        ShipOut(ship);
        TruceBetweenShips(Player, ship);
        ShipJoin(GroupRetriever, ship);
    }

    private void ExchangeCase()
    {
        if (GetItemFromShip(Player, AnimalCase) is not { } animal)
            return;

        // From now on NextDay watches the statue. Without this flag it would find the case gone
        // and fail the errand.
        item_delivered = 1;
        FreeItem(animal);
        var statue = CreateQuestItem("Usl_GoldenRocket");
        AddItemToShip(Player, statue);
        // Speak, Deliver and the daily check all ask for the statue through GoldStatue, so an
        // unlinked one could not be handed in.
        LinkItemToScript(statue, GoldStatue!);
        Ether(Text(140), PlanetNew);
        DChange(6);
    }

    private void Deliver()
    {
        // Without the statue nothing is paid and the talk stays on its page.
        if (GetItemFromShip(Player, GoldStatue) is not { } statue)
            return;

        FreeItem(statue);
        // Goes back to the relations noted by SendCase, with Thanks, 20, passed along.
        RestoreRelations(Thanks);
        NoComeRurerToStar(StarNew, 0);
        Succeed(Text(133, Name(PlanetNew)));
        DChange(1);
    }
}
