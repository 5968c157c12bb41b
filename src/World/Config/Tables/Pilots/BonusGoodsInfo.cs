namespace Vexils.World.Config.Tables.Pilots;

/// <summary>The goods in the hold of a new player of one class and race.</summary>
public sealed class BonusGoodsInfo
{
    public CharacterType type;
    public RaceType race;
    public ItemType goodsType;
    public int minCount;
    public int maxCount;
}
