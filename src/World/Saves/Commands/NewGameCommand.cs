namespace Vexils.World.Saves.Commands;

/// <summary>
/// Leads from the main menu to a new game: through the battle of the beginning, or straight to name and face for
/// whoever has seen it and doesn't want to see it again.
/// </summary>
public sealed class NewGameCommand : Command
{
    protected override async Task<bool> RunAsync()
    {
        await Steps.OnWorker(() =>
        {
            Saves.AwaitReading();
            return Saves.MoveToMain(SaveFileType.Cloud);
        });
        bool? wanted = !GameSettings.IsTutorialComplete() ? true : (await AskForBattle()).Result;
        if (wanted is not { } withBattle)
            return false;
        _ = SaveAccountInfoCommand.Run();

        // Whoever sees the battle is shown the first steps as well, and so is whoever has never flown after it.
        // A yes may still stand from a game not begun.
        bool isNewHere = ServiceLocator.Get<IAccountService>().GetAccountInfo().AttemptNumber == 0;
        ServiceLocator.Get<ITutorialService>().SetPlayerAgreed(withBattle || isNewHere);
        Front.Flow.SwitchTo(withBattle ? GameContext.INTRO : GameContext.CREATE_PLAYER);
        return true;
    }

    private static ITask<bool?> AskForBattle() => Steps.Answer<bool?>(answered => Front.Notices.ShowOpenQuestion(
        "Intro_AskTitle".Translate(), "Intro_Ask".Translate(), answered,
        "Intro_AskYes".Translate(), "Intro_AskNo".Translate()));
}
