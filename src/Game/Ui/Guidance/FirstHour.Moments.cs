/*
 * Reports to telemetry when a step of the tutorial is shown, when it is clicked and how long that
 * took. CountMoments runs in every frame and remembers which spot the guide has found and since
 * when. OnButton and OnSelected compare a click with that spot and pass it to CountPress, which
 * logs the waiting time. MomentOf looks up the names of the events by the tutorial's state and the
 * spot; a spot without a row is not logged.
 */
using static Vexils.World.Tutorial.SpotName;
using static Vexils.World.Tutorial.TutorialScenarioStates;

namespace Vexils.Game.Ui.Guidance;

// How far new captains come, and how long each step takes them.
public sealed partial class FirstHour
{
    /// <summary>
    /// Longer waits count as this. The cap comes before the rounding, so with a step of 5 the
    /// highest value sent is 995.
    /// </summary>
    private const int MostSeconds = 999;

    /// <summary>What is told when a thing can be clicked, and when it is.</summary>
    private static readonly (TutorialScenarioStates State, Spot Spot, string Shown, string Pressed)[] moments =
    [
        (StateStartDialog, new(SpotName.Answer, "Scenario_NewTutor_StartAnswer"),
            "3000_STATIONCHARACTER_SHOWN", "3010_PRESSED_BUTTONFORQUEST"),
        (StateStartDialog, new(SpotName.Answer, "Scenario_NewTutor_QuestAnswer"),
            "3010_ARROWFORTAKEQUESTMENUPOINT_SHOWN", "3015_QUESTFORKILLING_TAKEN"),
        (StateLayRouteFirst, new(TakeOff), "3020_ARROWFORTAKEOFF_SHOWN", "3025_PRESSED_TAKEOFFBUTTON"),
        (StateLayRouteFirst, new(Messages),
            "3200_ROADTOKILLING_SPACE_ARROWFORNOTIFICATION_SHOWN", "3210_ROADTOKILLING_SPACE_PRESSED_NOTIFICATIONICON"),
        (StateLayRouteFirst, new(QuestRoute),
            "3215_ROADTOKILLING_SPACE_ARROWFOREYE_SHOWN", "3220_ROADTOKILLING_SPACE_PRESSED_EYEICON"),
        (StateLayRouteFirst, new(NextDay),
            "3300_ROADTOKILLING_SPACE_ANIMATIONFORMOVEBUTTON_SHOWN", "3310_ROADTOKILLING_SPACE_PRESSED_MOVEBUTTON"),
        (StateResurrection, new(FreeTow), "3410_ROADTOKILLING_SPACE_DEATHWINDOW_SHOWN",
            "3415_ROADTOKILLING_SPACE_DEATHWINDOW_PRESSED_RESURACTIONBUTTON"),
        (StateResurrection, new(TakeOff), "3600_MEDICALSTATION_SHOWN", "3610_MEDICALSTATION_PRESSED_TAKEOFFBUTTON"),
        (StateLayRouteSecond, new(Messages), "3700_ROADTOKILLING_SPACE_ARROWFORNOTIFICATIONICON_SHOWN",
            "3710_ROADTOKILLING_SPACE_PRESSED_NOTIFICATIONICON"),
        (StateLayRouteSecond, new(QuestRoute),
            "3715_ROADTOKILLING_SPACE_ARROWFOREYEICON_SHOWN", "3720_ROADTOKILLING_SPACE_PRESSED_EYEICON"),
        (StateLayRouteSecond, new(NextDay),
            "3725_ROADTOKILLING_SPACE_ANIMATIONFORMOVEBUTTON_SHOWN", "3730_ROADTOKILLING_SPACE_PRESSED_MOVEBUTTON"),
        (StateAttack, new(InSpace),
            "3800_ROADTOKILLING_SPACE_ARROWFORVICTIM_SHOWN", "3810_ROADTOKILLING_SPACE_PRESSED_VICTIM"),
        (StateAttack, new(AutoAttack),
            "3815_ROADTOKILLING_SPACE_ARROWFORVICTIMMENU_SHOWN", "3820_ROADTOKILLING_SPACE_PRESSED_AUTOBATTLEPOINT"),
        (StateAttack, new(NextDay),
            "3825_ROADTOKILLING_SPACE_ANIMATIONFORMOVEBUTTON_SHOWN", "3830_ROADTOKILLING_SPACE_PRESSED_MOVEBUTTON"),
        (StateLayRouteReward, new(Messages), "3900_ROADTOREWARDFORKILLING_SPACE_ARROWFORNOTIFICATIONICON_SHOWN",
            "3910_ROADTOREWARDFORKILLING_SPACE_PRESSED_NOTIFICATIONICON"),
        (StateLayRouteReward, new(QuestRoute), "3915_ROADTOREWARDFORKILLING_SPACE_ARROWFOREYEICON_SHOWN",
            "3920_ROADTOREWARDFORKILLING_SPACE_PRESSED_EYEICON"),
        (StateLayRouteReward, new(NextDay), "3925_ROADTOREWARDFORKILLING_SPACE_ANIMATIONFORMOVEBUTTON_SHOWN",
            "3930_ROADTOREWARDFORKILLING_SPACE_PRESSED_MOVEBUTTON"),
        (StateLayRouteReward, new(SpotName.Answer), "4000_AISCREEN_SHOWN", "4010_AISCREEN_PRESSED_CONTINUEBUTTON"),
    ];

    private TutorialScenarioStates stateBefore;
    /// <summary>
    /// The spot found in the last frame; null while nothing is found or somebody other than Lead
    /// leads the guide.
    /// </summary>
    private Spot? offered;
    /// <summary>
    /// Both are times of the unscaled clock. The first restarts with each new spot, the second only
    /// when the offered NextDay is pressed.
    /// </summary>
    private double offeredSince, flownSince;

    /// <summary>
    /// Whole seconds, rounded down to a multiple of step: 23.7 seconds become 23, and with a step
    /// of 5 they are sent as 20. The unscaled clock keeps the slowed ambush from distorting the
    /// figure.
    /// </summary>
    private static void Count(string moment, string key, double since, int step = 1)
    {
        int seconds = Math.Clamp((int)(Clock.UnscaledTime - since), 0, MostSeconds);
        Front.Telemetry.LogEvent($"FUNNELS_TUTOR2_STEP{moment}", (key, seconds / step * step));
    }

    /// <summary>
    /// A row without About fits any spot of its name, while one with About needs an equal one; that
    /// tells the two answers of StateStartDialog apart. If no row fits, Array.Find returns a tuple
    /// of nulls, which becomes null here.
    /// </summary>
    private static (string Shown, string Pressed)? MomentOf(Spot spot)
    {
        var (_, _, shown, pressed) = Array.Find(moments, row => row.State == State && row.Spot.Name == spot.Name
            && (row.Spot.About is null || row.Spot.About.Equals(spot.About)));
        return shown is null ? null : (shown, pressed);
    }

    private void CountMoments()
    {
        var found = Guide.Instance.Leader == Lead ? Guide.Instance.Found?.Spot : null;
        // Logged once per appearance, not once per frame. A spot that is lost and found again
        // counts as shown anew, and its waiting time starts over.
        if (found != offered)
        {
            (offered, offeredSince) = (found, Clock.UnscaledTime);
            // The pattern also tests for null, so a spot without a row passes silently.
            if (found is not null && MomentOf(found) is var (shown, _))
                Front.Telemetry.LogEvent($"FUNNELS_TUTOR2_STEP{shown}");
        }

        var state = State;
        if (state == stateBefore)
            return;
        // Only two changes of state are reported: the ship lost on the first route, and the victim
        // dead after StateAttack or Battle. Both are timed from the last press of NextDay.
        if ((stateBefore, state) == (StateLayRouteFirst, StateResurrection))
            Count("3400_ROADTOKILLING_SPACE_SHIPDESTROYED", "spent_time", flownSince, 5);
        else if (stateBefore is StateAttack or Battle && state == StateLayRouteReward)
            Count("3890_ROADTOKILLING_SPACE_VICTIMDEAD", "spent_time", flownSince, 5);
        // Must come last, for the tests above compare the old state with the new one.
        stateBefore = state;
    }

    private void OnButton(Button button, ButtonNotice notice)
    {
        // Other buttons may be clicked meanwhile; only the one that the guide has found counts.
        if (notice == ButtonNotice.Clicked && offered is not null && Guide.Instance.Found?.Widget == button)
            CountPress(offered);
    }

    /// <summary>
    /// Things in space are no buttons, so their clicks arrive as selections. Choosing another
    /// object than the one offered doesn't count.
    /// </summary>
    private void OnSelected(SpaceObjectSelectedEvent selected)
    {
        if (offered is { Name: InSpace } && offered.About == selected.Object)
            CountPress(offered);
    }

    private void CountPress(Spot spot)
    {
        if (MomentOf(spot) is var (_, pressed))
            Count(pressed, "tap_time", offeredSince);
        // Restarted even if the press itself has no row, since the times of the flight depend on
        // it.
        if (spot.Name == NextDay)
            flownSince = Clock.UnscaledTime;
    }
}
