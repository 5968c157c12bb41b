/*
 * Counts extortions in the ruler's star until six are reached or 90 days are over. The accepting
 * answer switches NoComeRurerToStar on, NextDay adds the day's deeds, and Speak opens the closing
 * talk once count_extorted is high enough. That talk, or a failure by lateness, switches
 * NoComeRurerToStar off again.
 */
namespace Vexils.World.Stories;

/// <summary>Six extortions in the ruler's own star. Nothing notes extortions yet, so the days run out.</summary>
public sealed class PC_pla05 : TimedErrand
{
    private const int Required = 6;
    private const int MostDays = 90;

    private int count_extorted;
    private int last_check;

    public PC_pla05()
        : base(nameof(PC_pla05))
    {
        State("StateNew");
        TalkOfTask(MostDays);
        Talk("DialogComplete", () =>
        {
            NoComeRurerToStar(StarNew, 0);
            Succeed(Text(82, Name(PlanetNew)));
            DChange(1);
        });
        Talk("DialogCancelPirate", message: 2);

        Says(0, () => Say(Text(83, Required, Deadline), 0, 2));
        Says(1, () => Say(Text(77, Player.Name), 1));
        Says(2, () => Say(Text(87, Player.Name, Player.Name), 3));

        TakeLeave(0, text: 74, () =>
        {
            NoComeRurerToStar(StarNew, 1);
            Accept(Text(85, Name(PlanetNew), Name(StarNew), Required, Name(StarNew), Deadline), PlanetNew);
        });
        TakeLeave(1, text: 75);
        TakeLeave(2, text: 76);
        TakeLeave(3, text: 89);
    }

    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Value(ref count_extorted);
        archive.Unused("counter");
        archive.Dropped<long>(lastVersion: 2);
        archive.Unused("DialogCancelPirate", "DialogComplete", "DialogPlanet", "EndState", "extort_flag");
        archive.Value(ref GroupNew);
        archive.Value(ref last_check);
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref PlanetNew);
        archive.Value(ref quest_complete);
        archive.Value(ref quest_deadline);
        archive.Value(ref quest_failed);
        archive.Value(ref quest_started);
        archive.Unused("req_num");
        archive.Value(ref script_num);
        archive.Ref(ref StarNew);
    }

    /// <summary>
    /// Owners ranked after Vize get a refusal and no task.
    /// </summary>
    protected override string Propose() => PlanetNew!.owner > OwnerType.Vize ? "DialogCancelPirate" : "DialogPlanet";

    protected override void Speak()
    {
        // The count is not reset after success, so quest_complete has to keep this talk from
        // opening again.
        if (IsAtRuler && count_extorted >= Required && quest_complete == 0)
            TakeWord("DialogComplete");
    }

    protected override void NextDay()
    {
        // last_check lets a turn count once, however often this runs. Deeds on days when the
        // player is elsewhere are not looked at.
        if (ShipInStar(Player, StarNew) && last_check < CurTurn())
        {
            last_check = CurTurn();
            count_extorted += DeedsOfToday().Count(deed => IsExtortion(deed)
                && GalaxyEventData(deed, 2) == Id(StarNew));
        }

        // Checked before the deadline, so six deeds keep the errand open past the last day, until
        // the ruler is visited. Two on one day can take the count from 5 to 7, hence the
        // comparison by at least.
        if (count_extorted >= Required)
        {
            Ether(Text(81, Name(PlanetNew), Name(StarNew)), PlanetNew);
        }
        else if (IsLate)
        {
            NoComeRurerToStar(StarNew, 0);
            Fail(Text(80, Name(PlanetNew)));
        }
    }
}
