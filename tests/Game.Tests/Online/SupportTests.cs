/*
 * Tests the ways from the player to the makers of the game: a report sent to the server, a letter
 * by mail, and the events that are counted. The tests click through the real windows and then look
 * at what reached the server or would have been opened. Connected surrounds each of them with a
 * SmallServer, a client for it and a support address, and takes these shared settings back
 * afterwards.
 */
using Vexils.Game.Online;
using Vexils.Game.Start;
using Vexils.Game.Tests.Ui;
using Vexils.Game.Ui.Settings;

namespace Vexils.Game.Tests.Online;

public sealed class SupportTests
{
    [Theory]
    [InlineData(720, Language.Russian)]
    [InlineData(1080, Language.English)]
    public void With_addresses_there_is_somebody_to_write_to(int height, Language language) => GameFixture.InGame(_ =>
        Connected(server =>
        {
            // Makes a save first, so that there is one for the report to pack; the letter in the
            // next test does without.
            Assert.True(Session.Instance.SaveBeforeLeaving());
            List<string> opened = [];
            // Catches the address that would go to the mail program. Connected puts the former
            // opener back.
            Contacts.Opener = opened.Add;
            NetworkManager.Instance.Start();
            // Start works in the background, so the login is awaited before the panel opens.
            TestWindow.StepUntil(() => NetworkManager.Instance.PlayerNumber is not null);

            SettingsController.Open(SettingsController.SettingsPanelState.Support);
            TestScreen.Keep("support-with-addresses");
            TestHand.Click("UI_Settings_Write".Translate());
            TestHand.Click("UI_Report_Send".Translate());
            TestWindow.StepUntil(() => TestHand.Texts().Contains("UI_Window_Understood".Translate()));
            TestScreen.Keep("report-sent");
            TestHand.Strike(Key.Enter);

            string sent = Assert.Single(server.Requests, request => request.StartsWith("POST /game/report?id="));
            // Takes the 36 characters behind the prefix, the length of a Guid written with
            // hyphens. The letter must name the same id, so that the two can be matched.
            string id = sent["POST /game/report?id=".Length..][..36];
            string letter = Assert.Single(opened);
            Assert.StartsWith("mailto:help@example.org?subject=", letter);
            Assert.Contains(id, letter);
            // Text in a mailto address is percent-encoded, so it is decoded before the search for
            // words with a space between them.
            Assert.Contains($"lang: {"LOCALE".Translate()}", Uri.UnescapeDataString(letter));
        }), height: height, language: language);

    [Theory]
    [InlineData(720, Language.Russian)]
    [InlineData(1080, Language.English)]
    public void A_letter_needs_no_saves_and_no_mail_program(int height, Language language) => GameFixture.InGame(game =>
        Connected(server =>
        {
            // Acts as a machine on which nothing can open the letter. The address must then be
            // readable in the window, and one error is logged.
            Contacts.Opener = _ => throw new FileNotFoundException();
            SettingsController.Open(SettingsController.SettingsPanelState.Support);
            TestHand.Click("UI_Settings_Write".Translate());
            TestScreen.Keep("report-for-support");
            TestHand.Click("UI_Report_LetterAlone".Translate());
            Assert.Contains(TestHand.Texts(), text => text.Contains("help@example.org"));
            TestScreen.Keep("no-mail-program");
            Assert.Single(game.TakeErrors());
            // Writing the letter alone must not upload anything.
            Assert.DoesNotContain(server.Requests, request => request.Contains("report"));
        }), height: height, language: language);

    [Fact]
    public void What_is_counted_is_sent_after_a_yes_to_the_last_line() => GameFixture.InGame(_ => Connected(server =>
    {
        void Play() => Front.Telemetry.LogEvent("STARTSCREEN_PRESSEDPLAYBUTTON");
        Play();
        // Gives the first event, logged without consent, time to go out if it wrongly could.
        TestWindow.StepSeconds(1);
        EventSender.IsAgreed = true;
        Play();
        Front.Telemetry.LogEvent("NEW_GAME");
        TestWindow.StepUntil(() => server.Requests.Exists(request => request.Contains("POST /game/events")));
        string sent = server.Requests.Find(request => request.Contains("POST /game/events"))!;
        // Split yields one piece more than there are matches, so 2 means that the name occurs
        // once: the press after the yes was sent and the one before it was not.
        Assert.Equal(2, sent.Split("StartScreen_PressedPlayButton").Length);
        // Logged after the yes as well, yet it must not appear in the request.
        Assert.DoesNotContain("NEW_GAME", sent);

        // Leaving the game sends a last event. No frame is stepped in between, so the request must
        // have arrived by the time Destroy returns.
        SceneObject.GetAll<MainGame>().Single().Object.Destroy();
        Assert.Contains("GAME_LEFT", server.Requests[^1]);
    }));

    /// <summary>Within a test's turn at the window, for all share these settings.</summary>
    private static void Connected(Action<SmallServer> test)
    {
        var (config, opener) = (OnlineConfig.Instance, Contacts.Opener);
        // Only the login needs a real answer; an empty 200 is enough for the other requests.
        using var server = new SmallServer(line => SmallServer.Json(line.Contains("login")
            ? """{"player":"4f2a91c077de0b35","token":"pass"}"""
            : ""));
        // The client is disposed when the method ends, after the finally block has put another in
        // its place, and before the server, since using declarations are undone in reverse.
        using var network = NetworkManager.Instance = new NetworkManager(server.Address);
        (config.SupportMail, config.MarkPage) = ("help@example.org", "https://example.org/mark");
        try
        {
            test(server);
        }
        finally
        {
            (config.SupportMail, config.MarkPage, Contacts.Opener) = ("", "", opener);
            // An empty address makes a client without a server, so what runs later asks nobody.
            NetworkManager.Instance = new NetworkManager("");
        }
    }
}
