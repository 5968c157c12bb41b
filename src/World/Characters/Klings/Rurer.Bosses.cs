namespace Vexils.World.Characters.Klings;

public sealed partial class Rurer
{
    private const int BossTechLevel = GameConst.MaxTechLevel;

    private static int FullDiff => Galaxy.Instance.FullDiff();

    private static DifLevel Grade => Galaxy.Instance.RurerDiffInGrades;

    private static int BossArmour => Maths.Round(FullDiff * 0.125f) + 11;

    public void InitBoss(Star star, RurerSeries series)
    {
        InitRnd();
        characterType = HullType.Rurer;
        owner = OwnerType.Rurer;
        rurerType = RurerConfig.RurerBoss;
        this.series = series;
        ship.InitStorage();
        propMoney = int.MaxValue;
        protoplasm = Maths.Round(TypeInfo.protoplasm * MyRnd.FloatRnd(0.8f, 1.2f, rndOut));
        EnterGalaxy(star);
        star.status.series = series;
        name = $"ShipType_Dominator_{series}_0".Translate();
        avatar = GetRandomAvatar();
    }

    public void RavuvuInit(Star star)
    {
        InitBoss(star, RurerSeries.Ravuvu);
        var spread = MyRnd.RndFloatOut(0.8f, 1.2f, ref rndOut);
        protoplasm = Maths.Round(TypeInfo.protoplasm * spread * Galaxy.Instance.CustomRuleNodeDrop);
        ship.position = new Vector2(10, 10);
        FitBossHull(RurerConfig.Instance.RavuvuMaxHitPoints);
        AddBossWeapons(ItemType.Torpedo, ItemType.Torpedo, ItemType.IMHO9000, ItemType.Desintegrator);
        if (Grade > DifLevel.Easy)
            AddBossWeapon(ItemType.Turbogravir);

        FitBossDefence();
        ship.DefGenerator?.defFactor = 0.7f - 0.01f * FullDiff;
        FittedHull.hitProtect = BossArmour;
        Awaken(new RavuvuAI(this));
    }

    public void ZodireInit(Star star)
    {
        InitBoss(star, RurerSeries.Zodire);
        ship.position = new Vector2(10, 10);
        FitBossHull(RurerConfig.Instance.ZodireMaxHitPoints);
        AddBossWeapons(ItemType.Torpedo, ItemType.Vertix, ItemType.IMHO9000, ItemType.Multiresonator);
        if (Grade > DifLevel.Easy)
            AddBossWeapon(ItemType.AtomVision);

        FitBossDefence();
        ship.RepairRobot?.recoverHitPoints += (byte)FullDiff;
        ImproveBossShield();
        Awaken(new ZodireAI(this));
    }

    public void RuvaruInit(Star star)
    {
        InitBoss(star, RurerSeries.Ruvaru);
        ship.position = new Vector2(20, 0);
        foreach (var planet in star.planetList.Where(static planet =>
            OwnerConfig.Instance.IsNormalOwnerAndPirates(planet.owner)))
        {
            planet.owner = OwnerType.Dirud;
            planet.race = RaceType.Dirud;
        }

        FitBossHull(RurerConfig.Instance.RuvaruMaxHitPoints);
        RuvaruImproveWeapon(AddBossWeapon(ItemType.IMHO9000));
        AddBossWeapon(ItemType.Rocket);
        RuvaruImproveWeapon(AddBossWeapon(ItemType.Multiresonator));
        if (Grade >= DifLevel.Hard)
            AddBossWeapon(ItemType.Torpedo);

        FitBossDefence();
        ImproveBossShield();
        FittedHull.hitProtect = BossArmour;
        Awaken(new RuvaruAI(this));
    }

    public Weapon AddBossWeapon(ItemType type) => AddWeapon(type, BossTechLevel, -1, SmallestStep);

    public void MarkAllEquipSeries()
    {
        foreach (var item in ship.GetEquipmentList())
        {
            item.owner = OwnerType.Rurer;
            item.FDS = series;
        }
    }

    private static void RuvaruImproveWeapon(Weapon weapon)
    {
        weapon.radius += 5 * FullDiff;
        weapon.maxDamage += FullDiff / 2;
    }

    private void AddBossWeapons(params ReadOnlySpan<ItemType> types)
    {
        foreach (var type in types)
            AddBossWeapon(type);
    }

    private void FitBossHull(int hitPoints)
    {
        var usual = EquipmentConfig.Instance.kHullSizeScale * hitPoints * Galaxy.Instance.BossHPModifier();
        AddHull(BossTechLevel, HullType.Rurer, MyRnd.Round100(usual * MyRnd.RndFloatOut(0.9f, 1.1f, ref rndOut)));
        AddEquipment<FuelTank>(ItemType.FuelTank, BossTechLevel, 100);
        AddEquipment<Engine>(ItemType.Engine, BossTechLevel, -1, 0);
    }

    private void FitBossDefence()
    {
        var droidLevel = GameUtils.RoundPortionInDiapason(FullDiff, 0, 24, 4, 8);
        AddEquipment<DefGenerator>(ItemType.DefGenerator, BossTechLevel, -1, SmallestStep);
        AddEquipment<RepairRobot>(ItemType.RepairRobot, droidLevel, -1, SmallestStep);
    }

    private void ImproveBossShield()
    {
        if (Grade > DifLevel.Easy && ship.DefGenerator is { } generator && generator.NormalState())
            generator.Improvement(ImproveLevel.Min + (Grade - DifLevel.Normal));
    }

    private void Awaken(ShipAI mind)
    {
        MarkAllEquipSeries();
        CalcCredo();
        brain = mind;
    }
}
