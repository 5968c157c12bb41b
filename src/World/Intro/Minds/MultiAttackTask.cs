/*
 * An attack order for a list of targets: each day TargetChoice picks the first one alive and adds
 * the shots at it. The order ends when none is left.
 */
namespace Vexils.World.Intro.Minds;

/// <summary>Fires at one target after the other, from where the ship is.</summary>
public sealed class MultiAttackTask(TargetChoice targets) : GlobalTask(Ids.idSubMaskAttackTask, GlobalTaskType.Attack)
{
    public override object? OrderObject => targets.Current;

    public override bool Valid(Character actor) => !complete && targets.Current is not null;

    public override Vector2 GetLastPosition(Character actor) => targets.Current?.Position ?? Vector2.Zero;

    public override void GetTodayAction(Character actor, DecisionAI decision)
    {
        // Makes the end final: once no target was alive here, the task stays complete.
        complete |= !Valid(actor);
        if (!complete)
            targets.AddShots(actor, decision);
    }
}
