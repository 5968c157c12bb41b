/*
 * Covers work on the ship's equipment: upgrades, micromodules, and scrap handed in at a science
 * base. CheapestUpgrade and ModuleWithItem search the ship afresh for Fits and again for Next, so
 * the spot follows any change aboard. Both cast their pairs to nullable, so that an empty search
 * gives null; a plain tuple would give a default pair that passes the null check.
 */
namespace Vexils.World.Tutorial.Tasks;

internal sealed class WorkshopTasks : TaskTopic
{
    public override TutorialTask[] All { get; } =
    [
        new("UpgradeEquipment")
        {
            // The pattern in IsWithinMeans fails on null, so no upgrade means no means. Testing
            // the cheapest is enough: with prices of 300 and 500 and a purse of 400, the 300 one
            // decides.
            Event = "ContextTask1300_DetailUpgrade", After = [("BuyWeapon", 0)],
            Fits = () => Port is not null && CheapestUpgrade() is not null,
            IsWithinMeans = () => CheapestUpgrade() is var (item, feature)
                && Affords(Research.GetPrice(feature, item, SpecialistLevel.Mid)),

            // An apprentice's work is not worth the trouble.
            Done = On<PlayerUpgradeItemEvent>(upgrade => upgrade.SpecialistLevel > SpecialistLevel.Low),
            Next = () => new(SpotName.Upgrade, CheapestUpgrade()),
        },
        new("InstallMicromodule")
        {
            Event = "ContextTask1500_MicrimoduleMounted",
            Fits = () => Port is not null && ModuleWithItem() is not null,
            Done = On<MicromoduleInstalledEvent>(_ => true),
            Next = () => new(SpotName.FitModule, ModuleWithItem()),
        },
        new("SpendUslessItems")
        {
            Event = "ContextTask5000_JammerProgrammGot", After = [("LootUselessItems", 0)],
            Fits = () => IsAtOrNear(TShipType.ScienceBase) && GameScenario.SinceBaseFirstDialFinished()
                && KlingScrap.Aboard(Ship).Any(),
            Done = On<PlayerSpendUselessItemForProgramEvent>(_ => true),
            Next = () => KlingScrap.IsTakenAt(Port) ? HandInScrap() : WayTo(Station(TShipType.ScienceBase)),
        },
    ];

    /// <summary>
    /// Filtering, ranking and the check of means all ask at the Mid level. They must agree, or the
    /// upgrade chosen as cheapest would be judged by another price. Done also accepts higher
    /// levels.
    /// </summary>
    private static IResearchService Research => ServiceLocator.Get<IResearchService>();

    /// <summary>By the engineer, who stands between the apprentice and the master.</summary>
    private static (Equipment Item, UpgradeItemFeature Feature)? CheapestUpgrade() => Ship.GetEquipmentList()
        .SelectMany(item => Research.ResearchParams(item.type).Select(feature => (item, feature)))
        .Where(upgrade => Research.CanUpgrade(upgrade.item, upgrade.feature, SpecialistLevel.Mid)
            && !Research.IsOverpaid(upgrade.item, upgrade.feature, SpecialistLevel.Mid))
        .Select(upgrade => ((Equipment, UpgradeItemFeature)?)upgrade)
        .MinBy(upgrade => Research.GetPrice(upgrade!.Value.Item2, upgrade.Value.Item1, SpecialistLevel.Mid));

    /// <summary>The first module that suits something aboard.</summary>
    private static (MicroModule Module, Equipment Item)? ModuleWithItem() => Ship.GetInventoryList()
        .OfType<MicroModule>().Select(module => (module,
            Ship.storage.FindEquipment(item => MicroModule.MayAddToItem(module.GetMicromodule(), item))))
        .Where(pair => pair.Item2 is not null).Select(pair => ((MicroModule, Equipment)?)pair!).FirstOrDefault();
}
