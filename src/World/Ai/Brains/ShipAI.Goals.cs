/*
 * Reads and replaces the ship's one current goal, globalTask. The task setters build a task and
 * hand it to SetNewGlobalTask, which winds up the old one first, so two goals never run side by
 * side. Readers cope with a missing goal: its type is None, its object null and its days left
 * zero.
 */
namespace Vexils.World.Ai.Brains;

public abstract partial class ShipAI
{
    public GlobalTaskType OrderType => globalTask?.type ?? GlobalTaskType.None;

    protected bool HasAttackGoal => globalTask is { IsAttackTask: true };

    /// <summary>
    /// The "or" joins only the two patterns, so fear is needed for both: a calm ship on its way to
    /// land is not fleeing.
    /// </summary>
    protected bool IsFleeing => actor.inFear && OrderType is GlobalTaskType.Land or GlobalTaskType.JumpToStar;

    public GlobalTaskType GetTaskType() => OrderType;

    public object? GetOrderObject() => globalTask?.OrderObject;

    public int TurnBeforeEndOrder() => globalTask?.CalculateTurnsLeft(actor) ?? 0;

    public void SetNewGlobalTask(GlobalTask? task)
    {
        // The old task must be wound up while the field still holds it. Null leaves the ship
        // without a goal.
        globalTask?.Deinit();
        globalTask = task;
        if (TraceAI)
            Log.Important(LogCategoryType.AI, "[AI] {0} set task {1}", actor, task);
    }

    /// <summary>A goal of the same kind about the same object stays, with its progress.</summary>
    public void SetGlobalTaskIfNew(GlobalTask? task)
    {
        // Null is ignored, so clearing a goal takes SetNewGlobalTask(null).
        if (task is not null && (globalTask?.type != task.type || globalTask.OrderObject != task.OrderObject))
            SetNewGlobalTask(task);
    }

    public virtual void CompleteGlobalTask() => globalTask?.complete = true;

    /// <summary>Takes up an attack on the brain's choice of target, unless it attacks, flees or must not.</summary>
    public void SetAttackGlobalTask()
    {
        if (!notAttack && !HasAttackGoal && !IsFleeing
            && FindAttackTarget() is { isAlive: true, noTarget: false, inPrison: false } target)
        {
            SetAttackTask(target);
            RememberAttackOn(target);
        }
    }

    public void SetAttackTask(Character target) => SetNewGlobalTask(new AttackTask(target));

    public void SetWarriorAttack(Character target) => SetNewGlobalTask(new WarriorAttackTask(target));

    public void SetRobberyTask(Character target) => SetNewGlobalTask(new RobberyTask(actor, target));

    public void SetFollowTask(Character target, FollowType followType) =>
        SetNewGlobalTask(new FollowTask(target, followType));

    /// <summary>
    /// Takes the destination first, whereas JumpTask takes the start first. A ship that may not
    /// jump silently keeps its present goal.
    /// </summary>
    public void SetJumpTask(Star toStar, Star fromStar)
    {
        if (!actor.noJump && !actor.StaysInStar())
            SetNewGlobalTask(new JumpTask(fromStar, toStar));
    }

    public void SetJumpHoleTask(BlackHole hole, Star fromStar) =>
        SetNewGlobalTask(new JumpBlackholeTask(hole, fromStar));

    public void SetTakeOffTask() => SetNewGlobalTask(new TakeOffTask());

    public void SetMoveTask(Vector2 position) => SetNewGlobalTask(new MoveTask(position));

    public void SetLandTask(IHasSpaceport port) => SetNewGlobalTask(new LandTask(port));

    /// <summary>
    /// Holds back SetAttackGlobalTask only; SetAttackTask and its siblings do not look at the flag.
    /// </summary>
    public void SetNotAttack() => notAttack = true;

    public void AllowAttack() => notAttack = false;
}
