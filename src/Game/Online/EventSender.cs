using System.Collections.Concurrent;

namespace Vexils.Game.Online;

/// <summary>
/// Sends what the player has agreed to tell, a handful of lines at a time. What doesn't arrive at once is never sent.
/// </summary>
public sealed class EventSender : Component
{
    private const string AgreedKey = "TellsHowItIsPlayed";
    private const float SecondsBetween = 60;

    private static readonly TimeSpan patienceAtEnd = TimeSpan.FromSeconds(2);

    private readonly ConcurrentQueue<string> lines = [];
    private double next;

    /// <summary>No, until the player says yes.</summary>
    public static bool IsAgreed
    {
        get => PreferenceStore.GetInt(AgreedKey) != 0;
        set => PreferenceStore.SetInt(AgreedKey, value ? 1 : 0);
    }

    private static NetworkManager Network => NetworkManager.Instance;

    /// <summary>From any thread.</summary>
    public void Add(string line)
    {
        if (Network.HasServer && IsAgreed)
            lines.Enqueue(line);
    }

    /// <summary>Where somebody stops tells most, so the program's end waits a moment for the last lines.</summary>
    public void SendLast() => Send().Wait(patienceAtEnd);

    protected override void Update()
    {
        if (lines.IsEmpty || Clock.RealTime < next)
            return;
        next = Clock.RealTime + SecondsBetween;
        _ = Send();
    }

    private Task Send()
    {
        List<string> taken = [];
        while (lines.TryDequeue(out string? line))
            taken.Add(line);
        return taken.Count > 0 && IsAgreed ? Network.SendEvents(taken) : Task.CompletedTask;
    }
}
