namespace Vexils.World.Intro.Clips;

public sealed class HighlightButtonClip : HighlightClip
{
    public SpotName Widget;

    /// <summary>Whom the button is about; none for one of the bar.</summary>
    public string Target = "";

    public override IEnumerable<string> Names => new[] { Target }.Where(static who => who != "");

    public override void Start(IntroScene scene) => Light(scene, new Spot(Widget, scene.Find(Target)));
}
