namespace Vexils.Game.Start;

/// <summary>F12 keeps a picture of what the player sees, and says where.</summary>
public sealed class PictureKey : Component
{
    protected override void Update()
    {
        if (Keyboard.WentDown(Key.F12))
            StartRoutine(Keep());
    }

    private static IEnumerator<Wait> Keep()
    {
        yield return Wait.EndOfFrame;
        var picture = Picture.FromScreen();
        var now = DateTime.Now;
        string folder = Path.Combine(UserFolders.Root, "pictures");
        string kept = Path.Combine(folder, Utils.MakeFileNameFromDate("vexils", $"{now:fff}", "png", now));
        var writing = Task.Run(() =>
        {
            Directory.CreateDirectory(folder);
            File.WriteAllBytes(kept, picture.ToPng());
        });
        yield return Wait.For(writing);

        if (writing.Exception?.GetBaseException() is { } error)
            Log.ExceptionWarning(LogCategoryType.HostLog, error);
        else
            UIManager.Instance.ShowPopupMessage(MessagePopup.POSITIVE, "UI_PictureKept".Localize("<Name>", kept));
    }
}
