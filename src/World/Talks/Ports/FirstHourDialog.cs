namespace Vexils.World.Talks.Ports;

/// <summary>
/// What a beginner hears in port: before the pirate, and after him. There is nothing else to talk about.
/// </summary>
public sealed class FirstHourDialog(IHasSpaceport port) : PortDialog(port)
{
    public static bool IsDue => State is >= TutorialScenarioStates.StateStartDialog
        and <= TutorialScenarioStates.StateResurrection;

    private static ITutorialService Tutorial => ServiceLocator.Get<ITutorialService>();

    private static TutorialScenarioStates State => Tutorial.GetTutorialState();

    public override void M_Main(bool skiptext) => I_Start();

    public override void M_ScriptMain() { }

    protected override void I_Start()
    {
        IsFarewell = State != TutorialScenarioStates.StateStartDialog;
        Say(State switch
        {
            TutorialScenarioStates.StateStartDialog => "StartGreeting",
            TutorialScenarioStates.StateLayRouteFirst => "TakeOffText",
            _ => "ResurrectionGreeting",
        });
        if (!IsFarewell)
            Ask("StartAnswer", OfferQuest);
    }

    private void OfferQuest()
    {
        Say("GiveQuest");
        Ask("QuestAnswer", () =>
        {
            Tutorial.TakeQuest();
            I_Start();
        });
    }

    private void Say(string text)
    {
        Answers.Clear();
        canGoBack = false;
        description = $"Scenario_NewTutor_{text}".Translate();
    }

    private void Ask(string answer, Action then) => Answers.Add($"Scenario_NewTutor_{answer}", then).IsMain = true;
}
