namespace Vexils.World.Config.Tables.Pilots;

/// <summary>What a new player of each class and race starts with.</summary>
public sealed class PlayerConfig : Config<PlayerConfig>
{
    public MoralInfo[] MoralList = [];
    public BonusGoodsInfo[] bonusGoodsInfo = [];

    /// <summary>Row class + 5 * race; the last row is the debug ship.</summary>
    public PlayerStartSetting[] playerStartSettings = [];
    public BonusInfo[] BonusInfoList = [];
    public Rgba[] ShipColorsList = [];
    public int intervalActorTalksToPlayer = 1;

    /// <summary>What the first hull is worth, as a share of its list price.</summary>
    public float firstHullWorth = 1;

    public Rgba[] ShipColors => [.. ShipColorsList];

    public MoralInfo GetMoralInfo(CharacterType type) =>
        Array.Find(MoralList, row => row.Name == type.ToString()) ?? new MoralInfo();

    public BonusGoodsInfo GetBonusGoodsInfo(CharacterType type, RaceType race) =>
        Array.Find(bonusGoodsInfo, row => row.type == type && row.race == race) ?? new BonusGoodsInfo();

    public BonusInfo GetBonusInfo(ItemType type) =>
        Array.Find(BonusInfoList, row => row.Type == type) ?? new BonusInfo();

    public PlayerStartSetting PlayerStartSettings(int index) => playerStartSettings[index];
}
