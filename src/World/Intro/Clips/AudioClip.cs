namespace Vexils.World.Intro.Clips;

/// <summary>A sound. One that lasts goes round until its end.</summary>
public sealed class AudioClip : IntroClip
{
    public SFXType Clip;
    public float Volume = 1;

    public override void Start(IntroScene scene) => scene.View.PlaySound(Clip, Volume, Seconds > 0);

    public override void Stop(IntroScene scene) => scene.View.StopSound(Clip);
}
