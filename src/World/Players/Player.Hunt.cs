namespace Vexils.World.Players;

// The automatic attack outlives its first target: it waits for prey in port, and goes on for as long as the fight does.
public sealed partial class Player
{
    /// <summary>Whom the player chose to attack, in the knowledge of what he can do.</summary>
    private ITargetObject? chosenPrey;

    private List<Character> preyInPort = [];

    /// <summary>Whoever waits or follows somebody may have a goal left from before.</summary>
    private bool IsOnJourney => goal is not null
        && OrderType is GlobalTaskType.JumpToStar or GlobalTaskType.Land or GlobalTaskType.TakeOff;

    /// <summary>
    /// The port in which the target of the automatic attack hides. The ship waits beside it, one day at a time.
    /// </summary>
    public IHasSpaceport? Hideout =>
        autoAttackStarted && order is FollowTask { target: Character { isAlive: true, port: { } port } prey }
        && prey.CurrentStar == CurrentStar && !prey.GetInPrison() ? port : null;

    public void SetAutoAttack(ITargetObject target)
    {
        foreach (var weapon in ship.GetEquipedWeapons())
            SetWeaponTarget(target, weapon);

        SetFollow(target, FollowType.Min);
        autoAttackStarted = true;
        chosenPrey = target;
    }

    /// <summary>The target is let go, and a course that only led to it is given up.</summary>
    private void BreakOff()
    {
        bool isChase = autoAttackStarted || OrderType == GlobalTaskType.Attack
            || attackMarks.Exists(mark => mark.target == order.OrderObject);
        foreach (var target in ClearAttack())
            Front.Movie.SetObjectMarked(target, false);
        if (!isChase)
            return;

        CompleteTask();
        SetForsage(false);
    }

    private void EndOrder()
    {
        var prey = autoAttackStarted ? order.OrderObject as Character : null;
        bool isPaidToWait = Hideout is not null && prey!.HasPriceOnHead();
        var next = prey is null || isPaidToWait ? null : NextFoe(prey);
        if (next is null && Hideout is { } port)
        {
            AwaitPrey(prey!, port);
            return;
        }

        if (next is null || prey!.isAlive)
            ExplainEnd(order);
        order.Deinit();
        CompleteTask();
        if (next is not null)
        {
            TurnOn(next);
            TellWhy(MessagePopup.NEUTRAL, "UI_Flight_NextFoe".Localize("<Name>", next.Name));
        }
    }

    /// <summary>The days stop once. Later ones only keep saying what the ship waits for.</summary>
    private void AwaitPrey(Character prey, IHasSpaceport port)
    {
        string text = "UI_Flight_AwaitsPrey".Localize("<Name>", prey.Name, "<Port>", port.Name);
        if (!HasMarkOn(prey))
        {
            WhyStopped = text;
            return;
        }

        Stop(MessagePopup.NEUTRAL, text);
    }

    /// <summary>The weapons were taken off the prey while it was in port.</summary>
    private void ResumeHunt()
    {
        if (!autoAttackStarted || IsAttacking() || ship.WeaponCount == 0 || order.OrderObject is not Character prey)
            return;

        TurnOn(prey);
        TellWhy(MessagePopup.NEUTRAL, "UI_Flight_PreyIsBack".Localize("<Name>", prey.Name));
    }

    /// <summary>
    /// Weapons are taken off whoever lands. Those of a ship that waits outside fire all the same as soon as the prey is
    /// out, or it could take off and slip back in for ever.
    /// </summary>
    private void LieInWait()
    {
        if (Hideout is null || order.OrderObject is not Character prey)
            return;

        foreach (var weapon in ship.GetEquipedWeapons())
            todayActions.Add(new AttackAction(prey, weapon));
    }

    /// <summary>
    /// Weapons that can't reach their target today answer whoever fires at the ship. The target stays the target.
    /// </summary>
    private void ReturnFire()
    {
        if (!autoAttackStarted)
            return;

        var idle = ship.GetEquipedWeapons().FindAll(weapon =>
            !attackMarks.Exists(mark => mark.weapon == weapon && MayReachToday(weapon, mark.target)));
        if (idle.Count == 0 || CurrentStar.allActorsList.FindAll(foe => IsTarget(foe) && IsInFight(foe, foe))
            .MinBy(foe => GameUtils.Dist2(foe.Position, Position)) is not { } attacker)
        {
            return;
        }

        foreach (var weapon in idle)
            todayActions.Add(new AttackAction(attacker, weapon));
    }

    /// <summary>Paid prey that begins the day in port. A ship that follows it, or just waits, would miss it.</summary>
    private void NotePreyInPort() => preyInPort = IsOnJourney
        ? [] : CurrentStar.allActorsList.FindAll(other => other.port is not null && other.HasPriceOnHead());

    private void WatchPorts()
    {
        if (preyInPort.Find(prey => prey is { isAlive: true, inSpace: true } && !HasMarkOn(prey)) is not { } back)
            return;

        Stop(MessagePopup.NEUTRAL, "UI_Flight_TookOff".Localize(
            "<Name>", back.Name, "<Port>", back.prevPort?.Name ?? ""));
    }

    private void TurnOn(Character foe)
    {
        playerGlobalTask = new FollowTask(foe, FollowType.Min);
        attackMarks.AddRange(ship.GetEquipedWeapons().Select(weapon => new AttackMark(foe, weapon, true)));
        autoAttackStarted = true;
        Front.Movie.SetObjectMarked(foe, true);
    }

    private Character? NextFoe(Character last) => CurrentStar.allActorsList
        .FindAll(foe => IsInFight(foe, last)).MinBy(foe => GameUtils.Dist2(foe.Position, Position));

    /// <summary>
    /// Whoever fires at the player, and in a battle the comrades of a kling or clan ship, who are at war with him
    /// anyway. Nobody with whom there is a truce, and no steward: that is for the player to begin.
    /// </summary>
    private bool IsInFight(Character foe, Character last) =>
        foe is { isAlive: true, inSpace: true, noTarget: false } && !foe.IsSpaceBase() && !foe.IsRurerBoss()
        && foe.Leader != this && !HasTruceWith(foe) && IsMissedByNoFriend(foe)
        && (IsTarget(foe) || (IsAtWarWith(foe)
            && (IsEnemy(foe) || (CurrentStar.status.battle && last.IsInvader && foe.owner == last.owner))));

    /// <summary>The death of pirates and klings is held against nobody; that of all others by their home.</summary>
    internal bool IsMissedByNoFriend(Character foe) => foe.IsInvader || foe.shipType == TShipType.Pirate
        || foe.ship.homePlanet?.RelationToActorType(this) == RelationType.War;

    /// <summary>Whether the other fires at this ship today, or has set out to.</summary>
    private bool IsTarget(Character foe) =>
        foe.IsAttacking(this) || (foe.OrderType == GlobalTaskType.Attack && foe.GetOrderObject() == this);
}
