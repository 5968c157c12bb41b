namespace Vexils.World.Items.Exploring;

/// <summary>Knows which probe works on which planet and what was found there.</summary>
public interface IExplorerService : IService, ISerializable
{
    /// <summary>A copy, in the order in which the probes were set down.</summary>
    List<PlanetExploring> propExploringList { get; }

    bool AddExplorer(Planet planet, Explorer explorer);

    /// <summary>Drops what an old save keeps of probes that are no more.</summary>
    void ForgetLostProbes();

    int CountExplorersOverPlanets();

    bool CanAddExplorer(Planet planet);

    /// <summary>Until everything is explored; -1 where the probes break before or there are none.</summary>
    int DaysLeft(Planet planet);

    /// <summary>A number, or why there is none.</summary>
    string DaysLeftStr(Planet planet);

    bool ExplorerControlSkillEnough();

    List<Explorer> GetExplorers(Planet planet);

    int GetExplorersCount(Planet planet);

    List<Equipment>? GetLostItems(Planet planet);

    List<Planet> GetPlanetss();

    bool HasLostItems(Planet planet);

    string PercentLeftStr(Planet planet);

    void RemoveExplorer(Planet planet, Explorer explorer);

    void RemoveLostItem(Planet planet, Equipment item);

    void Turn(int day);
}
