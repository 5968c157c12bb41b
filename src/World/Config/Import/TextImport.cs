namespace Vexils.World.Config.Import;

/// <summary>Fills tables from the older text configuration. Nothing in play calls it.</summary>
public static partial class TextImport
{
    private const int StationKinds = GameConst.RuinLastInList - GameConst.RuinFirstInList + 1;

    public static void Init(this GreetingsConfig config)
    {
        var governments = JsonReader.GetArrayFromJSON<GovGreetingsInfo>(Top(ConfigName.GovGreetings, "GovGreetings"));
        var ships = JsonReader.GetArrayFromJSON<ShipGreetingsInfo>(Top(ConfigName.ShipGreetings, "ShipGreetings"));
        config.governmentGreetings = [.. governments.OrderBy(greeting => greeting.BlockNum)];
        config.shipGreetings = [.. ships.OrderBy(greeting => greeting.BlockNum)];
    }

    public static void Init(this GalaxyGenerator config)
    {
        ConfigBlock data = Top(ConfigName.Main, "Data");
        ConfigBlock asteroids = data["StyleAsteroid"];
        config.AsteroidStyles =
            [.. asteroids.Keys.Select(key => new StyleInfo(key, [.. asteroids.GetParamsList<string>(key)]))];
        config.GPlanetFC = [.. data["SE"]["Planet"].Children.Select(ReadPlanet)];
    }

    public static void Init(this StationConfig config)
    {
        config.spaceBaseHullParams = StationRows<int>("HullParams");
        config.spaceBaseDefGenParams = StationRows<int>("DefGenParams");
        config.spaceBaseDroidParams = StationRows<int>("DroidParams");
        config.spaceBaseWeaponParams = StationRows<int>("WeaponParams");
        config.spaceBaseRace = StationRows<RaceType>("Race");
        config.spaceBaseWeaponType = StationRows<ItemType>("WeaponType");
        config.mRuinsCreateEquipments = StationRows<byte>("CreateEquipments", StationKinds);
        config.ruinsLevelBonuses = StationRows<byte>("LevelBonuses", StationKinds);
        config.ruinShopHullTypes = HullRows("ShopHullTypes");
        config.ruinShopFavHullTypes = HullRows("FavHullTypes");
    }

    public static void InitRurerNames(this RurerConfig config)
    {
        foreach ((int type, RurerTypeInfo info) in config.rurerTypeInfos.Index())
        {
            info.Name = Array.ConvertAll(
                config.mDominatorSeriesSysName, series => $"ShipType_Dominator_{series}_{type}".Translate());
        }
    }

    private static ConfigBlock Top(ConfigName file, string block) => ConfigManager.Instance.GetConfigBlock(file, block);

    private static SPlanetFC ReadPlanet(ConfigBlock planet)
    {
        int[] style = (int[]?)JsonReader.GetValue(typeof(int[]), planet, "Style") ?? [];
        return new SPlanetFC(style.ElementAtOrDefault(0), style.ElementAtOrDefault(1), planet.Param<int>("Radius"));
    }

    private static T[][] StationRows<T>(string name, int? count = null)
    {
        ConfigBlock block = Top(ConfigName.SpaceBase, name);
        return [.. Enumerable.Range(0, count ?? block.GetPairsCount())
            .Select(i => block.GetParamsList<T>(i).ToArray())];
    }

    private static byte[][] HullRows(string name) =>
        [.. StationRows<HullType>(name, StationKinds).Select(row => Array.ConvertAll(row, kind => (byte)kind))];

    /// <summary>The values whose names the key lists, or the given ones for "Any".</summary>
    private static IEnumerable<T> Named<T>(ConfigBlock block, string key, T[] known, T[] any)
    {
        List<string> names = block.GetValueByName(key)?.ConvertAll(name => $"{name}") ?? [];
        return names.Contains("Any") ? any : names.SelectMany(name => known.Where(value => $"{value}" == name));
    }
}
