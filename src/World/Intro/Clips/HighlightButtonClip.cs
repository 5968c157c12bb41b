namespace Vexils.World.Intro.Clips;

public sealed class HighlightButtonClip : HighlightClip
{
    public SpotName Widget;

    public override void Start(IntroScene scene) => Light(scene, new Spot(Widget));
}
