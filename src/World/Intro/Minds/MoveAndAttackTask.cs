namespace Vexils.World.Intro.Minds;

/// <summary>Fires on the way to a point, and from there, until the film has another idea.</summary>
public sealed class MoveAndAttackTask(Vector2 position, TargetChoice targets)
    : GlobalTask(Ids.idSubMaskMoveTask, GlobalTaskType.Move)
{
    public override bool Valid(Character actor) => !complete;

    public override Vector2 GetLastPosition(Character actor) => position;

    public override int CalculateTurnsLeft(Character actor) => DaysToReach(actor, position);

    public override void GetTodayAction(Character actor, DecisionAI decision)
    {
        decision.Add(new MoveAction(position));
        targets.AddShots(actor, decision);
    }
}
