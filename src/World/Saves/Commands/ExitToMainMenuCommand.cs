namespace Vexils.World.Saves.Commands;

/// <summary>Returns to the main menu and discards the running game.</summary>
public sealed class ExitToMainMenuCommand : Command
{
    protected override async Task<bool> RunAsync()
    {
        if (Front.Flow.CurrentContext == GameContext.MAIN_MENU)
            return true;

        GameController.Instance.Abandon();
        Front.Movie.Stop();
        Front.Flow.UnloadActiveContexts();
        await Steps.Answer<bool>(switched => Front.Flow.SwitchTo(GameContext.MAIN_MENU, switched));
        Session.ResetGame();
        return true;
    }
}
