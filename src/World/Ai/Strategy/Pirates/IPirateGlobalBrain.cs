namespace Vexils.World.Ai.Strategy.Pirates;

/// <summary>The strategy of the pirate clan.</summary>
public interface IPirateGlobalBrain : IService, ISerializable
{
    /// <summary>The clan's capital.</summary>
    Planet? mainPlanet { get; }

    void Clear();
    void SetPiratePlanet(Planet planet);
    void Turn(int day);
}
