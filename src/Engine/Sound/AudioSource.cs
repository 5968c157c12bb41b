namespace Vexils.Engine.Sound;

/// <summary>Plays one clip at a time. One with a place is heard from its side, and less from afar.</summary>
public sealed class AudioSource(MixerGroup group) : Component
{
    private const float HeardUpTo = 22;

    private AudioClip? clip;
    private Raylib_cs.Sound voice;

    public float Volume { get; set; } = 1;

    /// <summary>May be bent while a clip plays.</summary>
    public float Pitch { get; set; } = 1;

    public bool HasPlace { get; set; }

    public bool Loops { get; set; }

    public bool IsPlaying => clip is not null;

    /// <summary>How much of a sound reaches a listener, and from where: -1 is left, 1 is right.</summary>
    public static (float Gain, float Side) Hear(Vector3 offset) => (
        Math.Clamp(1.5f * (1 - offset.Length() / HeardUpTo), 0, 1),
        Math.Clamp(1.5f * offset.X / HeardUpTo, -0.7f, 0.7f));

    public void Play(AudioClip sound, float pitch = 1)
    {
        Stop();
        if (sound.IsDestroyed)
            return;

        clip = sound;
        clip.Destroying += Stop;
        voice = Raylib.LoadSoundAlias(sound.Samples);
        Pitch = pitch;
        Mix();
        Raylib.PlaySound(voice);
    }

    public void Stop()
    {
        if (clip is null)
            return;

        clip.Destroying -= Stop;
        clip = null;
        Raylib.UnloadSoundAlias(voice);
    }

    protected override void Update()
    {
        if (clip is null)
            return;

        if (Raylib.IsSoundPlaying(voice))
            Mix();
        else if (Loops)
            Raylib.PlaySound(voice);
        else
            Stop();
    }

    protected override void OnDisabled() => Stop();

    private void Mix()
    {
        var (gain, side) = HasPlace && SoundCard.Listener is { } ears ? Hear(Transform.Position - ears.Position)
            : (1, 0);
        Raylib.SetSoundPitch(voice, Pitch);
        Raylib.SetSoundVolume(voice, Volume * group.Gain * gain);

        // The mixer counts from 1 at the left to 0 at the right.
        Raylib.SetSoundPan(voice, (1 - side) / 2);
    }
}
