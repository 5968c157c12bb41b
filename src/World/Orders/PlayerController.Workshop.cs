namespace Vexils.World.Orders;

// What the player has specialists do to the things aboard.
public sealed partial class PlayerController
{
    private static IResearchService Research => ServiceLocator.Get<IResearchService>();

    public Deed Upgrading(Equipment item, UpgradeItemFeature feature, SpecialistLevel specialist) => new(
        () => !player.ship.Contains(item) ? NotAboard()
            : !Research.CanUpgrade(item, feature, specialist) ? "UI_Item_NoMoreUpgrades".Translate()
            : null,
        () =>
        {
            Research.UpgradeItem(item, feature, specialist);
            player.UpdateInventory();
        },
        new Price(Research.GetPrice(feature, item, specialist)));
}
