using System.Text;

namespace Vexils.World.Foundation.Logging;

/// <summary>The log's pages on disk: begins a new part when one is full and keeps the folder from growing.</summary>
internal sealed class LogFiles(Func<string> folder, long maxFileSize = 4 << 20, long allLogsLimitSize = 80 << 20)
{
    private const int BufferSize = 16384;

    private readonly Lock gate = new();
    private FileStream? stream;
    private int part;
    private bool closed;
    private bool failureTold;

    /// <summary>Whether rows may wait in memory instead of reaching the file at once.</summary>
    public bool Buffered { get; set; }

    public void Write(string rows) => Guarded(() =>
    {
        if (closed)
            return;

        if (stream?.Position >= maxFileSize)
            ClosePart();

        stream ??= OpenPart();
        stream.Write(Encoding.UTF8.GetBytes(rows));
        if (!Buffered)
            stream.Flush();
    });

    public void Close() => Guarded(() =>
    {
        closed = true;
        ClosePart();
    });

    private FileStream OpenPart()
    {
        string name = Utils.MakeFileNameFromDate("log", $"v{part}", "html", DateTime.UtcNow);
        string path = Path.Combine(Directory.CreateDirectory(folder()).FullName, name);
        var opened = new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.Read, BufferSize);
        opened.Write(Encoding.UTF8.GetBytes(LogPage.Head(part++)));
        return opened;
    }

    private void ClosePart()
    {
        if (stream is not { } finished)
            return;

        stream = null;
        using (finished)
        {
            finished.Write(Encoding.UTF8.GetBytes(LogPage.Tail));
        }

        DeleteOldFilesBreakingLimit(finished.Name);
    }

    // On a full disk every row would leave another stump of a file, and take what a save needs.
    private void GiveUpPart()
    {
        if (stream is not { Name: var path } failed)
            return;

        stream = null;
        Utils.Try(failed.Dispose);
        Utils.Try(() =>
        {
            if (new FileInfo(path).Length < BufferSize)
                File.Delete(path);
        });
    }

    private void DeleteOldFilesBreakingLimit(string keptPath)
    {
        FileInfo[] files = Files();
        long total = files.Sum(file => file.Length);
        foreach (var file in files.Where(file => file.FullName != keptPath).OrderBy(file => file.CreationTimeUtc))
        {
            if (total < allLogsLimitSize)
                return;

            total -= file.Length;
            file.Delete();
        }
    }

    private FileInfo[] Files() => new DirectoryInfo(folder()) is { Exists: true } found ? found.GetFiles() : [];

    /// <summary>A failing disk costs the row, never the caller; the next row tries again with a new part.</summary>
    private void Guarded(Action work)
    {
        lock (gate)
        {
            try
            {
                work();
            }
            catch (Exception error)
            {
                GiveUpPart();
                if (!failureTold)
                {
                    failureTold = true;
                    Console.Error.WriteLine($"The log can't be written: {error.Message}");
                }
            }
        }
    }
}
