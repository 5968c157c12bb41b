namespace Vexils.World.Tutorial;

/// <summary>Whatever shows one item on a screen, as the guided first steps see it.</summary>
public interface IUIItemSlot
{
    Item? propItem { get; }

    /// <summary>The item lies in the player's hold.</summary>
    bool itemInStorage { get; }

    /// <summary>The place of a ship that it stands for; none for a row of a list.</summary>
    SlotType ShipSlotType { get; }
}
