/*
 * Has faked records carried within 90 days to a planet whose star lies about 60 away. Propose
 * picks the planet, the accepting answer puts the records aboard and links them to ItemRecords,
 * and NextDay fails the errand if they cease to exist or the time runs out. Speak opens the
 * closing talk at the target, where Deliver takes the records and pays.
 */
namespace Vexils.World.Stories;

/// <summary>Faked records of a ruler's son have to reach a school far away, in time and in one piece.</summary>
public sealed class PC_pla07 : TimedErrand
{
    private const int WantedDistance = 60;
    private const int MostDays = 90;

    private ScenarioItem? ItemRecords;
    private Planet? quest_planet;
    private int reward_money;

    public PC_pla07()
        : base(nameof(PC_pla07))
    {
        State("StateNew");
        TalkOfTask(MostDays);
        Talk("DialogCancel", message: 1);
        Talk("DialogComplete", Deliver);

        Says(0, () => Say(
            Text(83, Player.Name, Player.Name, Name(quest_planet), Name(quest_planet?.star), Deadline), 0, 2));
        Says(1, () => Say(Text(87, Player.Name), 1));
        Says(2, () => Say(Text(86, reward_money), 3));

        TakeLeave(0, text: 76);
        TakeLeave(1, text: 88);
        TakeLeave(2, text: 77, () =>
        {
            var records = CreateQuestItem("Usl_FakedRecords");
            AddItemToShip(Player, records);
            // Has to happen when the task is taken, because NextDay fails the errand as soon as
            // ItemRecords does not exist.
            LinkItemToScript(records, ItemRecords!);
            Accept(Text(85, Name(PlanetNew), Name(StarNew), Name(quest_planet), Name(quest_planet?.star), Deadline),
                quest_planet);
        });
        TakeLeave(3, text: 79);
    }

    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Unused("average_distance", "counter");
        archive.UnusedRefs("cur_planet");
        archive.Unused("cur_proximity");
        archive.Dropped<int>(lastVersion: 2);
        archive.Dropped<long>(lastVersion: 2);
        archive.Unused("DialogCancel", "DialogComplete", "DialogPlanet", "EndState");
        archive.Value(ref GroupNew);
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref PlanetNew);
        archive.Unused("proximity");
        archive.Value(ref quest_complete);
        archive.Value(ref quest_deadline);
        archive.Value(ref quest_failed);
        archive.Ref(ref quest_planet);
        archive.UnusedRefs("quest_star");
        archive.Value(ref quest_started);
        archive.Value(ref reward_money);
        archive.Value(ref script_num);
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref StarNew);
        archive.UnusedRefs("temp_item");
        archive.Owned(ref ItemRecords);
        archive.UnusedTexts("son_name");
    }

    protected override string Propose()
    {
        // One planet per star is compared. Stars 50 and 75 away differ from 60 by 10 and 15, so
        // the first wins. When nothing fits, MinBy gives null for a reference type instead of
        // throwing, and the talk becomes a refusal.
        quest_planet = StarNew!.starDist.Skip(1).Take(99)
            .Where(near => StarOwner(near.star) == StarOwners.Normals && SectorVisible(StarToCon(near.star)))
            .Select(near => FindPlanet(near.star, "NotDirud,NotDuvivu,NotZur,NotVize,NotNone"))
            .OfType<Planet>().MinBy(planet => Math.Abs(DistStars(planet.star, StarNew) - WantedDistance));
        return quest_planet is null ? "DialogCancel" : "DialogPlanet";
    }

    protected override void Speak()
    {
        // Being at the target is not enough: the records must be aboard, or Deliver would have
        // nothing to take.
        if (quest_complete == 0 && GetShipPlanet(Player) is { } planet && planet == quest_planet
            && ItemIn(ItemRecords!, Player))
            TakeWord("DialogComplete");
    }

    protected override void NextDay()
    {
        // Records that lie outside the ship do not fail the errand while they still exist.
        if (IsLate || !ItemExist(ItemRecords!))
            Fail(Text(81, Name(PlanetNew)));
    }

    private void Deliver()
    {
        if (GetItemFromShip(Player, ItemRecords) is not { } records)
            return;

        FreeItem(records);
        // Worked out only on delivery, and before DChange, since message 2 prints it.
        reward_money = GalaxyMoney(3);
        AddMoney(Player, reward_money);
        Succeed(Text(82, Name(PlanetNew)));
        DChange(2);
    }
}
