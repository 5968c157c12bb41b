namespace Vexils.World.Config.Tables.Politics;

/// <summary>What each form of government does to relations, quests and the market.</summary>
[CompleteByDefault]
public sealed class GovermentConfig : Config<GovermentConfig>
{
    public GovermentEnumList GovermentList = new(
    [
        new("Anarchy", [-30, 30, 0], [0.2f, 0.6f, 0.8f, 0.1f, 0.3f], GoodsConfig.Likes(
            [1, 1, 1, 1.1f, 0.8f, 0.8f, 1.1f, 0.9f],
            [0.7f, 0.7f, 0.7f, 1, 0.8f, 1, 1, 1])),
        new("Dictatorship", [-40, 20, 20], [0.2f, 0.7f, 0.8f, 0.2f, 0.5f], GoodsConfig.Likes(
            [1, 1, 1, 1, 0.9f, 0.9f, 1, 0.9f],
            [0.7f, 0.7f, 0.7f, 1, 1, 0.9f, 0.9f, 0.9f])),
        new("Monarchy", [-10, 0, 10], [0.2f, 0.5f, 0.8f, 0.5f, 0.8f], GoodsConfig.Likes(
            [1, 1, 1, 1, 1, 1, 1, 1],
            [0.9f, 1, 1, 1, 1, 0.8f, 0.8f, 0.8f])),
        new("Republic", [10, -20, 0], [0.2f, 0.3f, 0.8f, 0.7f, 0.9f], GoodsConfig.Likes(
            [1, 1, 1, 1, 1.1f, 1, 1, 1.1f],
            [1, 1, 1, 1, 1, 0.8f, 0.7f, 0.7f])),
        new("Democracy", [15, -30, 0], [0.2f, 0.3f, 0.8f, 0.7f, 0.9f], GoodsConfig.Likes(
            [1, 1, 1, 1, 1.1f, 1, 1, 1.1f],
            [1, 1, 1, 1, 1, 0.8f, 0.5f, 0.6f])),
    ]);

    public GovermentInfo GetInfo(GovermentType gov) => GovermentList[gov];

    public sealed class GovermentEnumList(GovermentInfo[] values)
        : EnumBasedArray<GovermentInfo, GovermentType>(values, GovermentType.Anarchy, GovermentType.Democracy);
}
