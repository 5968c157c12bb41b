/*
 * Checks how the game's network client logs in, sends and fails, against a SmallServer in the same
 * process whose answers each test chooses. InTurn gives a test the window and an empty game and
 * waits until its asynchronous part is over. Friendly is the well-behaved server, and other tests
 * replace or wrap it to answer with broken replies, with errors at first, or not at all. Failures
 * are expected as codes in the result, not as exceptions.
 */
using Vexils.Game.Online;
using Vexils.World.Tests;

namespace Vexils.Game.Tests.Online;

public sealed class NetworkTests
{
    /// <summary>
    /// The player's number comes in plain hexadecimal digits. The client shows it in capitals and
    /// in groups of four, as 4F2A-91C0-77DE-0B35.
    /// </summary>
    private const string Welcome = """{"player":"4f2a91c077de0b35","token":"pass"}""";

    private const string Title = """{"support_url":"https://example.org/help?x=1","new":[1]}""";

    [Fact]
    public void Who_logs_in_is_a_number_that_only_the_server_hears() => InTurn(async game =>
    {
        using var server = new SmallServer(Friendly);
        using var network = new NetworkManager(server.Address);
        // Nobody has called Login before. Sending events logs in and fetches the title first,
        // which the order of the three requests below confirms.
        Assert.True((await network.SendEvents(["one", "two"])).IsSuccess);
        Assert.Equal("4F2A-91C0-77DE-0B35", network.PlayerNumber);
        Assert.Equal("https://example.org/help?x=1", network.Title.SupportUrl);
        // Cuts each request down to its method and path: "POST /game/login HTTP/1.1" becomes "POST
        // /game/login".
        Assert.Equal(
            ["POST /game/login", "GET /game/title", "POST /game/events"],
            server.Requests.Select(request => request[..request.IndexOf(" HTTP")]));
        // The token from the login's answer must come back with the events, which are the third
        // request.
        Assert.Contains("Authorization: Bearer pass", server.Requests[2]);
        Assert.Contains("""{"events":["one","two"]}""", server.Requests[2]);

        // The next run is the same player, and nothing that travels in a report knows the number.
        using var again = new NetworkManager(server.Address);
        Assert.True((await again.Login()).IsSuccess);
        string secret = PreferenceStore.GetString("OnlineSecret");
        Assert.Equal(32, secret.Length);
        // Two requests hold the secret, one for the login of each client. The requests for the
        // title and the events must do without it.
        Assert.Equal(2, server.Requests.Count(request => request.Contains(secret)));
        Log.Instance.Deinit();
        // Reads the files under the game's folder except the preferences, where the secret is
        // kept, so a copy of it in another file there fails the test.
        Assert.DoesNotContain(
            Directory.GetFiles(game.Folder, "*", SearchOption.AllDirectories),
            file => file != UserFolders.PreferencesFile && File.ReadAllText(file).Contains(secret));
    });

    /// <summary>
    /// A reply that breaks off counts as a lost connection: the fifth case promises 100 bytes and
    /// brings 10. A reply that is complete but makes no sense, such as &lt;ht&gt; or an object
    /// without a player, is the server's error.
    /// </summary>
    [Theory]
    [InlineData("HTTP/1.1 503 X\r\nContent-Length: 0\r\n\r\n", RequestErrorCode.ConnectionError)]
    [InlineData("HTTP/1.1 500 X\r\nContent-Length: 0\r\n\r\n", RequestErrorCode.ServerError)]
    [InlineData("HTTP/1.1 401 X\r\nContent-Length: 0\r\n\r\n", RequestErrorCode.NotAuthenticated)]
    [InlineData("HTTP/1.1 302 X\r\nLocation: /\r\nContent-Length: 0\r\n\r\n", RequestErrorCode.ServerError)]
    [InlineData("HTTP/1.1 200 X\r\nContent-Length: 100\r\n\r\n{\"player\":", RequestErrorCode.ConnectionError)]
    [InlineData("HTTP/1.1 200 X\r\nContent-Length: 4\r\n\r\n<ht>", RequestErrorCode.ServerError)]
    [InlineData("HTTP/1.1 200 X\r\nContent-Length: 2\r\n\r\n{}", RequestErrorCode.ServerError)]
    [InlineData("HTTP/1.1 200 X\r\nContent-Length: 2000000\r\n\r\n{", RequestErrorCode.ConnectionError)]
    [InlineData("nonsense", RequestErrorCode.ConnectionError)]
    public void A_server_gone_mad_is_an_error_and_no_exception(string answer, RequestErrorCode expected) =>
        InTurn(async game =>
    {
        using var server = new SmallServer(_ => answer);
        using var network = new NetworkManager(server.Address);
        Assert.Equal(expected, (await network.Login()).Code);
        Assert.Null(network.PlayerNumber);
    });

    [Fact]
    public void It_goes_on_trying_until_the_server_is_there() => InTurn(async game =>
    {
        int asked = 0;
        // The first three requests get a 503. The fourth finds asked at 4 and is answered
        // properly, as are those after it.
        using var server = new SmallServer(line => ++asked < 4 ? SmallServer.Json("", 503) : Friendly(line));
        // A short first pause keeps the repeated tries from slowing down the test.
        using var network = new NetworkManager(server.Address) { FirstPause = TimeSpan.FromMilliseconds(5) };
        network.Start();
        // The tries are watched from outside through PlayerNumber. After twenty seconds SpinUntil
        // gives up and returns false, which fails the assert.
        Assert.True(SpinWait.SpinUntil(() => network.PlayerNumber is not null, TimeSpan.FromSeconds(20)));
        Assert.True((await network.Login()).IsSuccess);
    });

    [Fact]
    public void Silence_can_be_broken_off() => InTurn(async game =>
    {
        // Only the report meets silence. The login before it has to work, or the upload would
        // never begin.
        using var server = new SmallServer(line => line.Contains("report") ? null : Friendly(line));
        using var network = new NetworkManager(server.Address);
        string file = Path.Combine(game.Folder, "report.zip");
        // Larger than the 65,536 bytes the server reads at a time, so the body arrives in several
        // pieces.
        File.WriteAllBytes(file, new byte[300_000]);
        using var cancel = new CancellationTokenSource();
        var sending = network.SendReport(Guid.NewGuid(), file, share =>
        {
            // Cancels once the whole file is reported as sent, so it is the wait for an answer
            // that is broken off.
            if (share >= 1)
                cancel.Cancel();
        }, cancel.Token);
        Assert.Equal(RequestErrorCode.ConnectionError, (await sending).Code);
    });

    [Theory]
    [InlineData("")]
    [InlineData("http://example.org")]
    [InlineData("ftp://127.0.0.1")]
    [InlineData("example.org")]
    public void Without_a_safe_address_nobody_is_asked(string address) => InTurn(async game =>
    {
        using var network = new NetworkManager(address);
        Assert.False(network.HasServer);
        Assert.Equal(RequestErrorCode.NetworkNotAvailable, (await network.Login()).Code);
        // An empty address simply means that there is no server and logs nothing; each of the
        // other three logs one error.
        Assert.Equal(address == "" ? 0 : 1, game.TakeErrors().Count);
        // The secret is not created as long as there is nobody to send it to.
        Assert.False(PreferenceStore.HasKey("OnlineSecret"));
    });

    /// <summary>There is one world in the process, and whoever has the window has it too.</summary>
    private static void InTurn(Func<TestGame, Task> test) => TestWindow.Run(() =>
    {
        using var game = TestGame.Empty();
        // Blocks until the test is over, so the game isn't disposed under it. GetResult rethrows a
        // failed assert as it is, not wrapped in an AggregateException.
        test(game).GetAwaiter().GetResult();
    });

    /// <summary>
    /// Chooses by the first line of the request, so "POST /game/login" gets the player and a path
    /// with neither word gets an empty object.
    /// </summary>
    private static string? Friendly(string line) => SmallServer.Json(
        line.Contains("login") ? Welcome : line.Contains("title") ? Title : "{}");
}
