using Vexils.Engine.Sound;
using Vexils.Game.Sound;

namespace Vexils.Game.Intro;

public sealed partial class IntroView
{
    private readonly SceneObject sounds = new("Film sounds");
    private readonly Dictionary<SFXType, AudioSource> loops = [];

    public void PlayMusic(MusicTrack track, float volume, float fade)
    {
        if (track == MusicTrack.NONE)
            MusicPlayer.Stop(fade);
        else
            MusicPlayer.Play(track, fade);
        MusicPlayer.Sink(volume, fade);
    }

    public void PlaySound(SFXType sound, float volume, bool isLoop)
    {
        if (!isLoop)
        {
            SoundManager.Play(sound, volume: volume);
        }
        else if (SoundManager.ClipOf(sound) is { } clip)
        {
            loops[sound] = sounds.AddComponent(new AudioSource(SoundManager.Effects) { Volume = volume, Loops = true });
            loops[sound].Play(clip);
        }
    }

    public void StopSound(SFXType sound)
    {
        if (loops.Remove(sound, out var source))
            source.Stop();
    }

    public void Silence(bool isSilent) => SoundManager.Silence(isSilent);

    private static void PrepareMusic()
    {
        foreach (var row in IntroConfig.Instance.Film)
        {
            if (row.Music is { Track: not MusicTrack.NONE and var track })
                MusicPlayer.Prepare(track);
        }
    }

    private void EndSounds()
    {
        sounds.Destroy();
        SoundManager.Silence(false);
        MusicPlayer.Sink(1, MusicPlayer.CrossFade);
    }
}
