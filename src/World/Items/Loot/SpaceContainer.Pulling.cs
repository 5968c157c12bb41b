namespace Vexils.World.Items.Loot;

public sealed partial class SpaceContainer
{
    public void SetMoveTo(Character actor, int step, float speed = 0f)
    {
        if (failedLooters.Contains(actor.id))
            return;

        if (looter is not null)
        {
            Log.Warning(LogCategoryType.HostLog, "Space container already moving to someone");
            return;
        }

        looter = actor;
        stepsLeft = stepsMax;
        if (Sight.IsVisible(this))
            Front.Movie.AddEvent(new SpaceContainerStartMovingEvent(step, this));
    }

    public void Step(int step, bool visible)
    {
        if (!isAlive)
            return;

        if (step == 0)
            currentPath.Clear();

        if (item is null || looter is not { } ship)
            return;

        if (!ship.isAlive || ship.CurrentStar != star)
        {
            ship.PickUpFailed(step, this, false);
            PickupFailed(step, visible);
        }
        else if (ship.ship.FreeSpace() < item.size)
        {
            ship.PickUpFailed(step, this, visible);
            PickupFailed(step, visible);
        }
        else if (GameUtils.Dist(position, ship.Position) < ship.Size / 2 && !lootInProgress)
        {
            HandOver(step, ship, visible);
        }
        else
        {
            MakeStep(step, ship, visible);
        }
    }

    /// <summary>One step of the pull: slow at first, then faster.</summary>
    public void MakeStep(int step, Character ship, bool visible)
    {
        if (!isAlive)
            return;

        for (var waited = 1; stepsLeft == stepsMax && waited < step; waited++)
            currentPath.Add(position);

        if (--stepsLeft < 0)
        {
            looter = null;
            return;
        }

        var offset = ship.Position - position;
        position += (offset - offset * 0.9f * ship.Size) * (stepsMax - stepsLeft) / stepsMax;
        if (visible)
            Front.Movie.SetObjectPosition(this, position);
        else
            currentPath.Add(position);
    }

    public void PickupFailed(int step, bool visible)
    {
        failedLooters.Add(GetLooterId());
        looter = null;
        stepsLeft = 0;
        if (visible)
            Front.Movie.AddEvent(new SpaceContainerResetViewEvent(step, this));
    }

    private void HandOver(int step, Character ship, bool visible)
    {
        if (!ship.TakeLoot(step, this, visible))
        {
            PickupFailed(step, visible);
            return;
        }

        Die();
        if (visible)
            Front.Movie.AddEvent(new RemoveSpaceContainerEvent(step, this));
    }
}
