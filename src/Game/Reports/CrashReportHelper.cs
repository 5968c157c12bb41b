using System.IO.Compression;

namespace Vexils.Game.Reports;

/// <summary>Packs a report. It reads files that the game may be writing at the same time.</summary>
public static class CrashReportHelper
{
    private const int Step = 256 << 10;

    /// <summary>On a worker. A report that fails or is cancelled leaves nothing behind.</summary>
    /// <param name="progress">Hears the share that is done.</param>
    public static void Pack(CrashReportBundle bundle, Action<float> progress, CancellationToken cancelled)
    {
        string unfinished = Utils.TempFileName(CrashReportBundle.Path);
        try
        {
            FileInfo[] files = [.. bundle.Parts.SelectMany(part => part.Files)];
            long total = Math.Max(1, files.Sum(file => file.Length)), done = 0;
            using (var zip = new ZipArchive(File.Create(unfinished), ZipArchiveMode.Create))
            {
                byte[] step = new byte[Step];
                foreach (var file in files)
                {
                    using var hold = FileLock.AcquireReaderLock(file.FullName);
                    using var source = File.Open(
                        file.FullName, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
                    string name = Path.GetRelativePath(UserFolders.Root, file.FullName).Replace('\\', '/');
                    using var entry = zip.CreateEntry(name).Open();
                    for (int read; (read = source.Read(step)) > 0;)
                    {
                        cancelled.ThrowIfCancellationRequested();
                        entry.Write(step, 0, read);
                        progress(Math.Min(1, (float)(done += read) / total));
                    }
                }
            }

            File.Move(unfinished, CrashReportBundle.Path, overwrite: true);
        }
        finally
        {
            Utils.DeleteFileIfExists(unfinished);
        }
    }
}
