/*
 * Stages a duel that the player has to lose convincingly, in three phases marked by
 * quest_second_part and quest_third_part. NextDay drives the phases: CallOut creates the ruler's
 * ship once count_killed reaches Required, WatchDuel follows the fight, and WatchFlight waits for
 * the player to leave the star. Fight runs on the turn of a ship in StateAttack and decides when
 * the player is told to run, which opens the last phase. Both watchers treat a missing ruler's
 * ship as a loss.
 */
namespace Vexils.World.Stories;

/// <summary>
/// The ruler wants to be seen winning a duel. The player has to lose well: take some blows, and run when told to. What
/// must happen before the duel is not counted by anything yet.
/// </summary>
public sealed class PC_pla09 : TimedErrand
{
    private const int Required = 2;
    private const int MostDays = 90;
    private const int LongestDuel = 30;
    private const int InReach = 299;
    private const int FarAway = 500;

    private int GroupRuler;
    private int count_killed;

    /// <summary>Days of the duel.</summary>
    private int days;
    /// <summary>
    /// These three flags go from 0 to 1 once, so that each message or talk comes a single time
    /// however often its condition holds.
    /// </summary>
    private int dialog_dont_hit_so_hard;
    private int ether_combat_start;
    private int ether_run_villain;

    /// <summary>1 from the duel on.</summary>
    private int quest_second_part;
    private Character? quest_ship;

    /// <summary>1 once the player was told to run.</summary>
    private int quest_third_part;

    /// <summary>The damage in percent that makes the ruler's victory credible.</summary>
    private int req_damage = 20;

    public PC_pla09()
        : base(nameof(PC_pla09))
    {
        State("StateNew");
        State("StateAttack", ActorState.FollowGroup, nameof(GroupNew), "DialogRuler", Fight,
            attacks: [nameof(GroupNew)]);
        TalkOfTask(MostDays);
        Talk("DialogRuler", message: 1);
        Talk("DialogNotSoHard", message: 2);
        Talk("DialogNowRun", message: 3);
        Talk("DialogCancelPirate", message: 4);

        Says(0, () => Say(Text(98, Player.Name, Player.Name, req_damage), 0, 1));
        Says(1, text: 77, 2);
        Says(2, text: 81, 3);
        Says(3, text: 82, 4);
        Says(4, () => Say(Text(99, Player.Name, Player.Name), 5));

        TakeLeave(0, text: 75, () =>
        {
            // Undone with 0 by Lose and by the success in WatchFlight.
            NoComeRurerToStar(StarNew, 1);
            Accept(Text(91, Name(PlanetNew), Name(StarNew), Required, Name(StarNew), Deadline), PlanetNew);
        });
        TakeLeave(1, text: 83);
        Farewell(2, text: 97);
        Farewell(3, text: 84);
        Farewell(4, text: 85);
        TakeLeave(5, text: 100);
    }

    /// <summary>
    /// Looked up in the group at each use and null when the group yields no ship, which both
    /// watchers check first.
    /// </summary>
    private Character? Ruler => GroupToShip(GroupRuler);

    /// <summary>Four fifths of what is left of the hull.</summary>
    private static int DamageToTake => 100 - 4 * (100 - HullDamage(Player)) / 5;

    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Value(ref count_killed);
        archive.Unused("counter");
        archive.Dropped<long>(lastVersion: 2);
        archive.Value(ref days);
        archive.Value(ref dialog_dont_hit_so_hard);
        archive.Unused("DialogCancelPirate", "DialogNotSoHard", "DialogNowRun", "DialogPlanet", "DialogRuler",
            "EndState");
        archive.Value(ref ether_combat_start);
        archive.Value(ref ether_run_villain);
        archive.Value(ref GroupNew);
        archive.Value(ref GroupRuler);
        archive.Unused("last_check", "planet_owner");
        archive.Ref(ref PlanetNew);
        archive.Value(ref quest_complete);
        archive.Value(ref quest_deadline);
        archive.Value(ref quest_failed);
        archive.Value(ref quest_second_part);
        archive.Ref(ref quest_ship);
        archive.Value(ref quest_started);
        archive.Value(ref quest_third_part);
        archive.Value(ref req_damage);
        archive.Unused("req_num");
        archive.Value(ref script_num);
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref StarNew);
    }

    /// <summary>
    /// Owners above Vize get the talk that turns the player away, so the errand is open only to
    /// those up to Vize.
    /// </summary>
    protected override string Propose() => PlanetNew!.owner > OwnerType.Vize ? "DialogCancelPirate" : "DialogPlanet";

    protected override void NextDay()
    {
        // When this succeeds, quest_second_part is already 1 below, so the deadline is passed over
        // and WatchDuel runs on the same day.
        if (quest_second_part == 0 && count_killed >= Required)
            CallOut();
        // The deadline counts only until the duel begins; after that LongestDuel limits the wait
        // instead.
        if (quest_second_part == 0 && IsLate)
            Lose(Text(88, Name(PlanetNew)));
        else if (quest_third_part != 0)
            WatchFlight();
        else if (quest_second_part != 0)
            WatchDuel();
    }

    private void CallOut()
    {
        // Without a ship nothing has been changed yet, so the next day tries again as long as the
        // deadline allows.
        if (BuyTransport(PlanetNew, HullType.Diplomat) is not { } ruler)
            return;

        quest_second_part = 1;
        // An unhurt player gets 100 - 4 * 100 / 5 = 20. At 50 percent damage it is 100 - 200 / 5 =
        // 60, and at 90 it would be 92, which the cap brings down to 90.
        req_damage = Math.Min(90, DamageToTake);
        quest_ship = ruler;
        ShipJoin(GroupRuler, ruler);
        AddMoney(ruler, 500_000);
        for (int time = 0; time < 4; time++)
            ShipRefit(ruler, -1, -1);
        ShipImproveItems(ruler, 20);
    }

    private void WatchDuel()
    {
        if (Ruler is not { } ruler)
        {
            Lose(Text(88, Name(PlanetNew)));
            return;
        }

        // Landing or jumping away before the order to run counts as shirking the duel.
        if (!ShipInNormalSpace(Player))
        {
            Lose(Text(101, Name(PlanetNew)));
            return;
        }

        if (ether_combat_start == 0 && ShipInNormalSpace(ruler))
        {
            ether_combat_start = 1;
            Ether(Text(92, Name(ruler)), ruler);
        }

        // The mark may sink but not rise. DamageToTake stays ahead of the present damage, so a
        // mark that rose with it would not be passed. If a player at 50 percent repairs down to
        // 10, it falls from 60 to 28.
        req_damage = Math.Min(req_damage, DamageToTake);
        days++;
        // Leaving the star too early removes the ruler's ship but reports nothing here; the loss
        // is left to the check for a missing ruler.
        if (!ShipInStar(Player, ShipStar(ruler)))
            ShipDestroy(ruler);
    }

    private void WatchFlight()
    {
        if (Ruler is not { } ruler)
        {
            Lose(Text(88, Name(PlanetNew)));
        }
        else if (!ShipInStar(Player, ShipStar(ruler)))
        {
            // The same departure that spoils the duel in WatchDuel is the success here, because
            // quest_third_part shows that the player was told to run.
            ShipDestroy(ruler);
            NoComeRurerToStar(StarNew, 0);
            Succeed(Text(87, Name(PlanetNew)));
        }
        else if (ether_run_villain == 0 && DistTargets(ruler, Player) > FarAway)
        {
            // A single call after the fleeing player once he is more than 500 away. It does not
            // end the errand.
            ether_run_villain = 1;
            Ether(Text(86, Name(ruler)), ruler);
        }
    }

    private void Lose(string news)
    {
        NoComeRurerToStar(StarNew, 0);
        Fail(news);
    }

    private void Fight()
    {
        // Both ships must be in open space in the same star, or distance and damage would say
        // nothing about the duel.
        if (currentShip is not { } ruler || !ShipInNormalSpace(ruler) || !ShipInNormalSpace(Player)
            || !ShipInStar(Player, ShipStar(ruler)))
        {
            return;
        }

        // Not an alternative to the next test: both talks can come up in one turn.
        if (dialog_dont_hit_so_hard == 0 && HullDamage(ruler) > 50)
        {
            dialog_dont_hit_so_hard = 1;
            Dialog(dialog: 2, ruler);
        }

        // Damage must exceed the mark, so exactly 20 is not enough for a mark of 20. From the 31st
        // counted day the order comes regardless of damage, but still only within 299.
        if (quest_third_part == 0 && DistTargets(ruler, Player) <= InReach
            && (HullDamage(Player) > req_damage || days > LongestDuel))
        {
            quest_third_part = 1;
            Dialog(dialog: 3, ruler);
        }
    }
}
