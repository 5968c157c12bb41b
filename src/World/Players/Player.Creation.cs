namespace Vexils.World.Players;

public sealed partial class Player
{
    private const int DebugStartSetting = 25;

    /// <summary>Other ships plan one day ahead; the player's course is laid, shown and flown to its end.</summary>
    private const int LongestCourseInDays = 200;

    public Player(string name, CharacterType type, IEnumerable<SkillType> startSkills)
        : this()
    {
        isPlayer = true;
        this.name = name;
        moral = ResolveCharacterStatus(type);
        DrawStatus(PlayerConfig.Instance.GetMoralInfo(type));
        foreach (var skill in startSkills)
            skills[(int)skill].value++;
    }

    public static StatusType ResolveCharacterStatus(CharacterType type) => type switch
    {
        CharacterType.Warrior or CharacterType.Mercenary => StatusType.Warrior,
        CharacterType.Corsair or CharacterType.Pirate => StatusType.Pirate,
        _ => StatusType.Trader,
    };

    public static int CalculateStartMoneyCount(int money, int settingIndex)
    {
        var setting = PlayerConfig.Instance.PlayerStartSettings(settingIndex);
        return MyRnd.Round10(
            money * MyRnd.FloatRnd(setting.MoneyOffsetMin, setting.MoneyOffsetMax, Galaxy.Instance.rnd));
    }

    public override bool OkToGetSpecialShip() => true;

    public override bool OkToGetSpecialItems() => true;

    public void InitShip(Planet home, int startMoney, CharacterType type, Rgba shipColor)
    {
        InitBaseActor(home, home.race, HullType.Vexil, TShipType.Vexil, null);
        var settingIndex = GameController.Instance.useDebugConfig
            ? DebugStartSetting
            : (int)owner * Enum.GetValues<CharacterType>().Length + (int)type;
        var setting = PlayerConfig.Instance.PlayerStartSettings(settingIndex);
        propMoney = CalculateStartMoneyCount(startMoney, settingIndex);
        ship.shipColor = shipColor;
        ship.SetPathMaxLength(LongestCourseInDays * GameConst.StepsPerDay);
        FitStartingHull(setting, home);
        FitStartingEquipment(setting);
        ScaleHullToDifficulty();
        FittedHull.SetCost(Maths.Round(FittedHull.GetCost() * PlayerConfig.Instance.firstHullWorth));

        courageous = MyRnd.Rnd(0, 100, rnd * Today);
        propNodCur = StationConfig.Instance.BaseNodCurInStart;
        CalcCredo();
        RecalculateFullState();
        Galaxy.Instance.CalcVexilsRating();

        // It never decides for the player, but it remembers allies and enemies.
        brain = new VexilAI(this);
    }

    /// <summary>Fits the gifts of a new game, each in the place of the item that it replaces.</summary>
    public void AddBonusItems(IEnumerable<Equipment?> items)
    {
        const int FullRack = 4;
        foreach (var item in items.OfType<Equipment>())
        {
            var replaced = item is Weapon
                ? ship.WeaponCount >= FullRack ? ship.FindWorstWeapon() : null
                : ship.GetEquipmentList().Find(carried => carried.type == item.type);
            if (replaced is not null)
                RemoveFromStorage(replaced, true);

            AddToStorage(item);
            ship.EquipItem(item);
        }
    }

    private static int StandardHullSeries(OwnerType race) => race switch
    {
        OwnerType.Dirud => GameConst.DIRUD_STANDARD_HULL,
        OwnerType.Duvivu => GameConst.DUVIVU_STANDARD_HULL,
        OwnerType.People => GameConst.TERRAN_STANDARD_HULL,
        OwnerType.Zur => GameConst.ZUR_STANDARD_HULL,
        OwnerType.Vize => GameConst.VIZE_STANDARD_HULL,
        _ => Hull.NoSeries,
    };

    private void DrawStatus(MoralInfo info)
    {
        ref var seed = ref Galaxy.Instance.rndOut;
        var main = MyRnd.RndOut(info.StatusMin, info.StatusMax, ref seed);
        var second = (100 - main) / MyRnd.RndOut(info.SecondStatusMin, info.SecondStatusMax, ref seed);
        status[(int)info.MainStatus] = main;
        status[(int)info.SecondStatus] = second;
        status[(int)info.ThirdStatus] = 100 - main - second;
    }

    private void FitStartingHull(PlayerStartSetting setting, Planet home)
    {
        var hull = AddHull(setting.HullTechLevel, HullType.Vexil, RO(setting.HullSizeMin, setting.HullSizeMax));
        hull.RestoreDuration();
        hull.series = StandardHullSeries(owner);
        hull.owner = home.owner;

        // A series has slots of its own.
        ship.storage.RecalcSlotCount();
    }

    private void FitStartingEquipment(PlayerStartSetting setting)
    {
        Fit(ItemType.FuelTank, setting.FuelTankTechLevel, SmallestStep);
        Fit(ItemType.Engine, setting.EngineTechLevel, setting.EngineSize);
        Fit(ItemType.Radar, setting.RadarTechLevel, setting.RadarSize);
        Fit(ItemType.CargoHook, setting.HookTechLevel, setting.HookSize);
        foreach (var weapon in setting.Weapons)
        {
            var type = WeaponConfig.Instance.HardCodedWeapons[int.Parse(weapon.type) - 1];
            AddWeapon(type, weapon.techLevel, -1, weapon.size);
        }

        void Fit(ItemType type, int techLevel, int sizeStep) =>
            AddEquipment<Equipment>(type, techLevel, -1, sizeStep)?.RestoreDuration();
    }

    private void ScaleHullToDifficulty()
    {
        const int MostEnlargements = 100;
        var balance = Galaxy.Instance.DifficultyInfo(DifficultyItem.dBalance);
        var hull = FittedHull;
        hull.SetSize(MyRnd.Round10(EquipmentConfig.Instance.kHullSizeScale * hull.GetSize() / balance.UniversalLow));
        ship.CalculateSpace();
        for (var i = 0; i < MostEnlargements && ship.FreeSpace() < 15 / balance.Universal; i++)
        {
            hull.ChangeSize(5);
            ship.CalculateSpace();
        }

        hull.ChangeSize(balance.DopSize);
        hull.hitPoints = hull.GetSize();
        UpdateInventory();
    }
}
