/*
 * Runs an errand to fetch a disk from another planet by way of a text quest. Propose picks the
 * planet, and NextDay starts the text quest when the player stands there on good terms, then
 * collects its outcome from Globals.GQuestStatus. A win puts the disk aboard, and Speak then lets
 * the player hand it over through Deliver for money. quest_status carries the progress between
 * these steps, and a lost disk, a lost text quest or too many days end in Fail.
 */
namespace Vexils.World.Stories;

/// <summary>
/// A disk that another planet guards with a quest in text. The game has none, so nobody ever gets the disk.
/// </summary>
public sealed class PC_pla13 : Errand
{
    private const int MostDays = 90;
    private const int GoodTerms = 10;
    private const int Over = 4;

    private ScenarioItem? Disk;
    private Planet? quest_planet;

    /// <summary>0, then as errands end, and 4 once all is over.</summary>
    private int quest_status;
    private int reward_money;

    public PC_pla13()
        : base(nameof(PC_pla13))
    {
        State("StateNew");
        Talk("DialogPlanet", message: 0);
        Talk("DialogPlanetCancel", message: 2);
        Talk("DialogComplete", Deliver);

        Says(0, () => Say(Text(70, Name(quest_planet), Name(quest_planet?.star), MostDays), 0, 1));
        Says(1, () => Say(Text(80, Player.Name, reward_money), 2));
        Says(2, () => Say(Text(87, Player.Name), 3));

        TakeLeave(0, text: 73, () => Accept(Text(86, Name(PlanetNew), Name(StarNew), Name(quest_planet),
            Name(quest_planet?.star), GameDateTxtByTurn(CurTurn() + MostDays)), quest_planet, since: CurTurn()));
        TakeLeave(1, text: 68);
        TakeLeave(2, text: 77);
        TakeLeave(3, text: 88);
    }

    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Unused("counter");
        archive.Dropped<int>(lastVersion: 2);
        archive.Dropped<long>(lastVersion: 2);
        archive.Unused("DialogComplete", "DialogPlanet", "DialogPlanetCancel", "EndState");
        archive.Value(ref GroupNew);
        archive.Unused("max_days");
        archive.Ref(ref PlanetNew);
        archive.UnusedRefs("quest_item");
        archive.Ref(ref quest_planet);
        archive.Unused("quest_star");
        archive.Value(ref quest_started);
        archive.Value(ref quest_status);
        archive.Value(ref reward_money);
        archive.Value(ref script_num);
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref StarNew);
        archive.Owned(ref Disk);
        archive.UnusedArrays("locations");
    }

    protected override string Propose()
    {
        var places = newarray(0);
        // An empty list of places gives null, and so may the search for a planet; either way the
        // cancelling talk is chosen instead of the offer.
        quest_planet = BuildListOfQuestPossibleLocations(places, ShipStar(Player), 25, 60) == 0 ? null
            : FindPlanet((Star)places[0]!, "NotNone");
        return quest_planet is null ? "DialogPlanetCancel" : "DialogPlanet";
    }

    protected override void Speak()
    {
        if (IsAtRuler && ItemIn(Disk!, Player))
            TakeWord("DialogComplete");
    }

    protected override void NextDay()
    {
        // StartTextQuest stands last so that && reaches it only when all else holds. The shared
        // status has to be 0 first, or an older outcome would be taken for this one.
        if (quest_status == 0 && Globals.GQuestStatus == 0 && GetShipPlanet(Player) is { } planet
            && planet == quest_planet && ShipInPrison(Player) == 0
            && GetRelationPlanet(planet, Player) >= GoodTerms && StartTextQuest("60") == 1)
        {
            quest_status = Taken;
        }

        if (quest_status == Taken && Globals.GQuestStatus >= Done)
            TakeResult();
        // Runs on the same day as TakeResult, so the disk must already be linked by then. With
        // quest_started at 200, turn 290 is still in time and turn 291 is late.
        if (quest_status == Done && !ItemExist(Disk!))
            Fail(Text(82, Name(PlanetNew)));
        else if (quest_status < Failed && CurTurn() - quest_started > MostDays)
            ComeTooLate();
    }

    private void TakeResult()
    {
        (quest_status, Globals.GQuestStatus) = (Globals.GQuestStatus, 0);
        if (quest_status == Failed)
        {
            Fail(Text(84, Name(PlanetNew)));
            return;
        }

        var disk = CreateQuestItem("Usl_DataDisk");
        AddItemToShip(Player, disk);
        // Disk is what ItemIn, ItemExist and GetItemFromShip ask about, so without this link the
        // new item could not be tracked or handed over.
        LinkItemToScript(disk, Disk!);
        Ether(Text(79), PlanetNew);
    }

    private void ComeTooLate()
    {
        quest_status = Over;
        ReleaseItemFromScript(Disk!);
        Fail(Text(83, Name(PlanetNew)));
    }

    private void Deliver()
    {
        if (GetItemFromShip(Player, Disk) is not { } disk)
            return;

        // The reward is stored before the talk moves on, because message 1 prints reward_money.
        FreeItem(disk);
        (quest_status, reward_money) = (Over, GalaxyMoney(4));
        AddMoney(Player, reward_money);
        Succeed(Text(85, Name(PlanetNew)));
        DChange(1);
    }
}
