namespace Vexils.World.Intro.Clips;

/// <summary>Something that a ship is told. Without the ship nothing happens.</summary>
public abstract class ActorClip : IntroClip
{
    public string Who = "";

    public override IEnumerable<string> Names => [Who];

    public sealed override void Start(IntroScene scene)
    {
        if (scene.Find(Who) is Character actor)
            Start(scene, actor);
    }

    protected abstract void Start(IntroScene scene, Character actor);

    /// <summary>The film's orders take the place of the captain's own.</summary>
    protected static void Order(Character actor, GlobalTask task, bool forsage = false)
    {
        if (forsage)
            actor.SetForsage(true);
        (actor as Player)?.ClearAttack();
        actor.SetTask(task);
    }
}
