namespace Vexils.World.Intro.Clips;

/// <summary>Somebody says a line. Whoever is not there is only a voice.</summary>
public sealed class SubtitlesClip : IntroClip
{
    public string Who = "";
    public string Text = "";

    public override IEnumerable<string> Texts => [Text];

    public override void Start(IntroScene scene) => scene.Say(Who, Text);

    public override void Stop(IntroScene scene) => scene.View.Hush();
}
