namespace Vexils.World.Ai.Actions;

/// <summary>
/// One thing that an actor does today: set up once when the day is decided, then stepped with the day. The player's
/// star takes all fifty steps, the others every fifth.
/// </summary>
public abstract class AIAction(long subMask, ActionType type) : SuperClass(GameConst.idMaskActionAI + subMask)
{
    public readonly ActionType type = type;
    public Character exeActor = null!;

    public bool IsMoveAction => type
        is ActionType.Move or ActionType.Jump or ActionType.Follow or ActionType.JumpBlackhole or ActionType.TakeLoot;

    /// <summary>An empty action of the kind that a saved id names.</summary>
    public static new AIAction? Create(long id) => GameConst.GetSubMask(id) switch
    {
        GameConst.idSubMaskAttackAction => new AttackAction(null, null),
        GameConst.idSubMaskRavuvuFullRepairAction => new RavuvuFullRepair(),
        GameConst.idSubMaskRavuvuShyRepairAction => new RavuvuShyRepair(),
        GameConst.idSubMaskFollowAction => new FollowAction(null, FollowType.Max),
        GameConst.idSubMaskHealAction => new HealAction(),
        GameConst.idSubMaskJumpStarAction => new JumpAction(null!, default, default, true),
        GameConst.idSubMaskJumpBlackholeAction => new JumpBlackholeAction(null!, default, default),
        GameConst.idSubMaskZodireRepairAction => new ZodireRepairAction(),
        GameConst.idSubMaskLandAction => new LandAction(null!),
        GameConst.idSubMaskMoveAction => new MoveAction(default),
        GameConst.idSubMaskTakeLootAction => new TakeLootAction(null),
        GameConst.idSubMaskTakeOffAction => new TakeOffAction(),
        GameConst.idSubMaskRuvaruRepairAction => new RuvaruRepairAction(),
        GameConst.idSubMaskUseForsageAction => new UseForsageAction(),
        GameConst.idSubMaskWarriorMaintenance => new WarriorMaintenanceAction(),
        GameConst.idSubMaskMoveAlongPathAction => new MoveAlongPathAction(),
        GameConst.idSubMaskTrancBackToMaster => new ZavudidozoziBackAction(),
        _ => null,
    };

    public ActionType GetActionType() => type;

    public virtual void Setup(Character actor, bool visible) => exeActor = actor;

    public virtual void Step(int step, bool visible)
    {
    }

    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Ref(ref exeActor);
        archive.Dropped<ActionType>(lastVersion: 54);
    }

    /// <summary>Near enough to a point to jump from it or to dock at it.</summary>
    internal static bool IsAt(Character actor, Vector2 point) => GameUtils.Dist2(actor.Position, point) < 0.5f;

    /// <summary>Tells the statistics how a fight of the player's ended when one side simply left.</summary>
    protected void ReportLeavingFight(string playerLeft, string opponentLeft)
    {
        if (exeActor.GetEnemy() is not { isAlive: true } enemy)
            return;

        if (exeActor.isPlayer)
            Front.Telemetry.LogBattleEvent(playerLeft, enemy.shipType);
        else if (enemy.isPlayer)
            Front.Telemetry.LogBattleEvent(opponentLeft, exeActor.shipType);
    }
}
