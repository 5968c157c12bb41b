namespace Vexils.World.Saves.Commands;

/// <summary>
/// Leads from the main menu to a new game: through the intro and the tutorial, or straight to the pilot.
/// </summary>
public sealed class NewGameCommand : Command
{
    protected override async Task<bool> RunAsync()
    {
        Saves.MoveToMain(SaveFileType.Cloud);
        var tutorial = ServiceLocator.Get<ITutorialService>();
        bool withTutorial = tutorial.IsOffered
            && (!GameSettings.IsTutorialComplete() || (await AskForTutorial()).Result);
        tutorial.SetPlayerAgreed(withTutorial);
        _ = SaveAccountInfoCommand.Run();
        if (withTutorial)
            GameSettings.ChangeAttackTypeOnIntroStart();

        Front.Flow.SwitchTo(withTutorial ? GameContext.INTRO : GameContext.CREATE_PLAYER);
        return true;
    }

    private static ITask<bool> AskForTutorial() => Steps.Answer<bool>(answered => Front.Notices.ShowYesNoWindow(
        "UI_NewPlayer_AskTutorial".Translate(), "UI_NewPlayer_AskTutorialText".Translate(), answered));
}
