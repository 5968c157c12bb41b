namespace Vexils.World.Ai.Strategy.Dominators.Repairs;

/// <summary>A boss mends itself; all of it happens as the day is set up.</summary>
public abstract class BossRepair(ActionType type, long subMask) : AIAction(subMask, type)
{
    public sealed override void Setup(Character actor, bool visible)
    {
        base.Setup(actor, visible);
        actor.RepairEqupments();
        MendHull(actor, visible);
    }

    public sealed override void Step(int step, bool visible)
    {
    }

    /// <summary>Out of the player's sight a boss is never less than half whole.</summary>
    protected virtual void MendHull(Character boss, bool visible)
    {
        if (GameController.Instance.player is { } player && player.CurrentStar != boss.CurrentStar)
            boss.SetHp();
    }
}
