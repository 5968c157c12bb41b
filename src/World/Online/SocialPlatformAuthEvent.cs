namespace Vexils.World.Online;

public sealed record SocialPlatformAuthEvent(bool Success) : IGameEvent;
