namespace Vexils.Game.Start;

/// <summary>
/// F12 takes a picture. The window's library writes it into the current folder, under a name that it gives again at the
/// next start; here it gets a name of its own, and the player hears of it.
/// </summary>
public sealed class PictureKey : Component
{
    private static string Folder => Path.Combine(UserFolders.Root, "pictures");

    /// <summary>Before the window opens, for it looks only then.</summary>
    public static void ChooseFolder() => Utils.Try(
        () => Directory.SetCurrentDirectory(Directory.CreateDirectory(Folder).FullName),
        error => Log.ExceptionWarning(LogCategoryType.HostLog, error));

    protected override void Update()
    {
        if (Keyboard.WentDown(Key.F12))
            StartRoutine(Keep());
    }

    /// <summary>The picture is written at the end of the frame.</summary>
    private static IEnumerator<Wait> Keep()
    {
        yield return Wait.NextFrame;
        yield return Wait.NextFrame;
        Utils.Try(
            () =>
            {
                foreach (string picture in Directory.GetFiles(Folder, "screenshot*.png"))
                {
                    var now = DateTime.Now;
                    string kept = Path.Combine(
                        Folder, Utils.MakeFileNameFromDate("vexils", $"{now:fff}", "png", now));
                    File.Move(picture, kept);
                    UIManager.Instance.ShowPopupMessage(
                        MessagePopup.POSITIVE, "UI_PictureKept".Localize("<Name>", kept));
                }
            },
            error => Log.ExceptionWarning(LogCategoryType.HostLog, error));
    }
}
