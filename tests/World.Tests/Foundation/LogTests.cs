namespace Vexils.World.Tests.Foundation;

public sealed class LogTests : IDisposable
{
    private readonly TestGame game = TestGame.Empty();

    public void Dispose() => game.Dispose();

    [Fact]
    public void AFormatThatDoesNotFitIsLoggedAsItIsWithItsCallerOnTop()
    {
        Log.Error(LogCategoryType.ItemManager, "{0} of {1}", 1);
        LogData entry = Assert.Single(game.TakeErrors());
        Assert.Equal("{0} of {1}", entry.Message);
        Assert.StartsWith($"at {typeof(LogTests).FullName}.", entry.Stack);
    }

    [Fact]
    public void AWarningIsWrittenOnceItHasACause()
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
    public void ALoopGuardAllowsOnePassLessThanItsCountAndSaysSo()
    {
        var guard = new DebugStopWhile(100);
        Assert.Equal(99, Enumerable.Range(0, 500).TakeWhile(_ => guard.Valid()).Count());
        Assert.Equal("Breaking while. 100 cycles.", Assert.Single(game.TakeErrors()).Message);
    }

    [Fact]
    public void APageEscapesWhatItPrintsAndShowsInnerErrors()
    {
        var error = new IOException("List<int>", new FormatException("a & b"));
        string rows = LogPage.Rows(new LogData(LogCriticalType.Error, LogCategoryType.UI, "<script>\nx", error));
        Assert.Contains("&lt;script&gt;<br>x<br>IOException: List&lt;int&gt;", rows);
        Assert.Contains("Inner exception:<br>FormatException: a &amp; b", rows);
    }

    [Fact]
    public void FullPartsAreCompletedAndTheOldestMakeRoom()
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
    public void AFolderThatCannotBeWrittenCostsOnlyTheRowsOfThatTime()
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
