namespace Vexils.World.Scripts;

/// <summary>
/// Runs the stories and carries the player's talks to them. A talk asks <see cref="CallDialogBegin"/> and
/// <see cref="ListAvailableDialogs(Planet)"/> what the stories have to say here. To let one speak it calls
/// <see cref="DChange"/> with <see cref="NoMessage"/>, then <see cref="CallDialog(string)"/>; if the story has chosen
/// a message by then, <see cref="DialogMessage"/> writes it into the open dialog.
/// </summary>
public interface IScenarioService : IService
{
    const int NoMessage = -1;

    /// <summary>What the stories remember in common.</summary>
    StoryGlobals Globals { get; }

    /// <summary>The story that speaks or acts right now.</summary>
    GameScenario? propActiveScenario { get; }

    /// <summary>The message with which the active story goes on, or <see cref="NoMessage"/>.</summary>
    int propDialogRun { get; }

    /// <summary>Lets the active story act on the answer that the player has chosen.</summary>
    void CallCurrentAnswerCode();

    /// <summary>Every story adds what it overrides or injects to the page that is being built.</summary>
    void CallDialogBegin();

    /// <summary>Chooses the message that comes next.</summary>
    void DChange(int message);

    void DialogMessage();

    void SetActiveScenario(GameScenario? script);

    /// <summary>Nobody speaks any more.</summary>
    void Reset();

    /// <summary>The talk that a story offers inside the station.</summary>
    List<(string Dialog, GameScenario Script)> ListAvailableDialogs(SpaceBase station);

    List<(string Dialog, GameScenario Script)> ListAvailableDialogs(Planet planet);

    /// <summary>Starts every story that is ready, on the main thread while no other star has its day.</summary>
    void CreateScenario(Star from);

    /// <returns>False when that story runs already, or the galaxy has no room for it.</returns>
    bool CreateScenarioByName(Star from, Planet? planet, string name);

    /// <summary>The running story of that name.</summary>
    GameScenario? GetScenario(string name);

    /// <summary>Ends a story on the spot, and lets its ships go.</summary>
    void Remove(GameScenario script);

    /// <summary>The stories' day.</summary>
    void Turn();

    bool IsInScenario(Character actor);

    /// <summary>Whether a story keeps klings from coming to the star.</summary>
    bool IsNoComeRurer(Star star);
}
