namespace Vexils.World.Intro.Clips;

/// <summary>Eyelids: they open or close while the clip lasts.</summary>
public sealed class FadeClip : IntroClip
{
    public bool Opens;

    public override void Start(IntroScene scene) => scene.View.Fade(Opens, Seconds);
}
