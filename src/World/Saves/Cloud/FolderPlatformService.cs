namespace Vexils.World.Saves.Cloud;

/// <summary>
/// A platform whose cloud is a folder. A saved game lies there as its file, which also holds its description.
/// </summary>
public sealed class FolderPlatformService(string folder) : ISocialPlatformService
{
    private const string WasAuthenticatedKey = "WasAutentificatedSocialPlatform";
    private const string SignedOutKey = "d74a31de-51d6-48e3-ab03-a084d0967a00";

    public FolderPlatformService() : this(Path.Combine(UserFolders.Root, "cloud")) { }

    public bool IsAvailable => true;

    public bool IsAuthenticated => UserId is not null;

    public string? UserId { get; private set; }

    public ITask<string> Authenticate(bool force)
    {
        if (force)
            PreferenceStore.SetInt(SignedOutKey, 0);

        if (PreferenceStore.GetInt(SignedOutKey, 0) == 1)
            return new FailedTask<string>();

        UserId = ThisDevice.Uid;
        return new SuccessfulTask<string>(UserId);
    }

    public ITask SignOut()
    {
        PreferenceStore.SetInt(SignedOutKey, 1);
        UserId = null;
        return new SuccessfulTask();
    }

    public ITask<ICloudSave> OpenCloudSave(
        string name, ISavedGameConflictResolver conflictResolver, bool loadScreenshot) =>
        IsSignedIn(nameof(OpenCloudSave))
            ? BasicAsyncTask<ICloudSave>.SimpleRun(() => Open(Path.Combine(folder, name)))
            : new FailedTask<ICloudSave>();

    public ITask<string[]> FindCloudSaves() => IsSignedIn(nameof(FindCloudSaves))
        ? BasicAsyncTask<string[]>.SimpleRun(() => Directory.Exists(folder)
            ? [.. Directory.GetFiles(folder).Select(path => Path.GetFileName(path)).Where(name => !name.Contains('.'))]
            : [])
        : new FailedTask<string[]>();

    public ITask<byte[]> ReadCloudSave(ICloudSave save) => new SuccessfulTask<byte[]>(((OpenedSave)save).Data);

    public ITask WriteCloudSave(ICloudSave save, byte[] data, SavedGameMeta meta) =>
        BasicAsyncTask.SimpleRun(() => SafeFile.Write(((OpenedSave)save).Path, data));

    public ITask DeleteCloudSave(string name) => IsSignedIn(nameof(DeleteCloudSave))
        ? BasicAsyncTask.SimpleRun(() => SafeFile.Delete(Path.Combine(folder, name)))
        : new FailedTask();

    public bool WasAutentificatedBefore() => PreferenceStore.GetInt(WasAuthenticatedKey, 0) != 0;

    public void SetWasAutentificatedKey(bool value) => PreferenceStore.SetInt(WasAuthenticatedKey, value ? 1 : 0);

    private static OpenedSave Open(string path)
    {
        if (!File.Exists(path))
            return new OpenedSave(path, [], new SavedGameMeta());

        try
        {
            var file = SolidSavedGameFile.OpenForRead(path);
            return new OpenedSave(path, file.Bytes, file.ReadMeta());
        }
        catch (InvalidDataException error)
        {
            Log.ExceptionWarning(LogCategoryType.CloudSave, error, "Cloud save '{0}' is damaged and set aside", path);
            SafeFile.Move(path, path + ".broken");
            return new OpenedSave(path, [], new SavedGameMeta());
        }
    }

    private bool IsSignedIn(string operation)
    {
        if (!IsAuthenticated)
            Log.Error(LogCategoryType.CloudSave, "{0}: Not authenticated", operation);

        return IsAuthenticated;
    }

    private sealed record OpenedSave(string Path, byte[] Data, SavedGameMeta Metadata) : ICloudSave;
}
