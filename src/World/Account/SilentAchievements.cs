namespace Vexils.World.Account;

public sealed class SilentAchievements : IAchievementService;
