namespace Vexils.World.Intro.Clips;

/// <summary>Somebody is gone.</summary>
public sealed class ActorDestroyClip : IntroClip
{
    public string Who = "";

    /// <summary>Without an explosion.</summary>
    public bool Quiet;

    public override IEnumerable<string> Names => [Who];

    public override void Start(IntroScene scene) => scene.Remove(Who, Quiet);
}
