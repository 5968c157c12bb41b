namespace Vexils.World.Saves.Cloud;

/// <summary>The player's account with a games platform, and the saved games that it keeps.</summary>
public interface ISocialPlatformService : IService
{
    bool IsAvailable { get; }

    bool IsAuthenticated { get; }

    string? UserId { get; }

    /// <summary>Gives the user id. After a sign-out only a forced attempt succeeds.</summary>
    ITask<string> Authenticate(bool force);

    ITask SignOut();

    /// <summary>The resolver is asked when the cloud itself holds two versions.</summary>
    ITask<ICloudSave> OpenCloudSave(string name, ISavedGameConflictResolver conflictResolver, bool loadScreenshot);

    /// <summary>The names of all that is kept.</summary>
    ITask<string[]> FindCloudSaves();

    ITask<byte[]> ReadCloudSave(ICloudSave save);

    ITask WriteCloudSave(ICloudSave save, byte[] data, SavedGameMeta meta);

    ITask DeleteCloudSave(string name);

    bool WasAutentificatedBefore();

    void SetWasAutentificatedKey(bool value);
}
