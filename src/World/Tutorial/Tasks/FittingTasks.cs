/*
 * Describes lessons in fitting, dropping, packing and repairing as data with small functions. Fits
 * looks at the ship and its surroundings, Next names the spot to point at, and Done recognises the
 * event that completes the lesson. Fits and Next mostly share one search, which runs anew on each
 * call, so the target follows what is in the hold now. A search that finds nothing returns null;
 * CheapestGoods makes its kinds nullable for this, because MinBy throws on an empty sequence of
 * plain values.
 */
namespace Vexils.World.Tutorial.Tasks;

internal sealed class FittingTasks : TaskTopic
{
    public override TutorialTask[] All { get; } =
    [
        new("ShipFit")
        {
            // After refers to other tasks by their text names, also to those of other topics, so
            // renaming a task means changing these strings too. Done passes over a null item, a
            // hull, and a thing that was fitted as part of buying it.
            Event = "ContextTask1200_ShipFit", After = [("BuyWeapon", 0)],
            Fits = () => FindSpare() is not null,
            Done = On<PlayerFitEvent>(fit => fit is { EquipedItem: not (null or Hull), IsBought: false }),
            Next = () => new(SpotName.Fit, FindSpare()),
        },
        new("EquipArtefact")
        {
            Event = "ContextTask1600_ArtefactMounted",
            Fits = () => FindArtefact() is not null,
            Done = On<PlayerFitEvent>(fit => fit.EquipedItem is Artefact),
            Next = () => new(SpotName.Fit, FindArtefact()),
        },
        new("ThrowOutItem")
        {
            Event = "ContextTask2000_DropInSpace",
            Fits = () => IsInSpace && Ship.IsOverloaded() && CheapestGoods() is not null,
            Done = On<PlayerThrewOutItemEvent>(_ => true),
            Next = () => new(SpotName.Drop, CheapestGoods()),
        },
        new("PackItem")
        {
            Event = "ContextTask2100_GoodsPack", After = [("SellUnusedEquipment", 0), ("ThrowOutItem", 0)],
            Fits = () => Ship.IsOverloaded() && LargestLoose() is not null,
            IsWithinMeans = () => Affords(IAPManager.EquipmentPacker),
            Done = On<PlayerEquipmentPackEvent>(_ => true),
            Next = () => new(SpotName.Pack, LargestLoose()),
        },
        new("RepairAll")
        {
            Event = "ContextTask1700_ShipRepaired", After = [("PlanetLanding", 0)],
            Fits = () => (IsInSpace || Port is not null) && Ship.HasBrokenRepairableItems()
                && (Player.IsRepairedHere || NearestYard() is not null),
            IsWithinMeans = () => Affords(Ship.FindAllEquipedRepairableItems().Sum(item => item.PriceRepair())),
            Done = On<PlayerRepairEvent>(repair => repair.All),
            Next = () => Orders.WornPartsToRepair().Count > 0 ? new(SpotName.RepairAll) : WayTo(NearestYard()),
        },
    ];

    /// <summary>Equipment in the hold for which there is a free place.</summary>
    private static Equipment? FindSpare() => Ship.storage.FindEquipment(item => !item.explotable
        && ItemKinds.IsShipEquipments(item.type, hullIncluded: false) && HasFreePlace(item));

    /// <summary>
    /// Null when the hold has no artefact that can be worn and has a place free, and then
    /// EquipArtefact doesn't fit.
    /// </summary>
    private static Artefact? FindArtefact() => Ship.FindArtefact(item => !item.explotable
        && ItemConfig.Instance.IsEquipableArtefact(item.type) && HasFreePlace(item));

    /// <summary>The kind for which the player has paid least.</summary>
    private static ItemType? CheapestGoods() => ItemConfig.Instance.GoodsItemTypes
        .Where(kind => Ship.GetGoodsCount(kind) > 0).Select(kind => (ItemType?)kind)
        .MinBy(kind => Ship.GetGoods(kind!.Value).buyCost);

    /// <summary>
    /// Packed things are left out before the sizes are compared: of 40, 60 and a packed 90, the 60
    /// is chosen. With nothing left, MaxBy gives null.
    /// </summary>
    private static Equipment? LargestLoose() => Ship.GetInventoryList().OfType<Equipment>()
        .Where(item => !item.explotable && !item.IsPacked() && ItemKinds.CanBePacked(item.type))
        .MaxBy(item => item.GetSize());

    /// <summary>
    /// Leaves out the port where the player already is, since Next asks for a way only when nothing
    /// can be repaired on the spot. Away is a squared distance, which keeps the order: 3 and 5
    /// compare as 9 and 25.
    /// </summary>
    private static IHasSpaceport? NearestYard() => Here.GetAllPorts()
        .Where(port => port != Port && IsOpenTo(port) && OwnerConfig.Instance.IsNormalOwner(port.Owner))
        .MinBy(port => Away(port.Position));
}
