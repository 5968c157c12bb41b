namespace Vexils.World.Scripts;

// Carrying the player's talks to the stories.
public sealed partial class ScenarioManager
{
    public GameScenario? propActiveScenario { get; private set; }

    public int propDialogRun { get; private set; } = IScenarioService.NoMessage;

    public void CallCurrentAnswerCode() => propActiveScenario?.AnswerCode(propActiveScenario.propCurrentAnswer);

    public void CallDialogBegin() => scenarioList.ForEach(script => script.CallDialogBegin());

    public void DChange(int message) => propDialogRun = message;

    public void DialogMessage() => propActiveScenario?.Message(propDialogRun);

    public void SetActiveScenario(GameScenario? script) => propActiveScenario = script;

    public void Reset() => (propActiveScenario, propDialogRun) = (null, IScenarioService.NoMessage);

    public List<(string Dialog, GameScenario Script)> ListAvailableDialogs(SpaceBase station) =>
        station.scriptShip is { script: { } script } role && role.GetOGroup().dialog is not "" and var dialog
            ? [(dialog, script)]
            : [];

    public List<(string Dialog, GameScenario Script)> ListAvailableDialogs(Planet planet) =>
    [
        .. from script in scenarioList
           from star in script.starList
           from declared in star.planet
           where declared.planet == planet && declared.dialog != ""
           select (declared.dialog, script),
    ];
}
