namespace Vexils.World.Saves.Cloud;

public sealed record SocialPlatformAuthEvent(bool Success) : IGameEvent;
