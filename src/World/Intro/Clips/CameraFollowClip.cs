namespace Vexils.World.Intro.Clips;

/// <summary>The usual view goes to somebody and stays there.</summary>
public sealed class CameraFollowClip : IntroClip
{
    public string Target = "";

    public override IEnumerable<string> Names => [Target];

    public override void Start(IntroScene scene)
    {
        if (scene.Find(Target) is { } target)
            scene.View.Follow(target);
    }
}
