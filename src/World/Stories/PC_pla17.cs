/*
 * Runs the defence of a star against three waves of klings, with the reward handed over at the
 * start. Propose chooses the star, and Begin gives the presents and money, opens the stations to
 * modernization and fixes the planet the klings come from. NextDay then counts days from
 * quest_started, sends the waves through Attack and decides between loss and rescue. A rescue sets
 * system_saved, which ends the daily checks and lets Speak open the closing talk.
 */
namespace Vexils.World.Stories;

/// <summary>
/// Three waves of klings will reach the star where the ruler's aunt lives. He pays in advance, and arms its stations.
/// </summary>
public sealed class PC_pla17 : Errand
{
    private const int DaysOfPeace = 90;
    private const int FewestStations = 2;
    private const int FewestStars = 2;

    /// <summary>The klings that arrive on each day, once the days of peace are over.</summary>
    private static readonly int[] Waves = [10, 20, 20];

    /// <summary>
    /// Begin copies the first four names into shmotka1 to shmotka4, so fewer entries would break
    /// it. A fifth would be given to the player but not named in message 3.
    /// </summary>
    private static readonly (ItemType Type, int Size)[] Presents =
    [
        (ItemType.RepairRobot, 20), (ItemType.DefGenerator, 20), (ItemType.Multiresonator, 40),
        (ItemType.AtomVision, 40),
    ];

    private int gift_money;
    private int quest_complete;
    private int quest_failed;

    /// <summary>Where the klings come from.</summary>
    private Planet? quest_planet;
    private Star? quest_star;
    /// <summary>
    /// 1 once the waves are over and the star has held; it is set only in NextDay.
    /// </summary>
    private int system_saved;
    private string shmotka1 = "", shmotka2 = "", shmotka3 = "", shmotka4 = "";

    public PC_pla17()
        : base(nameof(PC_pla17))
    {
        State("StateNew");
        Talk("DialogPlanet", message: 0);
        Talk("DialogPlanetCancel", message: 2);
        // No money changes hands here, since Begin has paid already. Setting quest_complete keeps
        // Speak from opening this talk again.
        Talk("DialogPlanetComplete", () =>
        {
            quest_complete = 1;
            Succeed(Text(90, Name(PlanetNew)));
            DChange(1);
        });
        Talk("DialogPlanetCancelBase", message: 4);
        Talk("DialogReplace", () => ReplaceByFirst(leadsTo: 5));

        Says(0, () => Say(Text(94, Name(quest_star), Name(quest_star), DaysOfPeace, Player.Name), 0, 1));
        Says(1, () => Say(Text(80, Player.Name, Player.Name), 2));
        Says(2, () => Say(Text(92, Player.Name), 3));
        // The text is built when the message is shown, so it finds the sum and the names that
        // Begin has just filled in.
        Says(3, () => Say(Text(81, gift_money, shmotka1, shmotka2, shmotka3, shmotka4, Name(quest_star)), 4));
        Says(4, text: 95, 5);
        Says(5, text: 97, 6);

        Reply(0, text: 73, Begin);
        TakeLeave(1, text: 87);
        TakeLeave(2, text: 83);
        TakeLeave(3, text: 93);
        TakeLeave(4, text: 84);
        TakeLeave(5, text: 96);
        BackToPort(6);
    }

    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Unused("attack_delay", "counter");
        archive.Dropped<long>(lastVersion: 2);
        archive.Unused("DialogPlanet", "DialogPlanetCancel", "DialogPlanetCancelBase", "DialogPlanetComplete",
            "DialogReplace", "EndState");
        archive.Value(ref gift_money);
        archive.Value(ref GroupNew);
        archive.Ref(ref PlanetNew);
        archive.Value(ref quest_complete);
        archive.Value(ref quest_failed);
        archive.UnusedRefs("quest_item");
        archive.Ref(ref quest_planet);
        archive.UnusedRefs("quest_ship");
        archive.Ref(ref quest_star);
        archive.Value(ref quest_started);
        archive.Unused("safety_dist");
        archive.Value(ref script_num);
        archive.Unused("script_replace");
        archive.Ref(ref StarNew);
        archive.Value(ref system_saved);
        archive.UnusedArrays("locations");
        archive.Text(ref shmotka1);
        archive.Text(ref shmotka2);
        archive.Text(ref shmotka3);
        archive.Text(ref shmotka4);
    }

    protected override string Propose()
    {
        // With the klings already beaten there is nobody to send, so another errand is offered
        // instead.
        if (DomiksDefeated())
            return "DialogReplace";

        var places = newarray(0);
        BuildListOfQuestPossibleLocations(places, ShipStar(Player), 1, 50);
        // Leaves out each star that stands at index 0 in its own StarToCon group.
        Star[] stars = [.. places.Select(place => (Star)place!).Where(star => ConStar(StarToCon(star), 0) != star)];
        // At least two stars must remain before stations are even counted. Of those with two
        // stations or more, the one farthest from an enemy system wins: a star at 25 with three
        // stations beats one at 40 with a single station. If none has enough, MaxBy yields null
        // and the errand is refused.
        quest_star = stars.Length < FewestStars ? null
            : stars.Where(star => StarRuins(star) >= FewestStations).MaxBy(DistToNearestEnemySystem);
        return quest_star is null ? "DialogPlanetCancel" : "DialogPlanet";
    }

    protected override void Speak()
    {
        if (IsAtRuler && system_saved != 0 && quest_complete == 0)
            TakeWord("DialogPlanetComplete");
    }

    protected override void NextDay()
    {
        if (system_saved != 0)
            return;

        // Started on turn 100, wave is 0 on turn 190, when 10 klings come, then 1 and 2 on the
        // next two turns with 20 each. Before turn 190 it is negative.
        int wave = CurTurn() - quest_started - DaysOfPeace;
        if (wave >= 0 && wave < Waves.Length)
            Attack(Waves[wave]);
        // This is tested during the days of peace too, and before the rescue, so a star that has
        // changed hands can't count as saved.
        if (StarOwner(quest_star) != StarOwners.Normals)
        {
            quest_failed = 1;
            Fail(Text(88, Name(quest_star), Name(PlanetNew)));
        }
        else if (wave > Waves.Length && !StarBattle(quest_star!))
        {
            // Reached on turn 194 at the earliest in that example, as wave must exceed 3, and only
            // on a day without battle in the star.
            system_saved = 1;
            Ether(Text(89, Name(PlanetNew), Name(StarNew)), PlanetNew);
        }
    }

    private void Attack(int klings)
    {
        for (; klings > 0; klings--)
        {
            // A failed purchase still uses up its turn of the loop, so the wave may be smaller but
            // the loop ends.
            if (BuyDomikExtremal(quest_planet!) is { } kling)
                TransferShip(kling, quest_star!);
        }
    }

    private void Begin()
    {
        // The spread runs the Select at once, and that is what creates the presents and puts them
        // aboard. Left as a lazy sequence, it would do so on each enumeration.
        string[] names = [.. Presents.Select(present =>
        {
            var item = CreateEquipment(present.Type, present.Size, GalaxyTechLevel(), PlanetNew!.owner)!;
            AddItemToShip(Player, item);
            return item.propName;
        })];
        (shmotka1, shmotka2, shmotka3, shmotka4) = (names[0], names[1], names[2], names[3]);
        gift_money = GalaxyMoney(4);
        AddMoney(Player, gift_money);
        for (int number = 0; number < StarRuins(quest_star!); number++)
            RuinsAllowModernization(StarRuins(quest_star!, number)!, true);

        // Searched from the star where the player accepts and then kept, so all three waves start
        // from the same planet. Attack relies on it being set.
        quest_planet = FindPlanet(ShipStar(Player), "NotNone");
        Accept(Text(91, Name(PlanetNew), Name(StarNew), Name(quest_star), GameDateTxtByTurn(CurTurn() + DaysOfPeace)),
            quest_star, since: CurTurn());
        // Comes last because message 3 lists the presents and the sum set above.
        DChange(3);
    }
}
