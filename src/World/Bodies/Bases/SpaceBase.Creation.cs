using System.Numerics;

namespace Vexils.World.Bodies.Bases;

public sealed partial class SpaceBase
{
    private const float MinDistanceBetweenStations = 12.000001f;
    private const int RoomBeyondLastPlanet = 350;

    /// <summary>Sets a new station up in a star; <paramref name="farthest"/> puts it beyond the last planet.</summary>
    public SpaceBase Init(TShipType shipType, Star star, bool farthest = false)
    {
        this.shipType = shipType;
        star.spaceBases.Add(this);
        pilotRace = StationConfig.Instance.spaceBaseRace[KindRow][0];
        InitBaseActor(null, pilotRace, HullType.SpaceBase, shipType, star);
        homeStar = star;
        ship.SetPosition(GeneratePositionForStation(star, ref rndOut, this, farthest), ship.angle);
        InitStationSkills();
        CalcCredo();
        AddEquipment();
        ChangeEquipmentsInEquipmentShop(0);
        InitGoods();
        ChangeSatellite();
        brain = new StationAI(this);
        return this;
    }

    /// <summary>A place halfway between two orbits and, if one can be found, well clear of other stations.</summary>
    public static Vector2 GeneratePositionForStation(Star star, ref int seed, ITargetObject obj, bool farthest)
    {
        List<Planet> planets = star.planetList;
        int outermost = planets.Count - 1;
        int last = Galaxy.Instance.CustomRuleRuinsCloseToStar() ? outermost / 2 : outermost;
        for (int tries = 1; ; tries++)
        {
            int drawn = MyRnd.RndOut(0, last, ref seed);
            int index = farthest ? outermost : drawn;
            float inner = planets[index].polarPos.Radius + planets[index].radius;
            float outer = index < outermost
                ? planets[index + 1].polarPos.Radius - planets[index + 1].radius
                : inner + RoomBeyondLastPlanet;

            float distance = (inner + (outer - inner) * 0.5f) * GameConst.elf2scene;
            Vector2 place = GameUtils.PolarToCartesian(new TPolar(MyRnd.RndOut(0, 359, ref seed), distance));
            if (Ship.DistToNearestSpaceBase(place, obj) >= MinDistanceBetweenStations || tries == 100)
                return place;
        }
    }

    public int RndSize(int avg)
    {
        var steps = ItemConfig.Instance.Size;
        return RO(Maths.Round(avg * steps[2] * 2), Maths.Round(avg * steps[1] * 2));
    }

    /// <summary>Crews are the better the higher the technology and the worse the war goes.</summary>
    private void InitStationSkills()
    {
        var galaxy = Galaxy.Instance;
        int klingShare = galaxy.PercentOwnersSystem(StarOwners.Klings);
        int klingFortune = galaxy.warDeltaWin[(int)StarOwners.Klings];
        int usual = GameUtils.RoundPortionInDiapason(galaxy.techLevel, 3, 8, 1, 4)
            - (klingShare < 40 ? 2 : 0)
            + (klingShare < 80 ? 1 : 0)
            + (klingFortune > -3 ? 1 : 0)
            - (klingFortune <= 2 ? 2 : 0);
        skills[(int)SkillType.Accuracy].value = Math.Clamp(RO(usual - 1, usual + 1), 0, 5);
        skills[(int)SkillType.Mobility].value = Math.Clamp(RO(usual - 1, usual + 1), 0, 5);
    }

    private void AddEquipment()
    {
        var sizes = EquipmentConfig.Instance;
        var config = StationConfig.Instance;
        AddStationHull();
        ship.AddEngine(RndSize(sizes.AverageEngine), 1, owner);
        ship.AddFuelTanks(RndSize(sizes.AverageFuelTanks), 1, owner);
        ship.AddDefGenerator(
            RndSize(sizes.AverageDefGenerator), DrawLevel(config.spaceBaseDefGenParams[KindRow]), owner);
        ship.AddRepairRobot(RndSize(sizes.AverageRepairRobot), DrawLevel(config.spaceBaseDroidParams[KindRow]), owner);
        AddWeapons();
        if (shipType == TShipType.Dominion)
            ship.AddCargoHook(RndSize(sizes.AverageCargoHook), MyRnd.Rnd(1, 8), owner).AddRadius(100);

        GrowHullToFit();
    }

    private int DrawLevel(int[] ceilings) => MyRnd.Rnd(1, RO(ceilings[0], ceilings[1]));

    private void AddStationHull()
    {
        int[] row = StationConfig.Instance.spaceBaseHullParams[KindRow];
        (int minSize, int maxSize, int growth, int minCeiling, int maxCeiling) =
            (row[0], row[1], row[2], row[3], row[4]);
        int techLevel = Galaxy.Instance.techLevel;
        int size = MyRnd.Round10(
            EquipmentConfig.Instance.kHullSizeScale * RO(minSize, maxSize)
            + GameUtils.LvInt(techLevel, 0, growth));
        int level = GameUtils.LvInt(techLevel, 1, RO(minCeiling, maxCeiling));
        ship.AddHull(size, level, owner, HullType.Vexil, Hull.NoSeries, owner == OwnerType.PirateClan);
    }

    /// <summary>A station gets its best weapon as soon as the galaxy has mastered its second best.</summary>
    internal void AddWeapons()
    {
        ItemType[] arsenal = StationConfig.Instance.spaceBaseWeaponType[KindRow];
        WeaponInfo second = WeaponConfig.Instance.GetWeaponInfo(arsenal[1]);
        WeaponInfo best = WeaponConfig.Instance.GetWeaponInfo(arsenal[2]);
        int techLevel = Galaxy.Instance.techLevel;
        WeaponInfo info = techLevel >= Math.Min(second.TechLevel, best.TechLevel) ? best : second;

        Weapon weapon = Items.CreateWeapon(info.ItemType, info.AverageSize, techLevel, owner);
        weapon.radius = Maths.Round(weapon.radius * 1.5f);
        ship.AddToStorage(weapon);
        ship.EquipItem(weapon);
    }
}
