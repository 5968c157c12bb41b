using Vexils.Engine.Sound;

namespace Vexils.Game.Sound;

/// <summary>The game's short sounds. Until it is started, and on a machine without sound, it plays nothing.</summary>
public static partial class SoundManager
{
    private const int MostVoices = 24;
    private const float ShortestPause = 3;
    private const float LongestPause = 10;

    private static readonly Dictionary<string, AudioClip> clips = [];
    private static readonly List<AudioSource> voices = [];
    private static readonly Crowd shots = new(), bangs = new();
    private static double nextBackgroundSound;

    /// <summary>Raised for whatever is asked for, also where nothing can be heard.</summary>
    public static event Action<SFXType>? Asked;

    internal static MixerGroup Effects { get; } = new();

    internal static SoundShelf? Shelf { get; private set; }

    public static void Start(string cacheFolder)
    {
        SoundCard.Open();
        if (!SoundCard.IsOpen || Shelf is not null)
            return;

        Shelf = new SoundShelf(cacheFolder);
        Shelf.MakeEffects();
        Frame.Updated += MusicPlayer.Update;
    }

    public static void Close()
    {
        Frame.Updated -= MusicPlayer.Update;
        MusicPlayer.Close();
        foreach (var clip in clips.Values)
            clip.Dispose();
        clips.Clear();
        Shelf = null;
        SoundCard.Close();
    }

    /// <summary>Returns the sound's length in seconds, or 0 when nothing plays.</summary>
    /// <param name="place">Where in the scene it happens; none for a sound of the cabin.</param>
    public static float Play(SFXType kind, Vector3? place = null, float volume = 1, float pitch = 1)
    {
        Asked?.Invoke(kind);
        if (ClipOf(kind) is not { } clip || FreeVoice() is not { } voice)
            return 0;

        voice.HasPlace = place is not null;
        voice.Transform.Position = place ?? default;
        voice.Volume = volume;
        voice.Play(clip, pitch);
        return clip.Seconds / pitch;
    }

    /// <summary>For shots, hits and explosions: each a little different, and quieter the more there are.</summary>
    public static void PlayInBattle(SFXType kind, Vector3 place)
    {
        bool inEarshot = SoundCard.Listener is not { } ears || AudioSource.Hear(place - ears.Position).Gain > 0;

        // However thick the shooting, the end of a ship is heard.
        var crowd = kind is >= SFXType.Explosion_00 and <= SFXType.Explosion_05 ? bangs : shots;
        if (inEarshot && crowd.Admit(Clock.UnscaledTime) is > 0 and float volume)
            Play(kind, place, volume, 0.96f + 0.08f * Random.Shared.NextSingle());
    }

    /// <summary>May be called in every frame, like the other background sounds: it keeps its own pauses.</summary>
    public static void PlaySpaceSound() => PlayBackground(SFXType.Space_00, SFXType.Space_16, waitForItsEnd: true);

    public static void PlayHangarSound() => PlayBackground(SFXType.Hangar_00, SFXType.Hangar_09);

    public static void Stop() => voices.ForEach(voice => voice.Stop());

    /// <summary>None until it has been made, a few seconds into the very first start.</summary>
    public static AudioClip? ClipOf(SFXType kind)
    {
        string name = SoundTable.NameOf(kind);
        if (!clips.ContainsKey(name) && Shelf?.TakeWave(name) is { } wave && AudioClip.FromWave(wave) is { } clip)
            clips[name] = clip;
        return clips.GetValueOrDefault(name);
    }

    private static SFXType AnyOf(SFXType first, SFXType last) => (SFXType)Random.Shared.Next((int)first, (int)last + 1);

    private static void PlayBackground(SFXType first, SFXType last, bool waitForItsEnd = false)
    {
        if (Clock.RealTime < nextBackgroundSound)
            return;

        float length = Play(AnyOf(first, last));
        float pause = float.Lerp(ShortestPause, LongestPause, Random.Shared.NextSingle());
        nextBackgroundSound = Clock.RealTime + pause + (waitForItsEnd ? length : 0);
    }

    private static AudioSource? FreeVoice()
    {
        voices.RemoveAll(static voice => voice.IsDestroyed);
        if (voices.Find(static voice => !voice.IsPlaying) is { } free)
            return free;
        if (voices.Count == MostVoices)
            return null;

        voices.Add(new SceneObject("Voice").AddComponent(new AudioSource(Effects)));
        return voices[^1];
    }
}
