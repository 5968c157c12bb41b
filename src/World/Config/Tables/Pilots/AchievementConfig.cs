namespace Vexils.World.Config.Tables.Pilots;

/// <summary>
/// How often something has to be done for its achievement. What isn't listed has no count of its own.
/// </summary>
[CompleteByDefault]
public sealed class AchievementConfig : Config<AchievementConfig>
{
    public Achivment[] achivments =
    [
        new(AchievementType.AGENT, 50),
        new(AchievementType.ARCHEOLOGY, 30000),
        new(AchievementType.BLACKHEAD, 200),
        new(AchievementType.HOLEMAN, 500),
        new(AchievementType.MANYFACES, 30),
        new(AchievementType.OLDFAG, 5000000),
        new(AchievementType.PRISON, 10),
        new(AchievementType.SHIELD, 500),
        new(AchievementType.POSTMAN, 10),
        new(AchievementType.PIRATE, 10),
        new(AchievementType.FRY, 10),
        new(AchievementType.DEALER, 5000000),
        new(AchievementType.JUMPER, 500),
        new(AchievementType.DEFENDER, 20),
        new(AchievementType.NEGOCIANT, 15),
        new(AchievementType.CREDITOR, 3),
        new(AchievementType.GUARD, 30),
        new(AchievementType.IRONMAN, 40),
        new(AchievementType.ROCKET, 150),
        new(AchievementType.CONTRABAND, 200),
        new(AchievementType.ASTEROID, 100),
        new(AchievementType.QUEST, 30),
        new(AchievementType.RUINS, 20),
        new(AchievementType.SIDECHANGER, 15),
        new(AchievementType.ENERGY, 250),
        new(AchievementType.SPLINTER, 200),
        new(AchievementType.EXPLORER, 100),
        new(AchievementType.TERRORIST, 30),
        new(AchievementType.COUNTERTERRORIST, 30),
        new(AchievementType.BLUEKILLS, 500),
        new(AchievementType.GREENKILLS, 500),
        new(AchievementType.REDKILLS, 500),
        new(AchievementType.BARDORSLAYER, 50),
        new(AchievementType.HACKER, 100),
        new(AchievementType.DELIVERY, 50),
        new(AchievementType.PRISONBAIL, 30),
        new(AchievementType.ROBBER, 100),
        new(AchievementType.WARRIORKILLS, 100),
        new(AchievementType.DRAIN, 10000),
    ];

    public int GetMaxValue(AchievementType type) =>
        Array.Find(achivments, row => row.type == type).maxValue;
}
