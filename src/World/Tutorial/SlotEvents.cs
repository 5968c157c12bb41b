namespace Vexils.World.Tutorial;

// What the player has on a screen, for the guided first steps.

public sealed record SlotCreatedEvent(Item? Item, SlotType ShipSlotType) : IGameEvent;

public sealed record SlotSelectedEvent(IUIItemSlot Slot, Item? Item, SlotType ShipSlotType, bool IsStorage)
    : IGameEvent;

public sealed record ShopCategorySelectedEvent(ToggleEquipGroups EquipGroup) : IGameEvent;

public sealed record FitCategorySelectedEvent(ToggleEquipGroups EquipGroup) : IGameEvent;
