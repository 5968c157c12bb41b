namespace Vexils.World.Ai.Brains;

public abstract partial class NormalShipAI
{
    private bool CanCollect => actor.HasWorkingHook && actor.speed >= 1;

    public bool ItemInCargohookRange(SpaceContainer item) => actor.HookReaches(item);

    /// <summary>Marks the loot that the hook reaches without leaving the course.</summary>
    public void TakeNearbyItems()
    {
        if (!CanCollect || actor.ship.CargoHook is not { } hook)
            return;

        float radius = actor.ship.CalculateCargohookRadiusSelf();
        foreach (var drop in CurrentStar.itemsDrop)
        {
            if (UnclaimedItem(drop, radius) is { } item && item.GetSize() < hook.pickUpSize)
                MarkForPickUp(drop);
        }
    }

    /// <summary>
    /// Marks the loot in reach, and goes after the nearest of what lies within so many days of flight.
    /// </summary>
    public void SeekItemsInSpaceAndTakeIt(int maxTurns)
    {
        if (CurrentStar.itemsDrop.Count == 0 || !CanCollect)
            return;

        float radius = actor.ship.CalculateCargohookRadiusSelf() + Maths.Max(0, maxTurns * actor.ship.Speed());
        int largest = Maths.Min(actor.ship.CalculateCargohookPowerSelf(), actor.ship.FreeSpace());
        SpaceContainer? nearest = null;
        float least = float.MaxValue;
        foreach (var drop in CurrentStar.itemsDrop)
        {
            if (UnclaimedItem(drop, radius) is not { } item || item.GetSize() > largest || !WantsItem(item))
                continue;

            float distance = GameUtils.Dist2(actor.Position, drop.Position);
            if (ItemInCargohookRange(drop))
                MarkForPickUp(drop);
            else if (distance < least && CanFlyTo(drop.Position))
                (nearest, least) = (drop, distance);
        }

        if (nearest is not null)
        {
            MarkForPickUp(nearest);
            SetNewGlobalTask(new TakeLootTask(nearest));
        }
    }

    protected virtual bool WantsItem(Item item) => true;

    /// <summary>No path leads past the rim or into the star, and a ship bound there would circle for ever.</summary>
    private bool CanFlyTo(Vector2 point) =>
        point.Length() > CurrentStar.propSafeRadius && point.Length() < CurrentStar.diametr * GameConst.elf2scene / 2;

    /// <summary>Neither a partner nor a drone clears away the bomb that its leader has just laid.</summary>
    private bool IsTrapOfLeader(Item? item) =>
        item is ArtefactBomb { actorOwner: { } layer } && layer != actor && layer == actor.Leader;

    /// <summary>What the player has bought and put down is no loot for a partner. A drone brings it back.</summary>
    private bool IsCargoOfLeader(Item? item) => item is Goods { paid: > 0 } && actor.masterPartner is Player;

    /// <summary>
    /// The container's item, if it lies within the radius and this actor is not pulling it already. What a story has
    /// laid out is for those whom it concerns, and what the player wants is not for his company.
    /// </summary>
    private Item? UnclaimedItem(SpaceContainer drop, float radius) =>
        GameUtils.Dist2(actor.Position, drop.Position) < radius * radius && drop.GetLooterId() != actor.id
            && drop.item?.FScriptItem is null && !IsTrapOfLeader(drop.item) && !IsCargoOfLeader(drop.item)
            && (actor.Leader as Player)?.GoingToTakeItem(drop) != true
            ? drop.item
            : null;
}
