namespace Vexils.World.Saves.Commands;

/// <summary>Leaves the running game for a saved one.</summary>
public sealed class ReloadGameCommand(SaveFileType saveType) : Command
{
    protected override async Task<bool> RunAsync()
    {
        await new ExitToMainMenuCommand().Run();
        return Saves.IsSavedGameExistsInFile(saveType) != SavedGameExistsResult.NotExists
            && (await new LoadGameCommand(saveType).Run()).Success;
    }
}
