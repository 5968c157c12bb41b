namespace Vexils.World.Players;

// What came into the player's hold, left it or changed in it.

/// <param name="Item">None when more than one thing may have changed.</param>
public sealed record PlayerHoldChangedEvent(Item? Item, bool Added) : IGameEvent;

public sealed record PlayerPickedUpItemEvent(Item Item) : IGameEvent;

public sealed record PlayerThrewOutItemEvent(Item Item) : IGameEvent;

public sealed record PlayerBoughtItemEvent(Item Item) : IGameEvent;

public sealed record PlayerSoldItemEvent(Item Item, bool Explotable) : IGameEvent;

public sealed record PlayerTookExploredItemsEvent(Item Item) : IGameEvent;

public sealed record PlayerRepairEvent(bool All) : IGameEvent;

public sealed record PlayerRepairItemEvent(Equipment Equipment) : IGameEvent;

/// <param name="IsBought">It came straight from the shelf of a shop.</param>
public sealed record PlayerFitEvent(Equipment? EquipedItem, Equipment? UnEquipedItem, bool IsBought = false)
    : IGameEvent;

public sealed record PlayerUpgradeItemEvent(Equipment Item, UpgradeItemFeature Feature, SpecialistLevel SpecialistLevel)
    : IGameEvent;

public sealed record MicromoduleInstalledEvent(MicroModule Micromodule, Equipment Equipment) : IGameEvent;

public sealed record PlayerEquipmentPackEvent(Equipment Item) : IGameEvent;

public sealed record EquipmentPackFailedEvent : IGameEvent;
