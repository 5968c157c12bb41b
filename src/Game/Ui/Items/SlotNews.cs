namespace Vexils.Game.Ui.Items;

internal static class SlotNews
{
    /// <summary>The guided first steps wait for the player to choose something.</summary>
    public static void TellOfChoice(this IUIItemSlot slot) =>
        EventManager.FireEvent(new SlotSelectedEvent(slot, slot.propItem, slot.ShipSlotType, slot.itemInStorage));
}
