namespace Vexils.World.Saves.Files;

/// <summary>
/// One program's hold on the player's folder, so that a second does not save its older game over the first one's. The
/// system lets go of it however the program ends.
/// </summary>
public sealed class FolderClaim : IDisposable
{
    private readonly FileStream? held;

    public FolderClaim(string folder)
    {
        string path = Path.Combine(folder, "running.lock");
        try
        {
            Directory.CreateDirectory(folder);
            held = new FileStream(path, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // A folder that cannot be written is another trouble, and the check of the save folder names it.
            IsTakenByAnother = error is IOException && File.Exists(path);
        }
    }

    public bool IsTakenByAnother { get; }

    public void Dispose() => held?.Dispose();
}
