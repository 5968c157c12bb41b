namespace Vexils.World.Scripts.Declarations;

/// <summary>A star that a story asks for, and the one it was given. Star 0 is where the story starts.</summary>
public sealed class ScenarioStar : ISerializable
{
    /// <summary>The story's variable that receives the star.</summary>
    public string name = "StarNew";

    /// <summary>Stars that share a number of 0 or more lie in one sector; -1 is anywhere.</summary>
    public int constellation = -1;
    public bool subspace;

    /// <summary>No kling may be there when the story starts.</summary>
    public bool noRurer;

    /// <summary>Klings keep away while the story runs.</summary>
    public bool noComeRurer;

    /// <summary>Whether the star must be on the player's map.</summary>
    public TalkYesNoAny visible;
    public ScenarioStarLink[] link = [];
    public ScenarioPlanet[] planet = [new()];
    public ScenarioActorFilter[] shipOtb = [new()];
    public Star? star;

    public ScenarioStar Copy()
    {
        var copy = (ScenarioStar)MemberwiseClone();
        copy.planet = Array.ConvertAll(planet, each => each.Copy());
        return copy;
    }

    public void Serialize(SaveArchive archive)
    {
        archive.Value(ref constellation);
        archive.Value(ref subspace);
        archive.Value(ref noRurer);
        archive.Value(ref noComeRurer);
        archive.Ref(ref star);
        archive.Text(ref name);
        link = archive.Each(link, static (archive, ref each) => each.Serialize(archive));
        planet = archive.Each(planet, static (archive, ref each) => archive.Optional(ref each));
        shipOtb = archive.Each(shipOtb, static (archive, ref each) => archive.Optional(ref each));
        if (archive.Version >= 11)
            archive.Value(ref visible);
    }
}
