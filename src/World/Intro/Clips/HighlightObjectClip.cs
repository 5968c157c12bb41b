/*
 * Lights a target in space and holds the film until it is clicked; an absent target is passed over
 * without a pause.
 */
namespace Vexils.World.Intro.Clips;

public sealed class HighlightObjectClip : HighlightClip
{
    public string Target = "";

    public override IEnumerable<string> Names => [Target];

    public override void Start(IntroScene scene)
    {
        if (scene.Find(Target) is { } target)
            Light(scene, new Spot(SpotName.InSpace, target));
    }
}
