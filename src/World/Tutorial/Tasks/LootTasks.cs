namespace Vexils.World.Tutorial.Tasks;

/// <summary>What floats in space, for whoever has a hook that lifts it and room for it.</summary>
internal sealed class LootTasks : TaskTopic
{
    public override TutorialTask[] All { get; } =
    [
        Loot("LootMinerals", "ContextTask1900_CaptureInSpace", ItemType.Minerals, ("DeastroyAsteroid", 0)),
        Loot("LootNodes", "ContextTask4000_TakeNods", ItemType.Protoplasm, ("KillDominator", 0)),
        Loot("LootUselessItems", "ContextTask4900_CollectUselessitems", ItemType.UselessItem,
            ("KillDominator", 0), ("RepairJammer", 0)),
    ];

    private static TutorialTask Loot(string id, string name, ItemType kind, params (string, int)[] after) => new(id)
    {
        Event = name, After = after,
        Fits = () => IsInSpace && Find(kind) is not null,
        Done = On<PlayerPickedUpItemEvent>(loot => loot.Item.type == kind),
        Next = () => Find(kind) is not { } crate ? null
            : Player.GoingToTakeItem(crate) ? new(SpotName.NextDay)
            : new(SpotName.Loot, crate),
    };

    /// <summary>The one that the player has marked, or else the nearest in sight.</summary>
    private static SpaceContainer? Find(ItemType kind) => Here.itemsDrop
        .Where(crate => crate is { isAlive: true, item: { } loot } && loot.type == kind && Orders.CanLift(loot)
            && Away(crate.Position) < GameUtils.Sqr(Player.RadarRange))
        .MinBy(crate => Player.GoingToTakeItem(crate) ? -1 : Away(crate.Position));
}
