namespace Vexils.World.Scripts.Declarations;

/// <summary>Somewhere in a star where a story sends its ships or waits for them.</summary>
public sealed class ScenarioPlace : ISerializable
{
    // The values of type.
    public const int InOrbit = 0;
    public const int AtPlanet = 1;
    public const int AtPort = 2;
    public const int AtItem = 4;
    public const int AtGroup = 5;

    /// <summary>How much of the radius lies between the centre and where a ship is sent.</summary>
    private const float WayOut = 0.9f;

    /// <summary>The story's variable that receives the place or its number.</summary>
    public string name = "";

    /// <summary>The story's variables that hold the star and the planet, port or item.</summary>
    public string starName = "";
    public string objName = "";
    public Star? star;
    public SuperClass? obj;
    public int type;

    /// <summary>In orbit: the heading from the sun in degrees, the distance as a share of the star's radius.</summary>
    public float angle, dist;

    /// <summary>In map units.</summary>
    public int radius;

    public ScenarioPlace Copy() => (ScenarioPlace)MemberwiseClone();

    /// <summary>An item can be dropped here.</summary>
    public bool IsOpenSpace => type is InOrbit or AtPlanet or 3 or AtGroup;

    private float Reach => radius * GameConst.elf2scene;

    public Vector2 GetCenter() => (type, obj) switch
    {
        (InOrbit, _) when star is not null => GameUtils.AlongHeading(
            GameUtils.Angle360ToRad(angle), dist * (star.diametr * 0.5f) * GameConst.elf2scene),
        (AtPlanet, Planet planet) => planet.Position,
        (AtItem, ScenarioItem { item: { } item }) => item.pos,
        (InOrbit or AtPlanet or AtPort or AtItem, _) => Vector2.Zero,
        (AtGroup, _) => Unplaced("Type is not implemented. Object has to be an integer (number of group)", 0),
        _ => Unplaced($"Unexpected type {type}", 100),
    };

    /// <summary>The same point for the same seed.</summary>
    public Vector2 GetPos(int seed) => radius == 0
        ? GetCenter()
        : GetCenter() + GameUtils.AlongHeading(GameUtils.Angle360ToRad(MyRnd.Rnd(0, 360, seed)), Reach * WayOut);

    public bool ActorInPlace(Character actor) => type == AtPort
        ? actor.port is { } port && port == obj
        : !actor.IsLanded() && GameUtils.Dist2(GetCenter(), actor.Position) <= Reach * Reach;

    private static Vector2 Unplaced(string reason, float coordinate)
    {
        Log.Debug(LogCategoryType.HostLog, $"<color=blue>{reason}</color>");
        return new Vector2(coordinate);
    }

    public void Serialize(SaveArchive archive)
    {
        archive.Ref(ref star);
        archive.Value(ref type);
        archive.Value(ref angle);
        archive.Value(ref dist);
        archive.Value(ref radius);
        archive.Ref(ref obj);
        archive.Text(ref name);
        archive.Text(ref starName);
        archive.Text(ref objName);
    }
}
