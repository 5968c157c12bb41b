namespace Vexils.World.Config.Tables.Specials;

public sealed class UselessItemInfo
{
    public string nodeName = "";
    public StandartCount cost;
    public GoodHashSet<OwnerType> owner = [];
    public GoodHashSet<RurerSeries> rurerSeries = [];
    public int size;
}
