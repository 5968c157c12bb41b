using Vexils.Game.Start;
using Vexils.Game.Tests.Ui.Guidance;

namespace Vexils.Bench.Guidance;

/// <summary>
/// From the first greeting home with the reward. Every few clicks the program is left and started again.
/// </summary>
internal sealed class FirstHours
{
    private const int ClicksInSitting = 3;

    private static readonly RaceType[] races =
        [RaceType.People, RaceType.Vize, RaceType.Zur, RaceType.Duvivu, RaceType.Dirud];

    private readonly LedCaptain captain;
    private int clicks;

    public FirstHours() => captain = new LedCaptain { Sees = _ => clicks++ };

    private static Player Player => GameController.Instance.player!;

    private static bool IsOver => !ServiceLocator.Get<ITutorialService>().IsTutorialActive();

    public void Run(int seed)
    {
        StartProgram();
        Session.NextSeed = () => seed;
        var choices = new PlayerChoices("Bench", races[seed % races.Length], default) { WantsTutorial = true };
        Session.StartNewGame(choices);
        captain.StepUntil(() => GameController.Instance.IsGameStarted());
        int firstDay = GameTimeController.Instance.PlayerDay, money = Player.propMoney;
        clicks = 0;
        for (int sittings = 1; !IsOver; sittings++)
        {
            captain.Follow(() => IsOver || clicks == sittings * ClicksInSitting);
            if (!IsOver)
                Restart();
        }

        captain.Settle();
        if (Player.port is not Planet || Player.propMoney <= money)
            throw new InvalidOperationException($"Seed {seed} ends in {Player.port?.Name} with {Player.propMoney} cr.");
        Console.WriteLine($"seed {seed}, {choices.Race}: {clicks} clicks, "
            + $"{GameTimeController.Instance.PlayerDay - firstDay} days, +{Player.propMoney - money} cr, "
            + $"hull {Player.HPPercent} %");
    }

    private void Restart()
    {
        if (!GameWindow.MayQuit!())
            throw new InvalidOperationException("The game could not be saved.");
        StartProgram();
        ((ScriptedHand)Hand.Current).Strike(Key.Enter);
        captain.StepUntil(() => GameController.Instance.IsGameStarted());
    }

    private void StartProgram()
    {
        Session.Instance.DeinitThread();
        Frame.Clear();
        WorldStart.SetupServices();
        MainGame.Create().ShowMainMenu();
        captain.StepSeconds(1);
    }
}
