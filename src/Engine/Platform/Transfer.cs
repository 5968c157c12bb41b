namespace Vexils.Engine.Platform;

/// <summary>One HTTP request that runs beside the frames and is polled. Disposing it gives it up.</summary>
public sealed class Transfer : IDisposable
{
    private static readonly HttpClient client = new();

    /// <summary>A server that says nothing for this long counts as gone.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    private readonly CancellationTokenSource stop = new(Patience);
    private readonly Task work;

    private Transfer(HttpMethod method, string address, HttpContent? content) =>
        work = Task.Run(() => Run(method, address, content));

    public bool IsDone => work.IsCompleted;

    /// <summary>From 0 to 1; it stays 0 until the end if the server names no length.</summary>
    public float Progress { get; private set; }

    /// <summary>The answer; null until it has arrived whole, and after a failure.</summary>
    public byte[]? Body { get; private set; }

    public string? Error { get; private set; }

    public static Transfer Get(string address) => new(HttpMethod.Get, address, null);

    public static Transfer Post(string address, HttpContent content) => new(HttpMethod.Post, address, content);

    public void Dispose() => stop.Cancel();

    private async Task Run(HttpMethod method, string address, HttpContent? content)
    {
        try
        {
            using var request = new HttpRequestMessage(method, address) { Content = content };
            using var response = await client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, stop.Token);
            Body = await Read(response.EnsureSuccessStatusCode().Content);
            Progress = 1;
        }
        catch (Exception error)
        {
            Error = error.Message;
        }
    }

    private async Task<byte[]> Read(HttpContent content)
    {
        await using var stream = await content.ReadAsStreamAsync(stop.Token);
        var received = new MemoryStream();
        var buffer = new byte[1 << 16];
        while (await stream.ReadAsync(buffer, stop.Token) is > 0 and var count)
        {
            received.Write(buffer, 0, count);
            stop.CancelAfter(Patience);
            if (content.Headers.ContentLength is > 0 and long length)
                Progress = received.Length / (float)length;
        }
        return received.ToArray();
    }
}
