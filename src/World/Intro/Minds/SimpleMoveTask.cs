namespace Vexils.World.Intro.Minds;

/// <summary>Flies to a point, by the way that the film has in mind.</summary>
public sealed class SimpleMoveTask(Vector2 position) : GlobalTask(Ids.idSubMaskMoveTask, GlobalTaskType.Move)
{
    private const float ArrivedSquared = .1f;

    public override bool Valid(Character actor) =>
        !complete && GameUtils.Dist2(actor.Position, position) >= ArrivedSquared;

    public override Vector2 GetLastPosition(Character actor) => position;

    public override int CalculateTurnsLeft(Character actor) => DaysToReach(actor, position);

    public override void GetTodayAction(Character actor, DecisionAI decision) => decision.Add(new MoveAction(position));
}
