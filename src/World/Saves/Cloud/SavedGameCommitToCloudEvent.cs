namespace Vexils.World.Saves.Cloud;

public sealed record SavedGameCommitToCloudEvent(bool Success) : IGameEvent;
