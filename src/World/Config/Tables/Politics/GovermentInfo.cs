namespace Vexils.World.Config.Tables.Politics;

public sealed class GovermentInfo(string sysName, int[] status, float[] giveQuest, GoodsLikeInfo[] goods)
{
    public string SysName = sysName;
    public string? Name;

    /// <summary>What a revolution to this government does to the planet's relation to a vexil, by standing.</summary>
    public StatusEnumList RevoltChangeRelation = new(status);
    public QuestTypeEnumList GiveQuest = new(giveQuest);
    public GoodsEnumList GoodsLike = new(goods);

    public GovermentInfo()
        : this("", new int[3], new float[5], new GoodsLikeInfo[GoodsConfig.GoodsCount])
    {
    }

    public sealed class StatusEnumList(int[] values)
        : EnumBasedArray<int, StatusType>(values, StatusType.Trader, StatusType.Warrior);

    public sealed class QuestTypeEnumList(float[] values)
        : EnumBasedArray<float, QuestType>(values, QuestType.SendLetter, QuestType.DefShip);

    public sealed class GoodsEnumList(GoodsLikeInfo[] values)
        : EnumBasedArray<GoodsLikeInfo, ItemType>(values, ItemType.Food, ItemType.Narcotics);
}
