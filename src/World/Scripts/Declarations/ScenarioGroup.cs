namespace Vexils.World.Scripts.Declarations;

/// <summary>
/// Ships that play the same part in a story: what kind they are, where they come from and how they begin.
/// </summary>
public sealed class ScenarioGroup : ShipDemands, ISerializable
{
    private const int Anywhere = 10000;

    /// <summary>The story's variable that receives the group's number.</summary>
    public string name = "GroupNew";

    /// <summary>The story's variable that holds the planet where the ships are found or built.</summary>
    public string planetName = "PlanetNew";
    public Planet? planet;

    /// <summary>The number of the state in which a ship begins.</summary>
    public int state;

    /// <summary>How many ships there are at the start, the player included.</summary>
    public int shipMin = 1;
    public int shipMax = 1;
    public int friend;
    public bool addPlayer = true;

    /// <summary>How far from the planet a ship may be, in world units; from 10000 on anywhere in the star.</summary>
    public int distSearch = Anywhere;

    /// <summary>The talk that the story offers inside a station of this group.</summary>
    public string dialog = "";
    public List<Character> ships = [];

    public ScenarioGroup() => speedMin = 100;

    public ScenarioGroup Copy()
    {
        var copy = (ScenarioGroup)MemberwiseClone();
        copy.ships = [];
        return copy;
    }

    public bool IsInReach(Character actor) =>
        distSearch >= Anywhere || planet is null || actor.port == planet || actor.port is SpaceBase
        || GameUtils.Dist(planet.Position, actor.port?.Position ?? actor.Position) <= distSearch;

    public void Serialize(SaveArchive archive)
    {
        archive.Ref(ref planet);
        archive.Value(ref state);
        archive.Value(ref shipMin);
        archive.Value(ref shipMax);
        archive.Value(ref speedMin);
        archive.Value(ref speedMax);
        archive.Value(ref weapon);
        archive.Value(ref cargohook);
        archive.Value(ref emptySpace);
        archive.Value(ref friend);
        archive.Value(ref addPlayer);
        archive.Value(ref ratingMin);
        archive.Value(ref ratingMax);
        archive.Value(ref scoreMin);
        archive.Value(ref scoreMax);
        archive.Value(ref strengthMin);
        archive.Value(ref strengthMax);
        archive.Value(ref traderMin);
        archive.Value(ref traderMax);
        archive.Value(ref warriorMin);
        archive.Value(ref warriorMax);
        archive.Value(ref pirateMin);
        archive.Value(ref pirateMax);
        archive.Value(ref distSearch);
        archive.Dropped<int>(lastVersion: 2);
        archive.Text(ref name);
        archive.Text(ref planetName);
        archive.Values(ref owner);
        archive.Values(ref type);
        archive.Text(ref ruins);
        archive.Values(ref klings);
        archive.Text(ref dialog);
        archive.Refs(ref ships);
    }
}
