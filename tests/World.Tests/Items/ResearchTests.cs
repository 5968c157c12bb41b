using Vexils.World.Tests.Ships;

namespace Vexils.World.Tests.Items;

public sealed class ResearchTests : IDisposable
{
    private readonly TestGame game = TestGame.Start();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(ItemType.Hull, UpgradeItemFeature.HullArmor)]
    [InlineData(ItemType.FuelTank, UpgradeItemFeature.FuelCapacity)]
    [InlineData(ItemType.Engine, UpgradeItemFeature.EngineSpeed)]
    [InlineData(ItemType.Engine, UpgradeItemFeature.EngineJump)]
    [InlineData(ItemType.Radar, UpgradeItemFeature.RadarRange)]
    [InlineData(ItemType.Scaner, UpgradeItemFeature.ScanerPower)]
    [InlineData(ItemType.RepairRobot, UpgradeItemFeature.DroidPower)]
    [InlineData(ItemType.CargoHook, UpgradeItemFeature.CargoPower)]
    [InlineData(ItemType.CargoHook, UpgradeItemFeature.CargoRadius)]
    [InlineData(ItemType.DefGenerator, UpgradeItemFeature.DefGeneratorPower)]
    [InlineData(ItemType.Lezka, UpgradeItemFeature.WeaponDamage)]
    [InlineData(ItemType.Lezka, UpgradeItemFeature.WeaponRange)]
    public void Every_paid_step_gains_what_was_shown_even_on_the_best_item(ItemType kind, UpgradeItemFeature feature)
    {
        var research = ServiceLocator.Get<IResearchService>();
        foreach (var specialist in Enum.GetValues<SpecialistLevel>())
        {
            foreach (var item in new[] { Rig.Make(kind, 300, level: 1), TheBest(kind) })
            {
                while (research.CanUpgrade(item, feature, specialist))
                {
                    var (value, cost) = (ValueOf(item, feature), item.cost);
                    var shown = item is DefGenerator generator
                        ? 1 - research.GetDefFactorAfterResearch(generator, specialist)
                        : value + research.GetAfterResearchValue(item, feature, specialist);

                    item.Upgrade(feature, specialist);

                    Assert.Equal(shown, ValueOf(item, feature));
                    Assert.True(shown > value, $"{specialist}: from {value} to {shown}");

                    // The best items can reach the limit of what an item may cost.
                    Assert.True(item.cost > cost || item.techLevel == 8);
                }

                Assert.Equal(ResearchConfig.Instance.maxUpgradeLevel, item.researchLevel);
            }
        }
    }

    [Theory]
    [InlineData(0.5f, true)]
    [InlineData(0.05f, false)]
    public void A_step_is_paid_only_if_it_helps(float letThrough, bool helps)
    {
        var (player, orders) = (game.Player, game.Orders);
        var generator = (DefGenerator)Rig.Make(ItemType.DefGenerator, 300, level: 8);
        generator.defFactor = letThrough;
        player.AddToStorage(generator);
        player.propMoney = 1_000_000;
        var deed = orders.Upgrading(generator, UpgradeItemFeature.DefGeneratorPower, SpecialistLevel.Hight);

        Assert.Equal(helps, orders.Do(deed));

        Assert.Equal(helps, generator.defFactor < letThrough);
        Assert.Equal(helps ? 1_000_000 - deed.Price.Credits : 1_000_000, player.propMoney);
        Assert.True(deed.Price.Credits > 0);
    }

    [Fact]
    public void Nobody_is_paid_more_for_the_same_step()
    {
        var (player, orders) = (game.Player, game.Orders);
        player.propMoney = 1_000_000;
        var hull = player.ship.propHull!;
        hull.hitProtect = 1;
        Assert.NotNull(orders.WhyNot(orders.Upgrading(hull, UpgradeItemFeature.HullArmor, SpecialistLevel.Hight)));
        Assert.Null(orders.WhyNot(orders.Upgrading(hull, UpgradeItemFeature.HullArmor, SpecialistLevel.Low)));

        var engine = player.ship.Engine!;
        Assert.Null(orders.WhyNot(orders.Upgrading(engine, UpgradeItemFeature.EngineSpeed, SpecialistLevel.Hight)));
    }

    /// <summary>The highest level, improved, and with the module that does most for a droid or a generator.</summary>
    private static Equipment TheBest(ItemType kind)
    {
        var item = Rig.Make(kind, 300, level: 8);
        item.Improvement(ImproveLevel.Max);
        var modules = Enumerable.Range(0, MicromoduleConfig.Instance.mMicroModuls.Length)
            .Where(number => MicroModule.MayAddToItem(number, item));
        Equipment.SetMicromoduleToEquip(modules.MaxBy(number => Gain(Equipment.ModuleInfo(number))), item);
        return item;

        static int Gain(TMicroModuleInfo module) => module[BonusItem.Def] + module[BonusItem.Droid];
    }

    private static float ValueOf(Equipment item, UpgradeItemFeature feature) => item switch
    {
        Hull hull => hull.hitProtect,
        FuelTank tank => tank.capacity,
        Engine engine => feature == UpgradeItemFeature.EngineSpeed ? engine.speed : engine.parsec,
        Radar radar => radar.radius,
        Scaner scanner => scanner.scanProtect,
        RepairRobot droid => droid.recoverHitPoints,
        CargoHook hook => feature == UpgradeItemFeature.CargoPower ? hook.pickUpSize : hook.hookRadius,
        DefGenerator generator => 1 - generator.defFactor,
        Weapon weapon => feature == UpgradeItemFeature.WeaponDamage ? weapon.maxDamage : weapon.radius,
        _ => throw new ArgumentOutOfRangeException(nameof(item)),
    };
}
