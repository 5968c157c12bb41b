namespace Vexils.World.Ai.Tasks;

/// <summary>The order to do nothing.</summary>
public sealed class NoneTask() : GlobalTask(GameConst.idSubMaskNoneTask, GlobalTaskType.None)
{
    public override void GetTodayAction(Character actor, DecisionAI decision)
    {
    }
}
