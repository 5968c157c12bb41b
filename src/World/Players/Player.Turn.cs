/*
 * Runs the player's day. Turn does the upkeep, then turns the order and the marks into today's
 * actions; if the order yields none, the state is WAITING_ACTOR and RecalcDecision plans again.
 * TurnEnd charges the boosters, checks whether the order still holds and notes whether the next
 * day may start by itself. Overdrive and forsage are switched here too, and switching one on turns
 * the other off.
 */
namespace Vexils.World.Players;

public sealed partial class Player
{
    /// <summary>
    /// A reused buffer: PlanOrder empties it, lets the order fill it and copies the actions out, so
    /// nothing in it outlasts a plan.
    /// </summary>
    private readonly DecisionAI tmpDecision = new();

    /// <summary>The day began on overdrive, and is paid for even if that is switched off on the way.</summary>
    private bool isDayOnOverdrive;

    private static IBoosterService Boosters => ServiceLocator.Get<IBoosterService>();

    private static IPlayerControllerService Orders => ServiceLocator.Get<IPlayerControllerService>();

    public override void Turn(int day, bool visibleInFilm)
    {
        if (!isAlive)
            return;

        // Taken before anything can switch overdrive off, because TurnEnd charges by this value
        // and not by the current flag.
        isDayOnOverdrive = premiumOverdriveActive;
        CheckConvictedConditions(day);
        lastStarHit = -1;
        WhyStopped = null;
        medicalInsurance = Math.Max(0, medicalInsurance - 1);
        UpdateSpeed();
        TurnPreCalculate();
        ignoreActors.RemoveExpired();
        brain?.ValidateEnemy();
        brain?.ValidateAlliesAndEnemies();
        RunUpkeep(visibleInFilm);
        NotePreyInPort();

        // A program may have done away with it since the evening.
        if (order.OrderObject is Character { isAlive: false })
            ValidateGlobalTask();
        PlanOrder();
        // Judged before PlanMarks, whose pick-ups and attacks would otherwise pass for the order's
        // own decision.
        var isDecided = todayActions.Count > 0 || OrderType == GlobalTaskType.None;
        decisionState = isDecided ? DecisionState.OK : DecisionState.WAITING_ACTOR;
        PlanMarks();
        if (visibleInFilm)
            Front.Movie.AddPath(this, ship.GetTodayPath(), day);
    }

    /// <summary>Plans the day anew, now that the actor whom the order waited for has decided.</summary>
    public override void RecalcDecision(int day, bool visibleInFilm)
    {
        // PlanOrder clears the morning's list first, so the marks added next are not doubled.
        PlanOrder();
        PlanMarks();
        decisionState = todayActions.Count > 0 ? DecisionState.OK : DecisionState.WAITING_ACTOR;
        if (decisionState == DecisionState.OK)
            Front.Movie.AddPath(this, ship.GetTodayPath(), day);
    }

    public override void TurnEnd()
    {
        // Remembered because the charge below may clear the flag; only then must a free course be
        // laid again at the changed speed.
        bool wasOnOverdrive = premiumOverdriveActive;
        if (isDayOnOverdrive && inSpace)
            ChargeOverdriveBooster();

        ChargeMoneyBooster();
        ValidateGlobalTask();
        if (wasOnOverdrive && !premiumOverdriveActive)
            LayFreeCourseAgain();
        WatchPorts();
        WatchRoute();
        autoStartNextDay = HasPlans;
        base.TurnEnd();
    }

    public void TurnPreCalculate()
    {
        // Turn hands today's path to the movie even without an order, so an old one must not
        // linger.
        if (OrderType == GlobalTaskType.None)
            ship.ClearPath();
    }

    public void ValidateGlobalTask()
    {
        RecalculateState();
        if (!order.Valid(this) || order.complete)
            EndOrder();
        else
            ResumeHunt();

        JudgeChase();
        DropStaleMarks();
        // The flag falls once no order is left; PostProcess relies on it to tell whether the
        // order's target is the chosen prey.
        autoAttackStarted &= OrderType != GlobalTaskType.None;
    }

    /// <summary>
    /// A course into open space keeps the speed with which it was laid. All other orders lay their way every morning.
    /// </summary>
    internal void LayFreeCourseAgain()
    {
        if (order is MoveAlongPathTask)
            CalculatePath(GetDestinationPoint());
    }

    /// <summary>
    /// On bools &amp;= evaluates both sides, so a charge is used even if overdrive was switched off
    /// during the day. When Use returns false, overdrive ends.
    /// </summary>
    public void ChargeOverdriveBooster() => premiumOverdriveActive &= Boosters.Use(BoosterType.Overdrive);

    public void ChargeMoneyBooster()
    {
        // Unlike overdrive this is also charged in port, one use at each day's end while charges
        // last.
        if (Boosters.HasCharges(BoosterType.MoneyBoost))
            Boosters.Use(BoosterType.MoneyBoost);
    }

    public override bool IsPremiumOverdriveActive() => premiumOverdriveActive;

    /// <returns>False when there is no charge to switch it on with.</returns>
    public bool SetPremiumOverdriveActive(bool value)
    {
        // Switching on only requires a charge; it is used up at the end of a day that began on
        // overdrive.
        if (value && !Boosters.HasCharges(BoosterType.Overdrive))
            return false;

        premiumOverdriveActive = value;
        // Switching on clears forsage, while switching off leaves it as it was; SetForsage mirrors
        // this.
        ship.forsage &= !value;
        return true;
    }

    public override void SetForsage(bool val)
    {
        base.SetForsage(val);
        premiumOverdriveActive &= !val;
    }

    public override void CalcCredo() => credo = CredoIn(CurrentStar);

    /// <summary>
    /// A convicted player is neutral whatever the star or the deeds.
    /// </summary>
    private CredoType CredoIn(Star star) =>
        isConvicted ? CredoType.Neutral : CredoByDeeds(owner == OwnerType.PirateClan, star);

    private void RunUpkeep(bool visibleInFilm)
    {
        RecoverEnginePower();
        ReduceEngineByForsage();
        RunRepairRobot(visibleInFilm);
        UpdateArtefacts(visibleInFilm);
        InfectionManagement();
        ship.ReduceAllStatusEffects();
        RecalculateFullState();

        // The balance of all other actors looks at how the player compares.
        CalcCapital();
        CompareWithBest();
        CompareWithAverage();
    }

    private void UpdateSpeed()
    {
        ship.RecalcMoveParams();
        ship.UpdateSpeedPerStep();
    }

    private void PlanOrder()
    {
        todayActions.Clear();
        tmpDecision.actionList.Clear();
        order.GetTodayAction(this, tmpDecision);
        todayActions.AddRange(tmpDecision.actionList);
    }

    private void PlanMarks()
    {
        // Only appends, so PlanOrder must have run first to clear the list.
        foreach (var mark in pickUpMarks)
            todayActions.Add(new TakeLootAction(mark.spaceContainer));

        foreach (var mark in attackMarks)
            todayActions.Add(new AttackAction(mark.target, mark.weapon));

        LieInWait();
        ReturnFire();
        SetUpTodayActions(true);
    }
}
