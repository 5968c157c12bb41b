namespace Vexils.World.Characters;

public partial class Character
{
    public virtual GlobalTaskType OrderType => brain?.GetTaskType() ?? GlobalTaskType.None;

    public bool HaveBusiness => brain?.GetTaskType() == GlobalTaskType.Follow;

    public virtual object? GetOrderObject() => brain?.GetOrderObject();

    public virtual int TurnBeforeEndOrder() => brain?.TurnBeforeEndOrder() ?? 0;

    public bool HasNoBrain() => brain is null;

    public void SetBrain(ShipAI? brain) => this.brain = brain;

    public void ResetBrain() => brain = characterType switch
    {
        HullType.Vexil => new VexilAI(this),
        HullType.Warrior => new WarriorAI(this),
        HullType.Pirate => new PirateAI(this),
        HullType.Transport => new TransportAI(this),
        _ => new DebugAI(this),
    };

    public virtual void CompleteTask() => brain?.CompleteGlobalTask();

    public virtual void SetOrderNone() => brain?.CompleteGlobalTask();

    public virtual void SetFlagNotAttack() => brain?.SetNotAttack();

    public void AllowAttack() => brain?.AllowAttack();

    public virtual void SetOrderStayOnPoint() => brain?.StayOnPoint();

    public virtual void SetOrderLanding(IHasSpaceport port, bool flag = false) => brain?.SetLandTask(port);

    public virtual void SetFollowShip(Character target, FollowType followType, bool absolute = false) =>
        brain?.SetFollowTask(target, followType);

    public virtual void SetAttackTask(Character target, FollowType followType = FollowType.Near) =>
        brain?.SetAttackTask(target);

    public virtual void SetOrderJump(Star toStar, bool absolute = false)
    {
        // The target of a quest must not vanish to where the player cannot follow.
        if (noJump || (!toStar.constellation.FVisible && IsPlayerQuestTarget()))
            SetOrderNone();
        else
            brain?.SetJumpTask(toStar, CurrentStar);
    }

    public virtual void SetTakeOff() => brain?.SetTakeOffTask();

    public virtual void SetRobberyTask(Character target) => brain?.SetRobberyTask(target);

    public virtual void SetMoveOrder(float x, float y, bool absolute = false) => brain?.SetMoveTask(new Vector2(x, y));

    public virtual void SetTask(GlobalTask task) => brain?.SetNewGlobalTask(task);

    public Vector2 GetRandomDestination() => brain?.GetRandomPosition(Position) ?? Position;

    public void DeleteFromGroup()
    {
        liberatorGroup?.RemoveActor(this);
        orderNum = 0;
        liberatorGroup = null;
    }

    public void NextDayInGroup() => brain?.NextDayInGroup();

    public void SetNoTarget(bool value) => noTarget = value;

    public void SetNoJump(bool active) => noJump = active;

    public void SetNoAttack(bool active) => noAttack = active;

    public void SetNoTalk(bool active) => noTalk = active;

    public void SetNoLand(bool active) => noLand = active;

    public void SetNoRefit(bool active) => noRefit = active;

    /// <summary>Whether a running quest of the player is about killing or defending this actor.</summary>
    public bool IsPlayerQuestTarget()
    {
        if (ThePlayer is not { } player)
            return false;

        foreach (var quest in Quests.GetActorQuests(player))
        {
            if (!IsAboutShip(quest) || quest.complete)
                continue;

            if (quest.obj is not Character target)
                return false;

            if (target == this)
                return true;
        }

        return false;
    }

    /// <summary>
    /// Whether the player is paid for shooting this actor down, by a planet or in a story. Prey that he has hired is
    /// safe from him.
    /// </summary>
    public bool HasPriceOnHead() => !Leader.isPlayer && (IsStoryPrey()
        || (ThePlayer is { } player && Quests.GetActorQuests(player).Any(quest => quest.Prey == this)));

    /// <summary>
    /// With its hunter overhead a ship gives up its landing on three days of four, and so hardly ever gets into port.
    /// Else it could slip in and out for ever.
    /// </summary>
    public bool IsKeptOut() => ThePlayer?.CurrentStar == CurrentStar && (Today + rnd) % 4 != 0 && HasPriceOnHead();

    /// <summary>
    /// Whom the player is paid to guard stays where the guard was sent, and whom he is paid to shoot lies low: it moves
    /// on in one fortnight of three.
    /// </summary>
    public bool StaysInStar()
    {
        const int Fortnight = 14;
        bool liesLow = (Today / Fortnight + idCounter) % 3 != 0;
        return ThePlayer is { } player && Quests.GetActorQuests(player)
            .Any(quest => quest.Ward == this || (liesLow && quest.Prey == this));
    }

    /// <summary>Whether any quest of the player, finished or not, or a story's hunt is about this actor.</summary>
    public bool IsQuestTarget()
    {
        if (isPlayer || ThePlayer is not { } player)
            return false;

        foreach (var quest in Quests.GetActorQuests(player))
        {
            if (IsAboutShip(quest) && quest.obj == this)
                return true;
        }

        return IsStoryPrey();
    }

    /// <summary>Whether that quest is running, or was the last of its type that the actor took.</summary>
    public bool HaveQuestDuplicate(int qIndex, QuestType type)
    {
        var quests = Quests.GetActorQuests(this).Where(quest => quest.type == type).ToList();
        return quests.Exists(quest => quest.questNumber == qIndex && !quest.complete)
            || quests.MaxBy(static quest => quest.startTurn)?.questNumber == qIndex;
    }

    private static bool IsAboutShip(QuestInfo quest) => quest.type is QuestType.KillShip or QuestType.DefShip;
}
