using Vexils.Game.Reports;

namespace Vexils.Game.Start;

/// <summary>Keeps what ended the program, and asks about it at the next start.</summary>
public static class CrashDumps
{
    private const string NewKey = "HasNewCrashDumps";

    public static string Folder => Path.Combine(UserFolders.Root, "crashdumps");

    public static bool HasNewCrashDumps
    {
        get => PreferenceStore.GetInt(NewKey) == 1;
        private set => PreferenceStore.SetInt(NewKey, value ? 1 : 0);
    }

    public static void Write(object error)
    {
        Log.Fatal(LogCategoryType.HostLog, "{0}", error);
        Log.Instance.Deinit();
        Directory.CreateDirectory(Folder);
        File.WriteAllText(
            Path.Combine(Folder, Utils.MakeFileNameFromDate("crash", "", "crash", DateTime.Now)), $"{error}");
        HasNewCrashDumps = true;
    }

    public static void AskAboutCrashDumps()
    {
        if (!HasNewCrashDumps)
            return;

        Front.Notices.ShowYesNoWindow(
            "UI_SendDebugData_Title".Translate(),
            "UI_Report_AskAfterCrash".Translate(),
            yes =>
            {
                HasNewCrashDumps = false;
                if (yes)
                    CrashReportHelperUI.WriteToSupport(CrashReportContent.All, isReported =>
                    {
                        // The next report may still need them.
                        if (isReported)
                            Forget();
                    });
                else
                    Forget();
            });
    }

    private static void Forget() => Utils.Try(
        () => Utils.DeleteRecursively(Folder), error => Log.ExceptionWarning(LogCategoryType.Auxilary, error));
}
