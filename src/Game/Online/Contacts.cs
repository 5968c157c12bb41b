/*
 * Chooses an address and hands it to the system through the replaceable Opener. The choice is made
 * anew at each call, because the server's TitleData can arrive late and then goes before
 * OnlineConfig. CallSupport and RateGame pass through OpenOrTell, which shows the player the
 * address when opening fails; OpenFolder only returns false and leaves the message to its caller.
 */
using System.Diagnostics;
using System.Net.Mail;
using System.Runtime.InteropServices;

namespace Vexils.Game.Online;

/// <summary>Leads the player out of the game: to support, to the page for a mark, to a folder.</summary>
public static class Contacts
{
    /// <summary>Stands in for the system, in tests.</summary>
    public static Action<string> Opener { get; set; } = OpenWithSystem;

    public static bool CanCallSupport => SupportMail is not null || SupportPage is not null;

    public static bool CanRateGame => MarkPage is not null;

    public static string Version => $"{typeof(Contacts).Assembly.GetName().Version?.ToString(3)}";

    private static TitleData Title => NetworkManager.Instance.Title;

    private static OnlineConfig Config => OnlineConfig.Instance;

    /// <summary>
    /// One filled field moves support as a whole: if the server sets only SupportUrl, SupportMail
    /// becomes null and the player is led to that page, even when the config has a mail address.
    /// </summary>
    private static bool IsSupportMoved => Title is not { SupportMail: null or "", SupportUrl: null or "" };

    private static string? SupportMail => Mail(IsSupportMoved ? Title.SupportMail : Config.SupportMail);

    private static Uri? SupportPage => WebPage(IsSupportMoved ? Title.SupportUrl : Config.SupportPage);

    private static Uri? MarkPage => WebPage(Title is { RateUrl.Length: > 0 } ? Title.RateUrl : Config.MarkPage);

    /// <param name="reportId">The report that goes with the letter, if there is one.</param>
    public static bool CallSupport(string? reportId)
    {
        (string Name, string? Value)[] facts =
        [
            ("build", Version), ("os", RuntimeInformation.OSDescription), ("device", GameWindow.GraphicsCard),
            ("lang", "LOCALE".Translate()),
            ("user_id", NetworkManager.Instance.PlayerNumber), ("save_id", reportId),
        ];
        var told = facts.Where(fact => fact.Value is not null);
        if (SupportMail is { } mail)
        {
            string body = $"\n\n\n-----\n{string.Join('\n', told.Select(fact => $"{fact.Name}: {fact.Value}"))}";
            // The address goes in unescaped, which works because Mail lets no ?, & or % through;
            // the body needs escaping for its line breaks and whatever the facts contain.
            return OpenOrTell(mail, $"mailto:{mail}?subject=Vexils&body={Uri.EscapeDataString(body)}");
        }

        if (SupportPage is not { } page)
            return false;
        string query = string.Join('&', told.Select(fact => $"{fact.Name}={Uri.EscapeDataString(fact.Value!)}"));
        // Keeps a query that the page already has: ?a=1 becomes a=1&build=..., and without one the
        // leading & is trimmed off.
        query = $"{page.Query.TrimStart('?')}&{query}".TrimStart('&');
        return OpenOrTell(page.AbsoluteUri, new UriBuilder(page) { Query = query }.Uri.AbsoluteUri);
    }

    public static bool RateGame() => MarkPage is { } page && OpenOrTell(page.AbsoluteUri, page.AbsoluteUri);

    /// <summary>Only for folders that the game itself has made.</summary>
    public static bool OpenFolder(string path) => Directory.Exists(path) && Open(path);

    /// <summary>Nothing in it may read as more than an address.</summary>
    private static string? Mail(string? address) => MailAddress.TryCreate(address, out var mail)
        && mail.Address.All(letter => char.IsAsciiLetterOrDigit(letter) || "@.-_+".Contains(letter))
            ? mail.Address
            : null;

    /// <summary>
    /// The system's shell would also start a file or a program, so any scheme but http and https
    /// gives null.
    /// </summary>
    private static Uri? WebPage(string? address) => Uri.TryCreate(address, UriKind.Absolute, out var page)
        && (page.Scheme == Uri.UriSchemeHttps || page.Scheme == Uri.UriSchemeHttp) ? page : null;

    /// <summary>Whoever has no program for it here can still go there from somewhere else.</summary>
    private static bool OpenOrTell(string name, string address)
    {
        bool isOpen = Open(address);
        if (!isOpen)
            Front.Notices.ShowModalWindow("UI_Support_NoPage".Localize("<Address>", name));
        return isOpen;
    }

    private static bool Open(string address)
    {
        try
        {
            Opener(address);
            return true;
        }
        catch (Exception error)
        {
            Log.ExceptionWarning(LogCategoryType.Utilities, error);
            return false;
        }
    }

    /// <summary>
    /// Without UseShellExecute the address would be taken for the path of a program. Dispose lets
    /// go of the handle only; what was opened stays open.
    /// </summary>
    private static void OpenWithSystem(string address) =>
        Process.Start(new ProcessStartInfo(address) { UseShellExecute = true })?.Dispose();
}
