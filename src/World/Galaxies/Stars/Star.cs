namespace Vexils.World.Galaxies.Stars;

/// <summary>
/// One star system with everything in it. Whole-number sizes are in map units, positions inside the system in world
/// units (<see cref="GameConst.elf2scene"/> converts).
/// </summary>
public sealed partial class Star : SuperClass, ILogicObject
{
    public string name = "";

    /// <summary>On the galaxy map.</summary>
    public Vector2 position;
    public Constellation constellation = null!;
    public StarStatus status = new();

    /// <summary>Every star of the galaxy, the nearest first, beginning with this one.</summary>
    public StarDist[] starDist = [];

    /// <summary>Of the sun; <see cref="diametr"/> is that of the whole system.</summary>
    public int radius;
    public int diametr;

    /// <summary>How far from the sun a ship can fly, in world units.</summary>
    public float Rim => diametr * GameConst.elf2scene / 2;

    public int safeRadius;
    public int damageRadius;

    public MyPrefabType starType;
    public int fonImage;
    public int indexBG;
    public bool showPointer = true;
    public bool subspace;

    public List<Planet> planetList = [];
    public List<Asteroid> allAsteroids = [];
    public List<SpaceBase> spaceBases = [];
    public List<SpaceContainer> itemsDrop = [];
    public List<Missile> missileList = [];

    public int dayWithoutPlayer;
    public int dayWithoutCreateShip;
    public int dayInvadeInertia;
    public int CntOwners;

    /// <summary>The day's seed, drawn from <see cref="rndOut"/> by every turn.</summary>
    public int rnd;
    public int rndOut;

    /// <summary>Dominators keep away from this star.</summary>
    public bool noComeRurer;

    public Star(string name)
        : base(Ids.idMaskStar)
    {
        this.name = name;
        indexBG = MyRnd.Rnd(0, GalaxyGenerator.Instance.MaxBackgroundCnt);
    }

    private Star()
    {
    }

    public TechLevelStation? techLevelStation { get; set; }

    public MovieObjectType movieType => MovieObjectType.Star;

    public float propSafeRadius => safeRadius * GameConst.elf2scene;

    public float propDamageRadius => damageRadius * GameConst.elf2scene;

    public StarOwners propStarOwners => status.owners;

    public bool VisibleOnMap => constellation.FVisible;

    /// <summary>The distance that a jump has to cover: rounded up, unlike the distance table.</summary>
    public static int Distance(Star from, Star to) => Maths.Ceil(Galaxy.ParsecDistance(from, to));

    public StarOwners GetOwner() => status.owners;

    public RaceType GetRace() => FirstResidentialPlanet()?.race ?? RaceType.Vize;

    public void SetNoComeRurer(bool value) => noComeRurer = value;

    public bool IsNoComeRurer() => noComeRurer;

    public void SetSafeRadius(int value) => safeRadius = value;

    public void AddTechLevelStation(TechLevelStation station) => techLevelStation = station;

    public override string ToString() => $"{nameof(Star)} '{name}'";
}
