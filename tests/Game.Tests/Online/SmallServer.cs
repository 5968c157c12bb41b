/*
 * Speaks HTTP by hand over a plain TCP socket on this machine, so that a test can send back
 * replies no proper server would. The constructor starts Serve, which accepts connections until
 * the listener is disposed and hands each to a task of its own. There Answer collects the bytes
 * until IsWhole is satisfied, records the request and sends what the test's function returns. A
 * connection carries one request and is then closed.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Vexils.Game.Tests.Online;

/// <summary>A server in the same process that answers as the test says, however badly.</summary>
internal sealed class SmallServer : IDisposable
{
    /// <summary>
    /// Port 0 lets the system pick a free one. The real number is known only after Start, so
    /// Address reads it from the listener.
    /// </summary>
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly Func<string, string?> answer;

    /// <param name="answer">From a request's first line to all that comes back; none is silence.</param>
    public SmallServer(Func<string, string?> answer)
    {
        this.answer = answer;
        listener.Start();
        _ = Serve();
    }

    public string Address => $"http://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}/game";

    /// <summary>Each request whole, with its body.</summary>
    public List<string> Requests { get; } = [];

    /// <summary>
    /// Counts characters as the length in bytes. That fits because the reply is written as Latin1,
    /// one byte for each character.
    /// </summary>
    public static string Json(string body, int status = 200) =>
        $"HTTP/1.1 {status} X\r\nContent-Length: {body.Length}\r\nConnection: close\r\n\r\n{body}";

    public void Dispose() => listener.Dispose();

    private async Task Serve()
    {
        while (true)
        {
            TcpClient client;
            try
            {
                client = await listener.AcceptTcpClientAsync();
            }
            catch (Exception error) when (error is SocketException or ObjectDisposedException)
            {
                // Disposing the listener ends the pending accept with one of these exceptions, and
                // that is how the loop stops.
                return;
            }

            _ = Task.Run(() => Answer(client));
        }
    }

    private async Task Answer(TcpClient client)
    {
        using var _ = client;
        var stream = client.GetStream();
        var request = new StringBuilder();
        byte[] buffer = new byte[1 << 16];
        while (!IsWhole($"{request}"))
        {
            // Zero bytes mean that the client hung up before its request was whole. Such a request
            // is neither recorded nor answered.
            int read = await stream.ReadAsync(buffer);
            if (read == 0)
                return;
            // Latin1 turns each byte into one character, even in a zip file, so lengths in the
            // text are lengths in bytes, as IsWhole needs.
            request.Append(Encoding.Latin1.GetString(buffer, 0, read));
        }

        string text = $"{request}";
        // Connections are served in parallel, hence the lock. The request is recorded before the
        // reply goes out, so a test that has its answer finds it in the list.
        lock (Requests)
            Requests.Add(text);
        // Silence keeps the connection open for a while, since closing it at once would already
        // tell the client something.
        if (answer(text[..text.IndexOf('\r')]) is not { } reply)
        {
            await Task.Delay(TimeSpan.FromSeconds(30));
            return;
        }

        await stream.WriteAsync(Encoding.Latin1.GetBytes(reply));
    }

    private static bool IsWhole(string request)
    {
        // Without the blank line after the headers IndexOf gives -1 and this becomes 3, which is
        // why a value above 3 means that the headers are complete.
        int body = request.IndexOf("\r\n\r\n", StringComparison.Ordinal) + 4;
        const string Length = "Content-Length: ";
        int at = request.IndexOf(Length, StringComparison.OrdinalIgnoreCase);
        // The headers are checked first, so a length that has only half arrived is never parsed. A
        // chunked body ends with its empty chunk, a request without a length has no body, and
        // otherwise the bytes are counted: with a length of 5 and two bytes there, reading goes
        // on.
        return body > 3 && (request.Contains("Transfer-Encoding: chunked") ? request.EndsWith("0\r\n\r\n")
            : at < 0 || request.Length - body >= int.Parse(request[(at + Length.Length)..request.IndexOf('\r', at)]));
    }
}
