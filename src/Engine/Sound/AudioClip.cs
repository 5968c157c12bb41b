namespace Vexils.Engine.Sound;

/// <summary>A short sound, held whole in memory. Any number of sources can play it at once.</summary>
public sealed class AudioClip : IDisposable
{
    private AudioClip(Raylib_cs.Sound samples) => Samples = samples;

    public bool IsDestroyed { get; private set; }

    public float Seconds => (float)Samples.FrameCount / Samples.Stream.SampleRate;

    internal Raylib_cs.Sound Samples { get; }

    /// <summary>None without a sound card, or when the bytes are no wave file.</summary>
    public static AudioClip? FromWave(byte[] file)
    {
        if (!SoundCard.IsOpen)
            return null;

        var wave = Raylib.LoadWaveFromMemory(".wav", file);
        var clip = Raylib.IsWaveValid(wave) ? new AudioClip(Raylib.LoadSoundFromWave(wave)) : null;
        Raylib.UnloadWave(wave);
        return clip;
    }

    /// <summary>Raised before the samples go, so that no source is left reading them.</summary>
    internal event Action? Destroying;

    public void Dispose()
    {
        if (IsDestroyed)
            return;

        Destroying?.Invoke();
        IsDestroyed = true;
        Raylib.UnloadSound(Samples);
    }
}
