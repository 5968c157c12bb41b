/*
 * Runs an errand to fetch an archive from a planet and bring it to the ruler within 180 days.
 * Propose picks the planet, the ruler's talk fixes the deadline and the sums, and Begin lays the
 * item there and ties it to SecretArchive. From then on NextDay watches that item: if it is gone
 * or the time is up the errand fails, and while the player carries it pirates are called.
 * Otherwise the errand closes through Deliver at the ruler's, or through Surrender in talk with a
 * pirate.
 */
namespace Vexils.World.Stories;

/// <summary>
/// A secret archive lies on a planet that none of the five races owns, or would, if items could be laid there. Pirates
/// are after whoever carries it.
/// </summary>
public sealed class PC_pla16 : TimedErrand
{
    private const int MostDays = 180;
    private const int FewestPlaces = 4;
    private const int HandingOver = 1000;

    private int GroupAttackers;
    private ScenarioItem? SecretArchive;
    private Planet? quest_planet;
    private int reward_money;

    /// <summary>For two probes.</summary>
    private int zond_cost;

    public PC_pla16()
        : base(nameof(PC_pla16))
    {
        State("StateNew");
        State("StateAttack", ActorState.FollowGroup, nameof(GroupNew), "DialogAttackers", () => Hunt(SecretArchive!),
            attacks: [nameof(GroupNew)]);
        Talk("DialogPlanet", () =>
        {
            // The days run from the moment this talk opens, not from the player's answer: opened
            // on turn 400, the deadline is 580.
            quest_deadline = CurTurn() + MostDays;
            (zond_cost, reward_money) = (3 * GalaxyMoney(4), 5 * GalaxyMoney(4));
            DChange(0);
        });
        Talk("DialogComplete", Deliver);
        Talk("DialogPlanetCancel", message: 2);
        // Manner gives 0 to 2, so the pirate opens with message 5, 4 or 3. Id 7 gives 7 / 1 % 3 =
        // 1, hence message 4.
        Talk("DialogAttackers", () => DChange(5 - Manner(of: 1)));

        // Answer 0, which buys the probes, is offered only if the player's money covers them.
        // Answer 6 accepts the errand without them.
        Says(0, () => Say(Text(110, reward_money, Name(quest_planet?.star), Name(quest_planet), zond_cost),
            ShipMoney(Player) >= zond_cost ? [0, 2, 6] : [2, 6]));
        Says(1, () => Say(Text(130, Player.Name, Player.Name), 1));
        Says(2, () => Say(Text(133, Player.Name), 3));
        Says(3, text: 111, Demanded);
        Says(4, text: 112, Demanded);
        Says(5, text: 113, Demanded);
        Says(6, text: 114, 4, 5);
        Says(7, text: 115, 4, 5);
        Says(8, text: 116, 4, 5);

        TakeLeave(0, text: 108, () =>
        {
            AddMoney(Player, -zond_cost);
            for (int time = 0; time < 2; time++)
            {
                var probe = CreateZond(4, OwnerType.Vize, 3, 3, 3);
                // Each probe is priced at a third of what the pair cost. If GalaxyMoney(4) gives
                // 1000, the player pays 3000 for two probes marked 1000 each.
                ItemCost(probe, zond_cost / 3);
                AddItemToShip(Player, probe);
            }

            Begin();
        });
        TakeLeave(1, text: 75);
        TakeLeave(2, text: 76);
        TakeLeave(3, text: 134);
        Farewell(4, text: 125);
        Farewell(5, text: 126, Surrender);
        TakeLeave(6, text: 109, Begin);
        // Dividing the id by 3 first keeps this choice apart from the opening words. Ids 4 and 7
        // both open with message 4, but here 4 / 3 % 3 = 1 leads to message 7 and 7 / 3 % 3 = 2 to
        // message 8.
        Reply(7, text: 119, () => DChange(6 + Manner(of: 3)));
        Reply(8, text: 120, () => DChange(6 + Manner(of: 3)));
        Reply(9, text: 121, () => DChange(6 + Manner(of: 3)));
        Farewell(10, text: 132);
    }

    /// <summary>
    /// Inherited fields such as GroupNew and quest_deadline are saved here beside the class's own,
    /// so a new field needs its own call to outlive a save.
    /// </summary>
    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Unused("counter");
        archive.Dropped<int>(lastVersion: 2);
        archive.Dropped<long>(lastVersion: 2);
        archive.Unused("d_variant", "DialogAttackers", "DialogComplete", "DialogPlanet", "DialogPlanetCancel",
            "EndState");
        archive.Value(ref GroupAttackers);
        archive.Value(ref GroupNew);
        archive.Ref(ref PlanetNew);
        archive.Value(ref quest_complete);
        archive.Value(ref quest_deadline);
        archive.Value(ref quest_failed);
        archive.Dropped<int>(lastVersion: 2);
        archive.UnusedRefs("quest_item");
        archive.Ref(ref quest_planet);
        archive.UnusedRefs("quest_ship");
        archive.Value(ref quest_started);
        archive.Value(ref reward_money);
        archive.Value(ref script_num);
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref StarNew);
        archive.Value(ref zond_cost);
        archive.Dropped<int>(lastVersion: 2);
        archive.UnusedArrays("locations");
        archive.Owned(ref SecretArchive);
    }

    protected override string Propose()
    {
        var places = newarray(0);
        int found = BuildListOfQuestPossibleLocations(places, StarNew!, 20, 50);
        // Takes the first star in list order that has a fitting planet. The result stays in
        // quest_planet, which the ruler's offer names and Begin uses.
        quest_planet = places.Select(place => FindPlanet((Star)place!, NotOfRaces))
            .FirstOrDefault(planet => planet is not null);
        // Four places must be found although only one is used: three stars, even with a fitting
        // planet among them, still lead to the refusal.
        return found < FewestPlaces || quest_planet is null ? "DialogPlanetCancel" : "DialogPlanet";
    }

    protected override void Speak()
    {
        if (IsAtRuler && quest_complete == 0 && ItemIn(SecretArchive!, Player))
            TakeWord("DialogComplete");
    }

    protected override void NextDay()
    {
        // Existence comes first because the other branches work on the item. Lateness comes before
        // possession, so carrying the archive on a late day doesn't save the errand.
        if (!ItemExist(SecretArchive!))
        {
            Fail(Text(128, Name(PlanetNew)));
        }
        else if (IsLate)
        {
            // The item is only let go from the script here, whereas Surrender and Deliver free it.
            ReleaseItemFromScript(SecretArchive!);
            Fail(Text(127, Name(PlanetNew)));
        }
        else if (ItemIn(SecretArchive!, Player))
        {
            CallHunters(GroupAttackers, TShipType.Pirate);
        }
    }

    /// <summary>Each pirate always speaks in the same way, one of three.</summary>
    private static int Manner(int of) => IdCounter(GetTalkShip()) is >= 0 and var id ? id / of % 3 : 0;

    /// <summary>
    /// Handing over, answer 5, is offered up to a distance of 1000, that value included. Farther
    /// off, only answer 10 remains.
    /// </summary>
    private static int[] Demanded() =>
        GetTalkShip() is { } pirate && DistTargets(Player, pirate) > HandingOver ? [10] : [5, 7, 8, 9];

    private void Begin()
    {
        var archive = CreateQuestItem("Usl_DataArchive");
        NoDropItem(archive, 1);
        AddItemToPlanet(quest_planet!, archive);
        // From here SecretArchive stands for the new item. Without the link NextDay would find no
        // archive and fail the errand.
        LinkItemToScript(archive, SecretArchive!);
        Accept(Text(131, Name(PlanetNew), Name(StarNew), Name(quest_planet), Name(quest_planet?.star),
            Deadline), quest_planet);
    }

    private void Surrender()
    {
        // With no archive aboard nothing happens, and the errand isn't failed either.
        if (GetItemFromShip(Player, SecretArchive) is not { } archive)
            return;

        FreeItem(archive);
        Fail(Text(124));
    }

    private void Deliver()
    {
        if (GetItemFromShip(Player, SecretArchive) is not { } archive)
            return;

        // The item is taken before the reward is paid, so one archive can't be delivered twice.
        FreeItem(archive);
        AddMoney(Player, reward_money);
        Succeed(Text(129, Name(PlanetNew)));
        DChange(1);
    }
}
