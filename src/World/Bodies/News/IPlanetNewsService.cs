namespace Vexils.World.Bodies.News;

/// <summary>The galaxy's current news. Those who make news ask it first, so as not to repeat themselves.</summary>
public interface IPlanetNewsService : IService, ISerializable
{
    void Add(PlanetNews item);
    void Add(DifferentSituationInPlanet type, string text);

    /// <summary>Tells the player too, under a key that names what has happened.</summary>
    void Publish(DifferentSituationInPlanet type, string text, SuperClass source, string key);

    int Count();
    int Count(DifferentSituationInPlanet type);
    IReadOnlyList<PlanetNews> GetAllNews();

    /// <summary>Drops the items that are no longer news, which makes room for others.</summary>
    void ForgetOld(int today);
}
