namespace Vexils.World.Scripts.Declarations;

/// <summary>A planet that a story asks for, and the one it was given.</summary>
public sealed class ScenarioPlanet : ISerializable
{
    /// <summary>The story's variable that receives the planet.</summary>
    public string name = "PlanetNew";
    public RaceType[] race = Enum.GetValues<RaceType>();
    public OwnerType[] owner = Enum.GetValues<OwnerType>();
    public EconomyType[] economy = Enum.GetValues<EconomyType>();
    public GovermentType[] goverment = Enum.GetValues<GovermentType>();

    /// <summary>The orbit, in percent of the star's radius.</summary>
    public int rangeMin;
    public int rangeMax = 100;

    /// <summary>The talk that the story offers at this planet.</summary>
    public string dialog = "";
    public Planet? planet;

    public ScenarioPlanet Copy() => (ScenarioPlanet)MemberwiseClone();

    public bool Suits(Planet candidate)
    {
        float radius = candidate.star.diametr * 0.5f / 100;
        float distance = candidate.CartesianPos().Length();
        return race.Contains(candidate.race)
            && owner.Contains(candidate.owner)
            && economy.Contains(candidate.economy)
            && goverment.Contains(candidate.goverment)
            && distance >= rangeMin * radius && distance <= rangeMax * radius;
    }

    public void Serialize(SaveArchive archive)
    {
        archive.Value(ref rangeMin);
        archive.Value(ref rangeMax);
        archive.Ref(ref planet);
        archive.Text(ref name);
        archive.Values(ref race);
        archive.Values(ref owner);
        archive.Values(ref economy);
        archive.Values(ref goverment);
        archive.Text(ref dialog);
    }
}
