namespace Vexils.World.Tests.Foundation;

public sealed class LogTests : IDisposable
{
    private readonly TestGame game = TestGame.Empty();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_format_that_does_not_fit_is_logged_as_it_is_with_its_caller_on_top()
    {
        Log.Error(LogCategoryType.ItemManager, "{0} of {1}", 1);
        LogData entry = Assert.Single(game.TakeErrors());
        Assert.Equal("{0} of {1}", entry.Message);
        Assert.StartsWith($"at {typeof(LogTests).FullName}.", entry.Stack);
    }

    [Fact]
    public void A_warning_is_written_once_it_has_a_cause()
    {
        List<string> written = [];
        void Keep(LogData entry) => written.Add(entry.Message);
        Log.Written += Keep;
        Log.Warning(LogCategoryType.HostLog, "bare");
        Log.ExceptionWarning(LogCategoryType.HostLog, new IOException(), "with a cause");
        Log.Written -= Keep;
        Assert.Equal(["with a cause"], written);
        Assert.Single(game.TakeErrors());
    }

    [Fact]
    public void A_loop_guard_allows_one_pass_less_than_its_count_and_says_so()
    {
        var guard = new DebugStopWhile(100);
        Assert.Equal(99, Enumerable.Range(0, 500).TakeWhile(_ => guard.Valid()).Count());
        Assert.Equal("Breaking while. 100 cycles.", Assert.Single(game.TakeErrors()).Message);
    }

    [Fact]
    public void A_page_escapes_what_it_prints_and_shows_inner_errors()
    {
        var error = new IOException("List<int>", new FormatException("a & b"));
        string rows = LogPage.Rows(new LogData(LogCriticalType.Error, LogCategoryType.UI, "<script>\nx", error));
        Assert.Contains("&lt;script&gt;<br>x<br>IOException: List&lt;int&gt;", rows);
        Assert.Contains("Inner exception:<br>FormatException: a &amp; b", rows);
    }

    [Fact]
    public void Full_parts_are_completed_and_the_oldest_make_room()
    {
        string folder = Path.Combine(game.Folder, "pages");
        var files = new LogFiles(() => folder, maxFileSize: 1000, allLogsLimitSize: 4000);
        for (int row = 0; row < 10; row++)
            files.Write($"row {row}".PadRight(1000));

        files.Close();
        files.Write("after the end");
        string[] pages = [.. Directory.GetFiles(folder).Select(File.ReadAllText)];
        Assert.Equal(3, pages.Length);
        Assert.Contains(pages, page => page.Contains("row 9"));
        Assert.All(pages, page => Assert.EndsWith(LogPage.Tail, page));
    }

    [Fact]
    public void A_folder_that_cannot_be_written_costs_only_the_rows_of_that_time()
    {
        string folder = Path.Combine(game.Folder, "blocked");
        File.WriteAllText(folder, "a file is in the way");
        var files = new LogFiles(() => folder);
        files.Write("lost");

        File.Delete(folder);
        files.Write("kept");
        files.Close();
        Assert.Contains("kept", File.ReadAllText(Assert.Single(Directory.GetFiles(folder))));
    }
}
