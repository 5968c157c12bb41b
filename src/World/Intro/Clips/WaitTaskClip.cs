namespace Vexils.World.Intro.Clips;

/// <summary>The film waits until somebody has carried out the present order, or died of it.</summary>
public sealed class WaitTaskClip : ActorClip
{
    protected override void Start(IntroScene scene, Character actor)
    {
        if (actor.OrderType is not GlobalTaskType.None and var task)
            scene.PauseScenario(() => actor.OrderType != task || !actor.isAlive || scene.Find(Who) != actor);
    }
}
