namespace Vexils.World.Galaxies.Stars;

public sealed partial class Star
{
    private const int SolarSystemIndex = 2;
    private const int SolarStyle = 4;
    private const int MostInhabitedPlanets = 3;
    private const int ExtraPirateAsteroids = 30;

    /// <summary>A new star counts as left alone for this many days.</summary>
    private const int LongAgo = 100;

    /// <summary>Makes the sun, planets and asteroids of a star that has its place in the galaxy.</summary>
    public void Init(bool star_ruvaru = false)
    {
        Galaxy galaxy = Galaxy.Instance;
        int index = galaxy.GetStarIndex(this);
        rnd = rndOut = MyRnd.RndOut(100_000, int.MaxValue, ref galaxy.rndOut);
        name = LocalizationManager.GetStarName(index);
        CreateSun(galaxy, index);
        CreatePlanets(galaxy, index);

        status.owners = status.lastOwners = StarOwners.Normals;
        status.battle = false;
        status.series = (RurerSeries)MyRnd.RndOut(0, 2, ref rndOut);

        int asteroids = Maths.Round(MyRnd.RndOut(8, 10, ref rndOut) * galaxy.CustomRuleAsteroidMod());
        if (InPirateConstellation)
            asteroids += ExtraPirateAsteroids;
        CalcParam();
        CreateAsteroids(asteroids);
        dayWithoutPlayer = dayWithoutCreateShip = LongAgo;
    }

    public void CalcStarDist()
    {
        starDist =
        [
            .. Galaxy.Instance.starList.Select(other =>
                new StarDist { star = other, dist = Maths.Round(Galaxy.ParsecDistance(this, other)) }),
        ];
        starDist.SelfOrderBy(entry => entry.star == this ? -1 : entry.dist);
    }

    public int Diametr()
    {
        float reach = planetList is [.., var outermost] ? outermost.polarPos.Radius + outermost.radius : radius;
        return (int)(reach + GalaxyGenerator.Instance.FreeSpaceInStarSystem) * 2;
    }

    public void CalcParam()
    {
        diametr = Diametr();
        ReCalcStarStatus();
    }

    private void CreateSun(Galaxy galaxy, int index)
    {
        StarStyle[] styles = GalaxyGenerator.Instance.starStyles;
        StarStyle style = MyRnd.Rnd(styles, ref galaxy.rndOut);
        radius = (int)(MyRnd.FloatRnd(style.minRadius, style.maxRadius) * GameConst.scene2elf);
        safeRadius = Maths.Round(style.safeRadius * radius);
        damageRadius = Maths.Round(style.heatRadius * radius);
        starType = index == SolarSystemIndex ? styles[SolarStyle].type : style.type;
    }

    private void CreatePlanets(Galaxy galaxy, int index)
    {
        // The settlement is the number of inhabited planets, or the code of a fixed layout.
        int most = GalaxyGenerator.Instance.MaxPlanetInStarSystem;
        (int count, int settlement) = index switch
        {
            SolarSystemIndex => (7, Planet.HomeSystem),
            <= (int)RaceType.Vize => (most, MostInhabitedPlanets),
            70 => (3, Planet.ClanCapitalSystem),
            71 => (5, Planet.ClanColonySystem),
            _ => DrawPlanetCounts(most),
        };

        planetList = [];
        for (int i = 0; i < count; i++)
        {
            var planet = new Planet();
            planet.Init(this, count, settlement);
            planetList.Add(planet);
            galaxy.planetList.Add(planet);
        }
    }

    private (int Count, int Inhabited) DrawPlanetCounts(int most)
    {
        int count = MyRnd.RndOut(3, most, ref rndOut);
        int inhabited = Math.Min(count / 2 + MyRnd.RndOut(0, 1, ref rndOut), 2 * count / 3);
        return (count, Math.Min(MostInhabitedPlanets, inhabited));
    }

    private void CreateAsteroids(int count)
    {
        for (int number = 0; number < count; number++)
        {
            var asteroid = new Asteroid();
            asteroid.Init(this, $"{number:D2}");
            allAsteroids.Add(asteroid);
        }
    }
}
