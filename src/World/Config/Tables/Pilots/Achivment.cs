namespace Vexils.World.Config.Tables.Pilots;

public record struct Achivment(AchievementType type, int maxValue);
