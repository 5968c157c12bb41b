/*
 * Leads the player through one report as a window whose page is swapped at each stage. Offer opens
 * it, ShowContent lists the parts, and Work starts the routine PackAndSend, which ends in ShowEnd
 * or in ShowFailure, from where Work can run again. The flags isPacked and isDone outlive a single
 * attempt and decide what is repeated and what is told. Cancelling, finishing and closing all lead
 * to Tell, which stops the workers and calls completed.
 */
using Vexils.Game.Online;

namespace Vexils.Game.Reports;

/// <summary>
/// Shows what goes into a report, packs it, and sends it where there is a server; else the file is left to the player.
/// </summary>
public sealed class CrashReportHelperUI : Window
{
    private readonly Action<bool, string?> completed;
    private readonly CancellationTokenSource cancelled = new();
    private readonly CrashReportBundle bundle;
    private readonly Column page = new() { Width = Length.Fill, Gap = Sizes.Gap };
    /// <summary>
    /// isPacked says that the file is written, isDone that nothing is left to do, isTold that
    /// completed has been called. After a failed sending the first is true and the second false.
    /// </summary>
    private bool isPacked, isDone, isTold;

    /// <summary>
    /// The bundle is fixed here, before ShowContent reads its parts, so a retry packs the same list
    /// of files under the same number.
    /// </summary>
    private CrashReportHelperUI(CrashReportContent content, Action<bool, string?> completed)
        : base(MyPrefabType.Popup_Report)
    {
        (this.completed, bundle) = (completed, CrashReportBundle.Of(content));
        Panel.Add(new TitleLabel("UI_Report_Title".Translate()), page);
        ShowContent();
    }

    /// <summary>
    /// Whether there is a server to send to, not whether anything has been sent.
    /// </summary>
    private static bool IsSent => NetworkManager.Instance.HasServer;

    /// <param name="completed">
    /// Hears exactly once whether there is a report, and its number, however the window is left.
    /// </param>
    public static void Offer(CrashReportContent content, Action<bool, string?> completed)
    {
        // A second window is not opened over the first; the caller hears at once that there is no
        // report.
        if (UIManager.Instance.IsWindowOpen(MyPrefabType.Popup_Report))
            completed(false, null);
        else
            UIManager.Instance.ShowWindow(new CrashReportHelperUI(content, completed));
    }

    /// <summary>A report, and then the letter that it goes with. The letter can also go alone.</summary>
    /// <param name="done">Hears whether there is a report.</param>
    public static void WriteToSupport(CrashReportContent content, Action<bool>? done = null)
    {
        Offer(content, (success, id) =>
        {
            // The letter follows only a finished report. The button for the letter alone ends with
            // success false, so it doesn't cause a second letter here.
            if (success)
                Contacts.CallSupport(id);
            done?.Invoke(success);
        });
    }

    protected override void OnDestroyed()
    {
        // Also reached when the window goes without an answer having been clicked; after an
        // answer, Tell returns at once.
        cancelled.Cancel();
        Tell();
    }

    private static string SizeOf(FileInfo[] files)
    {
        const float Megabyte = 1 << 20;
        // Small parts are shown as 0.1 and not as 0.0: 20 KB would be about 0.02.
        float size = Math.Max(.1f, files.Sum(file => file.Length) / Megabyte);
        return "UI_Report_Size".Localize("<Size>", LocalizationManager.Decimal(size, "0.0"));
    }

    private void ShowContent() => Show(
        [new Paragraph((IsSent ? "UI_Report_AskToSend" : "UI_Report_AskToPack").Translate()),
            .. bundle.Parts.Select(part => new Fact(part.Name.Translate(), SizeOf(part.Files))), .. LetterAlone()],
        Answer("UI_Window_Cancel".Translate(), PennantKind.Plain, Key.Escape, Tell),
        Step(IsSent ? "UI_Report_Send" : "UI_Report_Pack", Work));

    private void Work()
    {
        var meter = new Meter { Colour = Palette.Gold };
        var words = new Paragraph("UI_SendDebugData_StartGatherInfo".Translate());
        Show([words, meter], new Spacer(), Answer("UI_Window_Cancel".Translate(), PennantKind.Plain, Key.Escape, Tell));
        StartRoutine(PackAndSend(words, share => meter.Value = share));
    }

    private IEnumerator<Wait> PackAndSend(Label words, Action<float> progress)
    {
        // The workers only write the number; the frame shows it.
        float share = 0;
        // A retry after a failed sending finds the file already packed and goes straight on to
        // send it.
        if (!isPacked)
        {
            var packing = Task.Run(() => CrashReportHelper.Pack(bundle, done => share = done, cancelled.Token));
            // Asks once a frame instead of waiting for the task, which would freeze the game while
            // the worker packs.
            while (!packing.IsCompleted)
            {
                progress(share);
                yield return Wait.NextFrame;
            }

            // False after a failure and after a cancellation alike, so a later attempt packs from
            // the beginning.
            isPacked = packing.IsCompletedSuccessfully;
            if (packing.Exception is { } error)
                Log.ExceptionWarning(LogCategoryType.Utilities, error.GetBaseException());
        }

        if (!isPacked)
        {
            ShowFailure("UI_SendDebugData_GatherFailed");
            yield break;
        }

        // The meter starts again from 0 here, since packing has left the share near 1.
        if (IsSent)
        {
            (share, words.Text) = (0, "UI_SendDebugData_StartSendReport".Localize("<PacketUid>", $"{bundle.Id}"));
            var sending = NetworkManager.Instance.SendReport(
                bundle.Id, CrashReportBundle.Path, done => share = done, cancelled.Token);
            while (!sending.IsCompleted)
            {
                progress(share);
                yield return Wait.NextFrame;
            }

            // Reading Result doesn't block, because the loop above ends only when the task is
            // completed.
            if (!sending.Result.IsSuccess)
            {
                ShowFailure("UI_SendDebugData_SendFailed");
                yield break;
            }
        }

        // Has to come before the window can be left from the last page; until then Tell reports no
        // success, even if the file is packed.
        isDone = true;
        ShowEnd();
    }

    private void ShowFailure(string key) => Show(
        [new Paragraph(key.Translate()), .. LetterAlone()],
        Answer("UI_SendDebugData_GiveUp".Translate(), PennantKind.Plain, Key.Escape, Tell),
        Step("UI_SendDebugData_Retry", Work));

    private Widget[] LetterAlone() => !Contacts.CanCallSupport ? [] :
    [
        Answer("UI_Report_LetterAlone".Translate(), PennantKind.Plain, Key.None, () =>
        {
            // Tell comes first, so the caller hears the outcome and the workers are stopped before
            // the letter opens.
            Tell();
            Contacts.CallSupport(reportId: null);
        }),
    ];

    private void ShowEnd()
    {
        var understood = Answer("UI_Window_Understood".Translate(), PennantKind.Gold, Key.Enter, Tell);
        WayOn = understood;
        if (IsSent)
        {
            Show([new Paragraph("UI_Report_Sent".Localize("<Number>", $"{bundle.Id}"))], new Spacer(), understood);
            return;
        }

        // The letter to support carries only the report's number, so where there is support the
        // player is asked to attach the file by hand.
        string text = "UI_Report_Written".Localize("<Path>", CrashReportBundle.Path);
        Show([new Paragraph(Contacts.CanCallSupport ? $"{text}<br>{"UI_Report_Attach".Translate()}" : text)],
            Step("UI_Report_OpenFolder", OpenFolder, PennantKind.Plain), understood);
    }

    private static void OpenFolder()
    {
        if (!Contacts.OpenFolder(UserFolders.Root))
            UIManager.Instance.ShowPopupMessage(MessagePopup.NEGATIVE, "UI_Report_NoFolder".Translate());
    }

    private void Show(IEnumerable<Widget> words, params Widget[] answers) =>
        page.Replace([.. words, new Row { Width = Length.Fill, Gap = 12, Items = answers }]);

    /// <summary>
    /// Only a gold button takes Enter. On the last page OpenFolder is plain, which leaves Enter to
    /// the button that closes the report.
    /// </summary>
    private static PennantButton Step(string key, Action next, PennantKind kind = PennantKind.Gold) =>
        new(key.Translate(), null, kind)
        {
            Width = Length.Fill, Shortcut = kind == PennantKind.Gold ? Key.Enter : Key.None, Click = next,
        };

    private void Tell()
    {
        if (isTold)
            return;
        // Set before the callback runs, so that a callback which closes the window doesn't get
        // called again through OnDestroyed.
        isTold = true;
        cancelled.Cancel();
        completed(isDone, isPacked ? $"{bundle.Id}" : null);
    }
}
