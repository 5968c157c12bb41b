/*
 * Leads through three stages of the star's station, told apart by its state: not alive, alive but
 * unrepaired, repaired but not turned on. These exclude each other, so at most one of the tasks
 * fits at a time, and After keeps them in the same order. The last may leave the star: without a
 * program it leads to a science base to hand in scrap, and afterwards to the jammer to load what
 * was gained.
 */
namespace Vexils.World.Tutorial.Tasks;

/// <summary>One after the other, the jammer of the star is connected, repaired and turned on.</summary>
internal sealed class JammerTasks : TaskTopic
{
    public override TutorialTask[] All { get; } =
    [
        new("ActivateTechLevelStation")
        {
            // CanPay hands the station on as not null, so IsWithinMeans relies on Fits having
            // found one. Either currency will do: if WhyNot objects to credits but returns null
            // for cubits, the work counts as affordable.
            Event = "ContextTask3100_ScienceModuleActivation", IsUrgent = true, After = [("FlightToWarBase", 0)],
            Fits = () => IsInSpace && Jammer is { isAlive: false },
            IsWithinMeans = () => CanPay(Orders.Activating),
            Done = On<ActivateTechlevelStationEvent>(_ => true),
            Next = () => new(SpotName.Connect, Jammer),
        },
        new("RepairJammer")
        {
            Event = "ContextTask3200_JammerRepair", IsUrgent = true, After = [("ActivateTechLevelStation", 0)],
            Fits = () => IsInSpace && Jammer is { isAlive: true, jammerRepaired: false },
            IsWithinMeans = () => CanPay(Orders.RepairingJammer),
            Done = On<JammerRepairEvent>(_ => true),
            Next = () => new(SpotName.RepairJammer, Jammer),
        },
        new("ActivateJammer")
        {
            Event = "ContextTask3300_JammerTurnOn", IsUrgent = true, After = [("RepairJammer", 0)],
            Fits = () => IsInSpace && Jammer is { isAlive: true, jammerRepaired: true }
                && !Jammer.IsJammerTurnedOn(),

            // Without a program the way begins at a science base.
            GoesOn = () => Ship.GetAllProgram().Count == 0 || (Port is not null && Jammer is { jammerRepaired: true }),
            Done = On<JammerActivateEvent>(_ => true),
            Next = () => Ship.GetAllProgram().Count > 0 ? new(SpotName.LoadProgram, Jammer)
                : KlingScrap.IsTakenAt(Port) ? HandInScrap()
                : WayTo(Here.FindClosestStation(TShipType.ScienceBase)),
        },
    ];

    /// <summary>
    /// Belongs to the star where the player is now, so it changes with a jump and is null where
    /// there is no station. The patterns in Fits are false for null, which keeps the tasks from
    /// being offered there.
    /// </summary>
    private static TechLevelStation? Jammer => Here.techLevelStation;

    /// <summary>In one currency or the other.</summary>
    private static bool CanPay(Func<TechLevelStation, GameCurrency, Deed> work) =>
        Orders.WhyNot(work(Jammer!, GameCurrency.CREDITS)) is null
        || Orders.WhyNot(work(Jammer!, GameCurrency.CUBITS_REAL)) is null;
}
