/*
 * Tests the window that packs a crash report: what the packed file contains, and that the caller
 * is told the outcome once for each offer. One test unpacks the report and loads the game from it,
 * which proves that its saves are usable. The other leaves the window in several ways and keeps
 * count of the answers collected in told.
 */
using System.IO.Compression;
using Vexils.Game.Online;
using Vexils.Game.Reports;
using Vexils.Game.Tests.Ui;
using Vexils.World.Tests;

namespace Vexils.Game.Tests.Reports;

public sealed class ReportTests
{
    /// <summary>
    /// The test framework creates a new object for each test case, so the list starts empty every
    /// time.
    /// </summary>
    private readonly List<(bool Success, string? Id)> told = [];

    [Theory]
    [InlineData(720, Language.Russian)]
    [InlineData(1080, Language.English)]
    public void A_report_is_a_home_for_the_game(int height, Language language) => GameFixture.InGame(game =>
    {
        Assert.True(Session.Instance.SaveBeforeLeaving());
        List<string> opened = [];
        Contacts.Opener = opened.Add;
        CrashReportHelperUI.Offer(CrashReportContent.All, (success, id) => told.Add((success, id)));
        TestScreen.Keep("report-offered");
        TestHand.Click("UI_Report_Pack".Translate());
        TestWindow.StepUntil(() => TestHand.Texts().Contains("UI_Report_OpenFolder".Translate()));
        TestScreen.Keep("report-made");
        // Packing alone tells the caller nothing yet. The answer comes when the window is left,
        // and after a successful pack even Escape counts as success.
        Assert.Empty(told);
        TestHand.Click("UI_Report_OpenFolder".Translate());
        TestHand.Strike(Key.Escape);
        Assert.Equal([game.Folder], opened);
        Assert.True(Assert.Single(told) is (true, not null));

        string home = Path.Combine(game.Folder, "unpacked");
        ZipFile.ExtractToDirectory(CrashReportBundle.Path, home);
        Assert.False(File.Exists(Path.Combine(home, "preferences.json")));
        // Read before the reset, for it is the mark by which the loaded game is recognised.
        string day = GameTimeController.Instance.GetDate().ToShortDateString();
        // From here on the saves are looked for in the unpacked report, so loading can't fall back
        // on those of the running game. The root is set back at the end.
        UserFolders.Root = home;
        Session.ResetGame();
        Assert.Equal(LoadGameResult.Ok, ServiceLocator.Get<IBinarySaveService>().LoadAll(out _, SaveFileType.Main));
        Assert.Equal(day, GameTimeController.Instance.GetDate().ToShortDateString());
        UserFolders.Root = game.Folder;
    }, height: height, language: language);

    [Fact]
    public void However_a_report_is_left_its_caller_hears_of_it_once() => GameFixture.InGame(game =>
    {
        void Offer() => CrashReportHelperUI.Offer(CrashReportContent.All, (success, id) => told.Add((success, id)));
        Offer();
        TestHand.Strike(Key.Escape);
        TestWindow.StepSeconds(1);
        // Left without packing, so there is no success and no id.
        Assert.Equal([(false, null)], told);

        // A second one while the first is open, and a place that changes under it.
        Offer();
        Offer();
        // Of the two offers one is answered at once, which raises the count from 1 to 2. The one
        // still open is answered when all windows are closed, which makes 3.
        Assert.Equal(2, told.Count);
        UIManager.Instance.CloseAll();
        TestWindow.Step();
        Assert.Equal(3, told.Count);

        // It can't be packed, and then it can.
        string obstacle = Directory.CreateDirectory(CrashReportBundle.Path).FullName;
        Offer();
        TestHand.Click("Make the report");
        TestWindow.StepUntil(() => TestHand.Texts().Contains("Try again"));
        Assert.Single(game.TakeErrors());
        Directory.Delete(obstacle);
        TestHand.Click("Try again");
        TestWindow.StepUntil(() => TestHand.Texts().Contains("Open the folder"));
        TestHand.Strike(Key.Enter);
        Assert.True(told[^1].Success);
        // The failed try and its repetition belong to one offer, so they add one answer, not two.
        Assert.Equal(4, told.Count);
    });
}
