namespace Vexils.Engine.Timing;

/// <summary>Plays one of its named clips at a time, in game seconds. Switching it off halts the clip.</summary>
public sealed class ClipPlayer : Component
{
    private float time;
    private int nextCue;

    public Dictionary<string, Clip> Clips { get; } = [];

    /// <summary>The name of a clip that starts whenever the player is shown.</summary>
    public string? PlaysOnShow { get; set; }

    public Clip? Playing { get; private set; }

    /// <summary>How much of the last started clip has passed, from 0 to 1.</summary>
    public float Share { get; private set; }

    public void Play(string name) => (Playing, time, nextCue, Share) = (Clips[name], 0, 0, 0);

    public void Stop() => Playing = null;

    protected override void OnEnabled()
    {
        if (PlaysOnShow != null)
            Play(PlaysOnShow);
    }

    protected override void Update()
    {
        if (Playing is not { } clip)
            return;
        float now = time += Clock.Delta;
        Share = clip.Length > 0 ? MathF.Min(now / clip.Length, 1) : 1;
        clip.Sample?.Invoke(Share);
        while (nextCue < clip.Cues.Count && clip.Cues[nextCue].Time <= now)
        {
            Problems.Guard(clip.Cues[nextCue++].Call);
            bool wasInterrupted = !IsRunning || Playing == null || time != now;
            if (wasInterrupted)
                return;
        }

        if (Share < 1)
            return;
        if (clip.Loops)
            (time, nextCue) = (now - clip.Length, 0);
        else
            Stop();
    }
}
