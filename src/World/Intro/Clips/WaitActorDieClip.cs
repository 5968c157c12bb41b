namespace Vexils.World.Intro.Clips;

/// <summary>The film waits until somebody is destroyed.</summary>
public sealed class WaitActorDieClip : ActorClip
{
    protected override void Start(IntroScene scene, Character actor) =>
        scene.PauseScenario(() => !actor.isAlive || scene.Find(Who) != actor);
}
