namespace Vexils.World.Intro.Clips;

/// <summary>From here on another piece, or the same one louder or softer.</summary>
public sealed class MusicClip : IntroClip
{
    public MusicTrack Track;
    public float Volume = 1;

    /// <summary>Seconds; 0 is a cut.</summary>
    public float Fade = 1;

    public override void Start(IntroScene scene) => scene.View.PlayMusic(Track, Volume, Fade);
}
