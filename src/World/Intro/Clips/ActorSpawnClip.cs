namespace Vexils.World.Intro.Clips;

/// <summary>Somebody comes in, in place of whoever had the part.</summary>
public sealed class ActorSpawnClip : IntroClip
{
    public string Who = "";

    /// <summary>Out of a jump.</summary>
    public bool Warp;

    public override void Start(IntroScene scene) => scene.Spawn(Who, Warp);
}
