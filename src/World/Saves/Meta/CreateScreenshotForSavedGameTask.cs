namespace Vexils.World.Saves.Meta;

/// <summary>Asks whoever shows the game for a picture of it; fails when there is none.</summary>
public sealed class CreateScreenshotForSavedGameTask : TaskBase<TextureHolder>
{
    private const int MaxWidth = 640;

    /// <summary>The size to which the screen is scaled, so that its picture fits the save file.</summary>
    public static (int Width, int Height) PictureSize(int screenWidth, int screenHeight)
    {
        int width = Math.Min(screenWidth / 2, MaxWidth);
        return (width, screenHeight * width / screenWidth);
    }

    protected override void StartTask() => Utils.Try(() => Front.Flow.TakeScreenshot(OnTaken), error =>
    {
        Log.ExceptionWarning(LogCategoryType.CloudSave, error, "Creation of screenshot failed");
        Finish(false, null);
    });

    private void OnTaken(byte[]? picture)
    {
        bool isJpeg = TextureHolder.CheckJpgSignature(picture);
        if (picture is not null && !isJpeg)
            Log.Warning(LogCategoryType.CloudSave, "Creation of screenshot failed");

        Finish(isJpeg, isJpeg ? TextureHolder.FromJPG(picture) : null);
    }
}
