using System.Text;
using System.Threading.Channels;

namespace Vexils.World.Counting;

/// <summary>
/// Lines that a worker writes to the end of a file. When it has grown too long, the older half of it goes.
/// </summary>
public sealed class EventFile : IDisposable
{
    private static readonly TimeSpan patienceAtEnd = TimeSpan.FromSeconds(1);

    private readonly Channel<string> waiting = Channel.CreateUnbounded<string>();
    private readonly string path;
    private readonly long mostBytes;
    private readonly Task worker;

    public EventFile(string path, long mostBytes = 4 << 20)
    {
        (this.path, this.mostBytes) = (path, mostBytes);
        worker = Task.Run(Write);
    }

    /// <summary>From any thread, and without waiting for the disk.</summary>
    public void Add(string line) => waiting.Writer.TryWrite(line);

    public void Dispose()
    {
        waiting.Writer.TryComplete();
        worker.Wait(patienceAtEnd);
    }

    private async Task Write()
    {
        bool isFailureTold = false;
        var lines = new StringBuilder();
        while (await waiting.Reader.WaitToReadAsync())
        {
            lines.Clear();
            while (waiting.Reader.TryRead(out string? line))
                lines.Append(line).Append('\n');
            try
            {
                Directory.CreateDirectory(Path.GetDirectoryName(path)!);
                File.AppendAllText(path, $"{lines}");
                if (new FileInfo(path).Length > mostBytes)
                    Shorten();
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                if (!isFailureTold)
                    Log.ExceptionWarning(LogCategoryType.Utilities, error);
                isFailureTold = true;
            }
        }
    }

    private void Shorten()
    {
        byte[] all = File.ReadAllBytes(path);
        int start = Array.IndexOf(all, (byte)'\n', (int)(all.Length - mostBytes / 2)) + 1;
        SafeFile.Write(path, all[start..]);
    }
}
