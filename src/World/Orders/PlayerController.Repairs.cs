namespace Vexils.World.Orders;

// What the player has mended.
public sealed partial class PlayerController
{
    public bool PlayerHasAlmostDeadEquip() => player.ship.HasAlmostDeadItems();

    /// <summary>Whether leaving with worn things aboard deserves a question.</summary>
    public bool CanRepairEquip() => player.port is Planet { owner: not OwnerType.None };

    public List<Equipment> WornPartsToRepair() =>
        player.IsRepairedHere ? player.ship.FindAllEquipedRepairableItems() : [];

    public bool RepairItem(Equipment item) => Repair(Repairing(item));

    public bool RepairAll() => Repair(RepairingAll());

    public bool BuyRepairKit(Equipment item) => Repair(RepairingWithKit(item));

    public Deed Repairing(Equipment item) => new(
        () => player.IsRepairedHere ? null : "UI_Deed_NoRepairs".Translate(),
        () => Mend(item),
        new Price(item.PriceRepair()));

    public Deed RepairingAll()
    {
        var worn = WornPartsToRepair();
        return new Deed(
            () => worn.Count > 0 ? null : "UI_Deed_NothingWorn".Translate(),
            () =>
            {
                worn.ForEach(static item => item.RestoreDuration());
                SettleMended(worn);
                EventManager.FireEvent(new PlayerRepairEvent(true));
            },
            new Price(worn.Sum(static item => item.PriceRepair())));
    }

    public Deed RepairingWithKit(Equipment item) => Premium(IAPManager.RepairKit, () => Mend(item)) with
    {
        WhyNot = () => player.ship.Contains(item) ? null : NotAboard(),
        WhenTooDear = "UI_InsufficientFunds_RepairKit".Translate(),
    };

    private bool Repair(Deed deed)
    {
        bool isRepaired = Do(deed);
        if (isRepaired)
            Tell(MessagePopup.POSITIVE, "EquipmentRepairedKey".Translate());
        return isRepaired;
    }

    private void Mend(Equipment item)
    {
        player.RepairEquipmentPremium(item);
        SettleMended([item]);
        EventManager.FireEvent(new PlayerRepairItemEvent(item));
    }

    /// <summary>An artefact that works again takes back the slots that it trades for what it gives.</summary>
    private void SettleMended(List<Equipment> mended)
    {
        if (mended.Exists(static item => item is Artefact))
            player.ship.storage.RefreshSlots();
        if (AimedWithoutSlot() is { Count: > 0 } idle)
            SetOrderClearWeaponsTargets(idle);
        player.UpdateInventory();
    }
}
