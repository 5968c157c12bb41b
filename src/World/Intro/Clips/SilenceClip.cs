/*
 * Turns the view's silence on and, at the clip's end, off again; Stop is called only for a clip
 * longer than 0 seconds.
 */
namespace Vexils.World.Intro.Clips;

/// <summary>Nothing at all is heard.</summary>
public sealed class SilenceClip : IntroClip
{
    public override void Start(IntroScene scene) => scene.View.Silence(true);

    public override void Stop(IntroScene scene) => scene.View.Silence(false);
}
