namespace Vexils.World.Characters.Klings;

public sealed partial class Rurer
{
    public static bool WeaponRestricted(RurerSeries series, ItemType weapon) => weapon switch
    {
        ItemType.IMHO9000 => series != RurerSeries.Ruvaru,
        ItemType.Vertix => series != RurerSeries.Zodire,
        ItemType.Torpedo => series != RurerSeries.Ravuvu,
        _ => false,
    };

    /// <summary>Builds an ordinary kling at the planet, as strong as the state of the war asks for.</summary>
    public void InitRurer(TRurerType type, RurerSeries series, Planet curPlanet)
    {
        // The hold's slots and the portrait depend on these two.
        rurerType = type;
        this.series = series;
        InitBaseActor(curPlanet, RaceType.Dirud, HullType.Rurer, TShipType.Rurer, null);
        InitCommon(type, series);

        var settings = RurerSpawnSettings.For(type, CurrentStar);
        InitEquipment(settings);
        InitWeapons(settings);
        GrowHullToFit();
        RestoreFullHealth(false);
        ImproveDevices(settings);
        SeriesImprovements(settings);
        foreach (var item in ship.GetEquipmentList().Concat(ship.GetEquipedWeapons()))
            item.propDuration = RurerSpawnSettings.KRnd(5, 100);

        Awaken(new DominatorAI(this));
        RecalculateFullState();
        CompareWithBest();
    }

    public void InitCommon(TRurerType type, RurerSeries series)
    {
        characterType = HullType.Rurer;
        owner = OwnerType.Rurer;
        rurerType = type;
        this.series = series;
        propMoney = Maths.Round(TypeInfo.vexilCost * Galaxy.Instance.vexilMaxCapital);
        protoplasm = Maths.Round(TypeInfo.protoplasm * (Draw() + 0.5f));
        SetName();
        ship.InitStorage();
        avatar = GetRandomAvatar();
    }

    private static bool Rolls(int percent) => RurerSpawnSettings.KRnd(1, 100) <= percent;

    /// <returns>The weapon whose weight the roll falls on; null when the weights leave a gap.</returns>
    private static ItemType? PickWeapon(byte[] weights)
    {
        var roll = RurerSpawnSettings.KRnd(1, 100);
        for (var i = 0; i < weights.Length; i++)
        {
            roll -= weights[i];
            if (roll <= 0)
                return WeaponConfig.Instance.HardCodedWeapons[i];
        }

        return null;
    }

    private void InitEquipment(RurerSpawnSettings settings)
    {
        var columns = RurerConfig.Instance;
        var sizes = EquipmentConfig.Instance;
        var alloy = settings.TechLevel(columns.ALLOY_TECHNO_MIN, columns.ALLOY_TECHNO_MAX);
        AddHull(alloy, HullType.Rurer, MyRnd.Rnd(TypeInfo.minSize, TypeInfo.maxSize));

        var engineLevel = settings.TechLevel(columns.ENGINE_TECHNO_MIN, columns.ENGINE_TECHNO_MAX);
        ship.AddEngine(DevSize(sizes.AverageEngine), engineLevel, owner);
        if (Rolls(settings.KChance(columns.CHANCE_DROID_MIN, columns.CHANCE_DROID_MAX)))
        {
            var level = settings.TechLevel(columns.DROID_TECHNO_MIN, columns.DROID_TECHNO_MAX);
            ship.AddRepairRobot(DevSize(sizes.AverageRepairRobot), level, owner);
        }

        if (Rolls(settings.KChance(columns.CHANCE_DEFEND_MIN, columns.CHANCE_DEFEND_MAX)))
        {
            var level = settings.TechLevel(columns.DEFEND_TECHNO_MIN, columns.DEFEND_TECHNO_MAX);
            ship.AddDefGenerator(DevSize(sizes.AverageDefGenerator), level, owner);
        }

        ship.AddFuelTanks(DevSize(sizes.AverageFuelTanks), KnownLevel(), owner);
        ship.AddRadar(DevSize(sizes.AverageRadar), KnownLevel(), owner);
        ship.AddCargoHook(DevSize(sizes.AverageCargoHook), KnownLevel(), owner);

        static int KnownLevel() =>
            RurerSpawnSettings.KRnd(1, Math.Min((int)Galaxy.Instance.techLevel, GameConst.MaxTechLevel));
    }

    private int DevSize(int average)
    {
        var steps = RurerConfig.Instance.WeightsCategories[(int)rurerType];
        return RurerSpawnSettings.SpcSize(average, steps[1], steps[0]);
    }

    private void InitWeapons(RurerSpawnSettings settings)
    {
        var config = RurerConfig.Instance;
        var weights = config.WeaponScheme[config.WeaponSchemeNum[settings.Difficulty]][(int)rurerType];
        var steps = config.WeightsCategories[(int)rurerType];
        var techLevel = settings.TechLevel(config.WEAPON_TECHNO_MIN, config.WEAPON_TECHNO_MAX);
        for (var left = settings.RndRange(config.WEAPON_COUNT_MIN, config.WEAPON_COUNT_MAX); left > 0; left--)
        {
            if (PickWeapon(weights) is not { } type
                || (Galaxy.Instance.customRuleRurerRacialWeapons && WeaponRestricted(series, type)))
            {
                continue;
            }

            var info = WeaponConfig.Instance.GetWeaponInfo(type);
            var size = info.ShotType == ShotType.AreaDamage
                ? RurerSpawnSettings.SpcSize(info.AverageSize, 1, 0)
                : RurerSpawnSettings.SpcSize(info.AverageSize, steps[0], steps[1]);
            AddWeapon(type, techLevel, size);
        }
    }

    /// <summary>The fewer stars the klings hold, the more care they take over each ship.</summary>
    private void ImproveDevices(RurerSpawnSettings settings)
    {
        foreach (var device in (ReadOnlySpan<Equipment?>)[ship.Scaner, ship.Radar, ship.CargoHook, ship.FuelTank])
        {
            if (device is not null && !Rolls(settings.PercentHeld))
                device.Improvement(ImproveLevel.Any);
        }
    }

    private void SeriesImprovements(RurerSpawnSettings settings)
    {
        var chance = settings.RndRange(
            RurerConfig.Instance.CHANCE_UPGRADE_MIN, RurerConfig.Instance.CHANCE_UPGRADE_MAX);
        Equipment?[] speciality = series switch
        {
            RurerSeries.Ravuvu => [.. ship.GetEquipedWeapons()],
            RurerSeries.Zodire => [ship.DefGenerator],
            _ => [ship.RepairRobot],
        };
        foreach (var item in speciality)
        {
            if (chance > 0 && item is not null && Rolls(chance))
                item.Improvement(ImproveLevel.Any);
        }
    }
}
