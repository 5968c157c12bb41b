using System.Net;
using System.Net.Http.Headers;
using System.Net.Http.Json;
using System.Net.NetworkInformation;
using System.Security.Cryptography;
using System.Text.Json;

namespace Vexils.Game.Online;

/// <summary>
/// The one client of the publisher's server. Its calls never throw, never hold up a thread, and none is made before the
/// server has said who the player is. Without an address nothing is sent at all.
/// </summary>
public sealed class NetworkManager : IDisposable
{
    /// <summary>
    /// Whoever knows it can log in as this player, so it stays in the preferences and goes nowhere else.
    /// </summary>
    private const string SecretKey = "OnlineSecret";

    private const int LongestAnswer = 1 << 20;

    private static readonly TimeSpan patience = TimeSpan.FromSeconds(10), patienceForReport = TimeSpan.FromSeconds(40);

    private readonly CancellationTokenSource closing = new();
    private readonly Uri? server;
    private readonly HttpClient http = new(new SocketsHttpHandler { AllowAutoRedirect = false, UseCookies = false })
    {
        MaxResponseContentBufferSize = LongestAnswer, Timeout = Timeout.InfiniteTimeSpan,
    };

    private Task<RequestError>? login;
    private AuthenticationHeaderValue? pass;

    public NetworkManager(string address) => server = ServerAt(address);

    public static NetworkManager Instance { get; set; } = new(OnlineConfig.Instance.Server);

    public bool HasServer => server is not null;

    /// <summary>How long the first pause after a failed call is; each further one is twice as long.</summary>
    public TimeSpan FirstPause { get; init; } = TimeSpan.FromSeconds(5);

    /// <summary>By which support knows the player; none until the server has given it.</summary>
    public string? PlayerNumber { get; private set; }

    /// <summary>What the server says in place of the <see cref="OnlineConfig"/>, for this run.</summary>
    public TitleData Title { get; private set; } = new();

    /// <summary>Begins to log in, and goes on trying until it has worked or the program ends.</summary>
    public void Start()
    {
        if (HasServer)
            _ = KeepLoggingIn();
    }

    /// <summary>Callers that meet share one login.</summary>
    public Task<RequestError> Login()
    {
        lock (http)
        {
            if (login is null or { IsCompleted: true, Result.IsSuccess: false })
                login = LogIn();
            return login;
        }
    }

    /// <summary>Hands over lines of the file of events, oldest first.</summary>
    public Task<RequestError> SendEvents(IReadOnlyList<string> lines) =>
        CallAsPlayer("events", patience, () => JsonContent.Create(new { events = lines }));

    /// <param name="progress">Hears the share that is on its way.</param>
    public Task<RequestError> SendReport(Guid id, string path, Action<float> progress, CancellationToken cancelled) =>
        CallAsPlayer($"report?id={id}", patienceForReport, () => new FileOnItsWay(path, progress), cancelled);

    public void Dispose()
    {
        closing.Cancel();
        http.Dispose();
    }

    /// <summary>Anybody on the way could read or change what is not encrypted.</summary>
    private static Uri? ServerAt(string address)
    {
        if (address == "")
            return null;
        bool isSafe = Uri.TryCreate($"{address.TrimEnd('/')}/", UriKind.Absolute, out var place)
            && (place.Scheme == Uri.UriSchemeHttps || (place.Scheme == Uri.UriSchemeHttp && place.IsLoopback));
        if (!isSafe)
            Log.Error(LogCategoryType.PlayFab, "The server's address has to begin with https://");
        return isSafe ? place : null;
    }

    private static string Secret()
    {
        string secret = PreferenceStore.GetString(SecretKey);
        if (secret == "")
            PreferenceStore.SetString(SecretKey, secret = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(16)));
        return secret;
    }

    private async Task KeepLoggingIn()
    {
        var longestPause = FirstPause * 128;
        for (var pause = FirstPause; !(await Login()).IsSuccess; pause = pause < longestPause ? 2 * pause : pause)
        {
            if (await Task.Delay(pause, closing.Token).ContinueWith(waited => waited.IsCanceled))
                return;
        }
    }

    private async Task<RequestError> LogIn()
    {
        // The preferences are a file, and whoever asks may be drawing a frame.
        await Task.Yield();
        var (error, answer) = await Call<LoginAnswer>(
            HttpMethod.Post, "login", patience, () => JsonContent.Create(new { id = Secret() }));
        if (!error.IsSuccess)
            return error;
        if (answer is not { Player: { Length: > 0 and <= 32 } player, Token.Length: > 0 }
            || !player.All(char.IsAsciiLetterOrDigit))
        {
            return new(RequestErrorCode.ServerError, "The server did not say who the player is");
        }

        pass = new AuthenticationHeaderValue("Bearer", answer.Token);
        PlayerNumber = string.Join('-', player.ToUpperInvariant().Chunk(4).Select(four => new string(four)));
        (error, var title) = await Call<TitleData>(HttpMethod.Get, "title", patience);
        if (error.IsSuccess)
            Title = title ?? new();
        return RequestError.Success;
    }

    private async Task<RequestError> CallAsPlayer(
        string what, TimeSpan within, Func<HttpContent> content, CancellationToken cancelled = default)
    {
        var error = await Login();
        if (error.IsSuccess)
            (error, _) = await Call<JsonElement>(HttpMethod.Post, what, within, content, cancelled);
        return error;
    }

    private async Task<(RequestError Error, T? Answer)> Call<T>(
        HttpMethod method, string what, TimeSpan within, Func<HttpContent>? content = null,
        CancellationToken cancelled = default)
    {
        var (code, message, answer) = (RequestErrorCode.Success, "OK", default(T));
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(cancelled, closing.Token);
        limit.CancelAfter(within);
        try
        {
            if (server is null || !NetworkInterface.GetIsNetworkAvailable())
                return (new(RequestErrorCode.NetworkNotAvailable, "Network is not available"), default);
            using var request = new HttpRequestMessage(method, new Uri(server, what)) { Content = content?.Invoke() };
            request.Headers.Authorization = pass;
            using var response = await http.SendAsync(request, limit.Token);
            if (response.IsSuccessStatusCode)
                answer = await Read<T>(response, limit.Token);
            else
                (code, message) = (CodeFor(response.StatusCode), $"The server answers {(int)response.StatusCode}");
        }
        catch (OperationCanceledException)
        {
            (code, message) = (RequestErrorCode.ConnectionError, "No answer in time");
        }
        catch (JsonException)
        {
            (code, message) = (RequestErrorCode.ServerError, "The server's answer can't be read");
        }
        catch (HttpRequestException error)
        {
            (code, message) = (RequestErrorCode.ConnectionError, $"{error.HttpRequestError}");
        }
        catch (Exception error)
        {
            (code, message) = (RequestErrorCode.InternalError, error.GetType().Name);
        }

        Log.Debug(LogCategoryType.PlayFab, "{0}: {1}", what, message);
        return (new(code, message), answer);
    }

    private static async Task<T?> Read<T>(HttpResponseMessage response, CancellationToken limit) =>
        response.Content.Headers.ContentLength == 0
            ? default
            : await response.Content.ReadFromJsonAsync<T>(JsonSerializerOptions.Web, limit);

    private RequestErrorCode CodeFor(HttpStatusCode status)
    {
        if (status == HttpStatusCode.ServiceUnavailable)
            return RequestErrorCode.ConnectionError;
        if (status is not (HttpStatusCode.Unauthorized or HttpStatusCode.Forbidden))
            return RequestErrorCode.ServerError;
        lock (http)
            login = null;
        return RequestErrorCode.NotAuthenticated;
    }

    private sealed record LoginAnswer(string Player, string Token);

    private sealed class FileOnItsWay(string path, Action<float> progress) : HttpContent
    {
        private const int Step = 64 << 10;

        protected override async Task SerializeToStreamAsync(Stream stream, TransportContext? context)
        {
            await using var file = File.OpenRead(path);
            byte[] step = new byte[Step];
            for (int read; (read = await file.ReadAsync(step)) > 0;)
            {
                await stream.WriteAsync(step.AsMemory(0, read));
                progress((float)file.Position / file.Length);
            }
        }

        protected override bool TryComputeLength(out long length)
        {
            length = new FileInfo(path).Length;
            return true;
        }
    }
}
