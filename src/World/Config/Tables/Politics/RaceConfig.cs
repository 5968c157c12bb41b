namespace Vexils.World.Config.Tables.Politics;

/// <summary>The science, markets and politics of each race.</summary>
[CompleteByDefault]
public sealed class RaceConfig : Config<RaceConfig>
{
    public TRaceInfo[] mRace =
    [
        new()
        {
            kInvention = 0.85f,
            StartBonusInvention = 5,
            Goods = Likes(
                [0.85f, 1.1f, 1.15f, 0.85f, 0.87f, 1.1f, 1.2f, 0.95f],
                [1.1f, 1.1f, 0.5f, 0.4f, 0.7f, 0.1f, 0.8f, 0.2f]),
            PossibleGoverment = [10, 30, 50, 90, 95],
            ProbabilityRevolution = 0.002f,
            kRelationsToStatus = [0.7f, 1.1f, 1.5f],
            RelationsToPitate = 60,
        },
        new()
        {
            kInvention = 0.95f,
            StartBonusInvention = 6,
            Goods = Likes(
                [0.95f, 1.05f, 1.07f, 1.15f, 0.95f, 1.5f, 1.1f, 0.95f],
                [1.2f, 1, 0.9f, 1.2f, 0.8f, 1.1f, 0.8f, 0.6f]),
            PossibleGoverment = [20, 40, 70, 85, 90],
            ProbabilityRevolution = 0.006f,
            kRelationsToStatus = [1.1f, 1.5f, 0.8f],
            RelationsToPitate = 80,
        },
        new()
        {
            kInvention = 1,
            StartBonusInvention = 7,
            Goods = Likes(
                [1, 1, 1, 1, 1, 1, 1, 1],
                [1, 1.5f, 1, 1, 1, 0.8f, 1, 1]),
            PossibleGoverment = [10, 30, 40, 60, 80],
            ProbabilityRevolution = 0.004f,
            kRelationsToStatus = [1, 0.9f, 1.2f],
            RelationsToPitate = 45,
        },
        new()
        {
            kInvention = 1.1f,
            StartBonusInvention = 8,
            Goods = Likes(
                [1.05f, 0.85f, 0.87f, 1, 1.15f, 1.15f, 0.9f, 1.1f],
                [0.7f, 0.9f, 1.4f, 0.8f, 0.5f, 0.4f, 0.4f, 0.5f]),
            PossibleGoverment = [5, 10, 15, 30, 70],
            ProbabilityRevolution = 0.003f,
            kRelationsToStatus = [1.1f, 0.7f, 1],
            RelationsToPitate = 35,
        },
        new()
        {
            kInvention = 1.15f,
            StartBonusInvention = 9,
            Goods = Likes(
                [1.1f, 0.8f, 0.8f, 0.85f, 1.1f, 0.9f, 0.58f, 1.15f],
                [0.5f, 0.5f, 0.8f, 0.5f, 0.3f, 0.3f, 0.1f, 0.4f]),
            PossibleGoverment = [5, 10, 15, 30, 70],
            ProbabilityRevolution = 0.003f,
            kRelationsToStatus = [1.1f, 0.7f, 1],
            RelationsToPitate = 35,
        },
    ];

    public TRaceInfo RaceInfo(RaceType r) => mRace[(int)r];

    private static TLikeGoodsInfo[] Likes(float[] costs, float[] counts) =>
        [.. costs.Zip(counts, (cost, count) => new TLikeGoodsInfo(cost, count))];
}
