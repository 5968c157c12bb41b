/*
 * Checks web transfers against a small local server, and that addresses of other kinds are
 * refused.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Vexils.Engine.Platform;

namespace Vexils.Engine.Tests.Platform;

public class PlatformTests
{
    [Theory]
    [InlineData("200 OK", 5, "hello")]
    [InlineData("404 Not Found", 5, null)]
    [InlineData("200 OK", 50, null)]
    public async Task A_transfer_gives_a_whole_answer_or_an_error(string status, int promised, string? body)
    {
        var cancel = TestContext.Current.CancellationToken;
        // Port 0 lets the system pick a free one, which the address below then takes from the
        // server.
        using var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        using var transfer = Transfer.Get($"http://{server.LocalEndpoint}/");
        using (var client = await server.AcceptTcpClientAsync(cancel))
        {
            var request = new StreamReader(client.GetStream());
            // Reads the request up to its blank line before answering.
            while (await request.ReadLineAsync(cancel) is { Length: > 0 }) { }
            // The body is five bytes in each case. Where 50 are promised, closing the connection
            // cuts the answer short, which has to count as an error.
            string answer = $"HTTP/1.1 {status}\r\nContent-Length: {promised}\r\n\r\nhello";
            await client.GetStream().WriteAsync(Encoding.ASCII.GetBytes(answer), cancel);
        }
        while (!transfer.IsDone)
            await Task.Delay(5, cancel);

        Assert.Equal(body, transfer.Body is { } bytes ? Encoding.ASCII.GetString(bytes) : null);
        Assert.Equal(body == null, transfer.Error != null);
    }

    [Theory]
    [InlineData("/bin/true")]
    [InlineData("file:///bin/true")]
    [InlineData("true")]
    public void Only_web_and_mail_addresses_are_opened(string address) => Assert.False(Addresses.Open(address));
}
