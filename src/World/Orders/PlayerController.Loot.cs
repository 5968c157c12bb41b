namespace Vexils.World.Orders;

public sealed partial class PlayerController
{
    public bool SetOrderTakeDrop(SpaceContainer container, bool withMove) => SetSpaceOrder(() =>
    {
        if (container.item is not { } item)
            return Refuse("UI_CantTakeLoot_NoFreeSpace", MessagePopup.HIGHLIGHT);

        var ship = player.ship;
        if (ship.FreeSpace() >= item.GetSize() && ship.CargoHook is { } hook)
        {
            if (hook.Broken())
                return Refuse("UI_CargohookIsBroken_Text", MessagePopup.HIGHLIGHT);

            if (ship.CalculateCargohookPowerSelf() >= item.GetSize())
            {
                player.SetTakeDrop(container, withMove);
                return true;
            }
        }

        AskTakeOvercap(container, item);
        return false;
    });

    public IReadOnlyList<SpaceContainer> FindLoot()
    {
        if (player.ship.CargoHook is not { } hook || hook.Broken())
            return [];

        var seen = player.CurrentStar.itemsDrop.FindAll(
            crate => crate is { isAlive: true, noTarget: false, item: not (null or ArtefactBomb) }
                && player.IsEnoughRadar(crate) && CanLift(crate.item)
                && crate.Position.Length() <= crate.CurrentStar.Rim + player.ship.CalculateCargohookRadiusSelf());

        // Much for its size fills the hold best, unless something dear then stays behind.
        return new[]
        {
            ThatFit(seen.OrderByDescending(crate => (float)crate.WorthTo(player) / Math.Max(1, crate.item!.GetSize()))),
            ThatFit(seen.OrderByDescending(crate => crate.WorthTo(player))),
        }.MaxBy(load => load.Sum(crate => crate.WorthTo(player)))!;
    }

    public bool SetOrderTakeAll() => SetSpaceOrder(() =>
    {
        player.TakeDrops(FindLoot());
        return player.GoingToTakeItems();
    });

    public bool CanLift(Item item) =>
        HasHook && item.GetSize() <= Math.Min(player.ship.FreeSpace(), player.ship.CalculateCargohookPowerSelf());

    public void RemovePickUpMark(SpaceContainer container) => Front.Movie.SetObjectPickUpMark(container, false);

    private bool HasHook => player.ship.CargoHook is not null;

    private List<SpaceContainer> ThatFit(IEnumerable<SpaceContainer> crates)
    {
        int room = player.ship.FreeSpace();
        List<SpaceContainer> taken = [];
        foreach (var crate in crates)
        {
            if (crate.item!.GetSize() > room)
                continue;

            taken.Add(crate);
            room -= crate.item.GetSize();
        }

        return taken;
    }

    private void AskTakeOvercap(SpaceContainer container, Item item) => Front.Notices.ShowYesNoWindow(
        (!HasHook ? "UI_CantTakeLoot_NoHook_Title"
            : item.GetSize() > player.ship.CalculateCargohookPowerSelf() ? "UI_CantTakeLoot_Take_Overcap_Title"
            : "UI_CantTakeLoot_NoRoom_Title").Translate(),
        LocalizationManager.ReplaceTags(
            (HasHook ? "UI_CantTakeLoot_Take_Overcap_Text"
                : player.ship.SlotCount(SlotType.CargoHook) > 0 ? "UI_CantTakeLoot_NoHook_Text"
                : "UI_CantTakeLoot_NoHookMount_Text").Translate(),
            "<Name>", item.GetShortName(),
            "<Size>", $"{item.GetSize()}",
            "<Free>", $"{Math.Max(0, player.ship.FreeSpace())}",
            "<Power>", $"{player.ship.CalculateCargohookPowerSelf()}"),
        yes =>
        {
            if (yes && container.isAlive && MayActInSpace(true)
                && Do(Premium(IAPManager.OverweightPickUp, () => player.SetTakeDropWithOvercap(container))))
            {
                Tell(MessagePopup.POSITIVE, "UI_CantTakeLoot_Take_Overcap_Success".Localize("<Name>", item.GetName()));
            }
        },
        "UI_CantTakeLoot_Take_Overcap_OK".Translate(),
        "UI_CantTakeLoot_Take_Overcap_Reject".Translate(),
        IAPManager.GetPremiumItemPrice(IAPManager.OverweightPickUp, GameCurrency.CUBITS_REAL));
}
