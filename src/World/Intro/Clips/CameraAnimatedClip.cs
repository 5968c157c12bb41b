namespace Vexils.World.Intro.Clips;

/// <summary>A part that is only watched has a picture of its own, which covers the battle.</summary>
public sealed class CameraAnimatedClip : IntroClip
{
    public ShotName Shot;

    public override void Start(IntroScene scene) => scene.View.ShowShot(Shot);

    public override void Stop(IntroScene scene) => scene.View.HideShot(Shot);
}
