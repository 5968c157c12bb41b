namespace Vexils.World.Orders;

// What specialists do to the things aboard, and what scientists give for the remains of klings.
public sealed partial class PlayerController
{
    public const int MostJammerPrograms = 3;
    private const int ProgramSize = 1;

    private static IResearchService Research => ServiceLocator.Get<IResearchService>();

    public Deed Upgrading(Equipment item, UpgradeItemFeature feature, SpecialistLevel specialist) =>
        Upgrading(item, specialist, feature);

    public Deed Upgrading(Equipment item, SpecialistLevel specialist, params UpgradeItemFeature[] features) => new(
        () => player.port is null ? NotInPort()
            : !player.ship.Contains(item) ? NotAboard()
            : features.Length == 0 ? "UI_Workshop_WhatToUpgrade".Translate()
            : !features.All(feature => Research.CanUpgrade(item, feature, specialist))
                ? "UI_Item_NoMoreUpgrades".Translate()
            : item.researchLevel + features.Length > ResearchConfig.Instance.maxUpgradeLevel
                ? "MaxResearchLevel".Translate()
            : features.All(feature => Research.IsOverpaid(item, feature, specialist))
                ? "UI_Workshop_SameForLess".Translate()
            : null,
        () =>
        {
            foreach (var feature in features)
                Research.UpgradeItem(item, feature, specialist);
            player.UpdateInventory();
        },
        new Price(features.Sum(feature => Research.GetPrice(feature, item, specialist))));

    public Deed BuildingIn(MicroModule module, Equipment item) => new(
        () => player.port is null ? NotInPort()
            : !player.ship.Contains(module) || !player.ship.Contains(item) ? NotAboard()
            : !MicroModule.MayAddToItem(module.GetMicromodule(), item) ? "UI_Workshop_DoesNotFit".Translate()
            : null,
        () =>
        {
            int cost = item.cost;
            if (!player.ship.SetMicromodule(module.GetMicromodule(), item))
                throw new InvalidOperationException($"{item} doesn't take {module}.");

            // Or a cheap module in a dear hull would be the best trade in the galaxy.
            item.cost = cost;
            player.RemoveFromStorage(module, true);
            EventManager.FireEvent(new MicromoduleInstalledEvent(module, item));
        });

    public Deed HandingIn(UselessItem find, RurerSeries section) => HandingIn([find], section);

    public Deed HandingIn(IReadOnlyList<Equipment> finds, RurerSeries section) => new(
        () => WhyNotTaken(finds),
        () =>
        {
            foreach (var find in finds)
            {
                bool wasFitted = find.explotable;
                Galaxy.Instance.PassRurerItems(section, find.GetSize());
                player.RemoveFromStorage(find, true);
                EventManager.FireEvent(new PlayerSoldItemEvent(find, wasFitted));
            }
        },
        new Price(-finds.Sum(find => KlingScrap.PriceAt(section, find))));

    public Deed SpendingOnProgram(IReadOnlyList<UselessItem> finds) => new(
        () => finds.Count == 0 ? "UI_Workshop_MarkScrap".Translate() : WhyNotTaken(finds),
        () =>
        {
            int size = finds.Sum(find => find.GetSize());
            Galaxy.Instance.GiveRurerToJammerProgramReserch(size);
            foreach (var find in finds)
                player.RemoveFromStorage(find, true);
            EventManager.FireEvent(new PlayerSpendUselessItemForProgramEvent(size));
        });

    public Deed TakingProgram(Action<JammerProgram>? taken) => new(
        () => !KlingScrap.IsTakenAt(player.port) ? NotAtScienceBase()
            : player.ship.GetAllProgram().Count >= MostJammerPrograms
                ? "UI_TooMuchProgramTotakeOneMore_ProgramTab".Translate()
            : !Galaxy.Instance.IsJammerProgramReady ? "UI_Workshop_ProgramNotReady".Translate()
            : WhyNoRoom(ProgramSize),
        () =>
        {
            var program = (JammerProgram)Galaxy.Instance.GiveRandomJammerProgram()!;
            taken?.Invoke(program);
        })
    {
        IsSaved = true,
    };

    private static string NotAtScienceBase() => "UI_Deed_NotAtScienceBase".Translate();

    private string? WhyNotTaken(IReadOnlyList<Equipment> finds) =>
        !KlingScrap.IsTakenAt(player.port) ? NotAtScienceBase()
        : finds.All(find => KlingScrap.MayGo(find, player.ship)) ? null
        : NotAboard();
}
