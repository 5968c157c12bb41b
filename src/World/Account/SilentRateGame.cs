namespace Vexils.World.Account;

/// <summary>Never asks, and so has nothing to remember.</summary>
public sealed class SilentRateGame : IRateGameManager
{
    public bool Modified => false;

    public void Serialize(SaveArchive archive) => archive.Value(1);

    public void Saved()
    {
    }
}
