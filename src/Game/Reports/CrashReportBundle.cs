using Vexils.Game.Start;

namespace Vexils.Game.Reports;

/// <summary>
/// The files that a report is made of. Unpacked into an empty folder it is a home from which the game starts as it did
/// for the player; what could log in as the player stays out of it.
/// </summary>
public sealed class CrashReportBundle
{
    private static readonly (CrashReportContent Part, string Name, Func<string> Folder)[] sources =
    [
        (CrashReportContent.Save, "UI_Report_Saves", () => UserFolders.Saves),
        (CrashReportContent.Log, "UI_Report_Log", () => UserFolders.Logs),
        (CrashReportContent.Crash, "UI_Report_Crashes", () => CrashDumps.Folder),
        (CrashReportContent.Events, "UI_Report_Events", () => System.IO.Path.GetDirectoryName(UserFolders.EventsFile)!),
    ];

    private CrashReportBundle(IReadOnlyList<(string Name, FileInfo[] Files)> parts) => Parts = parts;

    /// <summary>By which the player and support speak of it.</summary>
    public Guid Id { get; } = Guid.NewGuid();

    /// <summary>Those that have files, each with the key of its name.</summary>
    public IReadOnlyList<(string Name, FileInfo[] Files)> Parts { get; }

    public static string Path => System.IO.Path.Combine(UserFolders.Root, "report.zip");

    public static CrashReportBundle Of(CrashReportContent content) => new(
    [
        .. from source in sources
           where content.HasFlag(source.Part)
           let folder = new DirectoryInfo(source.Folder())
           let files = folder.Exists ? folder.GetFiles() : []
           where files.Length > 0
           select (source.Name, files),
    ]);
}
