namespace Vexils.World.Ai.Tasks;

/// <param name="next">What the player has planned for the time after. All others think again once they are out.</param>
public sealed class TakeOffTask(GlobalTask? next = null) : GlobalTask(Ids.idSubMaskTakeOffTask, GlobalTaskType.TakeOff)
{
    public GlobalTask? next = next;

    public override bool Valid(Character actor) => actor.IsLanded();

    public override Vector2 GetLastPosition(Character actor) => actor.Position;

    public override void GetTodayAction(Character actor, DecisionAI decision) => decision.Add(new TakeOffAction());

    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Dropped<long>(lastVersion: 54);
        if (archive.Version >= 59)
            archive.Owned(ref next);
    }
}
