namespace Vexils.World.Config.Tables.Trade;

/// <summary>What stations sell, are built of and charge. Tables have one row a kind, from the vexil centre.</summary>
public sealed class StationConfig : Config<StationConfig>
{
    public float SBWorkPercent = 0.01f;
    public int TimeForChangeEquipmentsInEquipmentShop = 7;
    public int TimeForCreateDifferentSituationInPlanet = 30;
    public int TimeClearOldPlanetNews = 30;
    public int MaxCountPlanetNews = 9;
    public int MaxCountPlayerNews = 100;

    public byte[][] mRuinsCreateEquipments = [];
    public byte[][] ruinsLevelBonuses = [];
    public byte[][] ruinShopHullTypes = [];
    public byte[][] ruinShopFavHullTypes = [];

    public GoodsLikeInfoArray[] ruinsLikeGoods =
    [
        new("Vexil Center", GoodsConfig.Likes(
            [1, 1, 1, 1, 0.8f, 1, 1, 0.5f],
            [0.05f, 0.1f, 0.1f, 0.15f, 0.1f, 0.1f, 0.1f, 0.01f])),
        new("Pirate Base", GoodsConfig.Likes(
            [0.9f, 1, 1, 1, 0.8f, 0.9f, 0.9f, 0.9f],
            [0.15f, 0.1f, 0.2f, 0.05f, 0.15f, 0.1f, 0.3f, 0.2f])),
        new("Warrior Base", GoodsConfig.Likes(
            [1.1f, 1, 0.4f, 1, 1, 1, 0.8f, 0.5f],
            [0.1f, 0.05f, 0.1f, 0.05f, 0.05f, 0.05f, 0.3f, 0.01f])),
        new("Science Base", GoodsConfig.Likes(
            [1, 1, 0.8f, 0.8f, 1, 1.1f, 1, 0.5f],
            [0.05f, 0.05f, 0.1f, 0.05f, 0.05f, 0.05f, 0.1f, 0.01f])),
        new("Business Center", GoodsConfig.Likes(
            [0.9f, 1, 0.9f, 1.1f, 0.8f, 0.9f, 1, 1.1f],
            [0.1f, 0.1f, 0.3f, 0.1f, 0.1f, 0.1f, 0.2f, 0.1f])),
        new("Medical Center", GoodsConfig.Likes(
            [0.8f, 0.8f, 1, 1, 0.8f, 0.9f, 0.9f, 0.7f],
            [0.2f, 0.2f, 0.3f, 0.05f, 0.05f, 0.15f, 0.2f, 0.2f])),
        new("Dominion", GoodsConfig.Likes(
            [1.1f, 1.1f, 0.9f, 1, 0.8f, 0.9f, 0.8f, 0.8f],
            [0.05f, 0.05f, 0.25f, 0.1f, 0.15f, 0.1f, 0.3f, 0.25f])),
    ];

    public int[][] spaceBaseHullParams = [];
    public int[][] spaceBaseDefGenParams = [];
    public int[][] spaceBaseDroidParams = [];
    public int[][] spaceBaseWeaponParams = [];
    public RaceType[][] spaceBaseRace = [];
    public ItemType[][] spaceBaseWeaponType = [];

    public float kRepairEqInPB = 0.84f;
    public float kRepairArtInSB = 0.84f;
    public float kRepairInWBMin = 0.9f;
    public float kRepairInWBMax = 0.2f;

    // The bank of the business centres.
    public int BKCriticalDebt = 3;
    public float BKkMinMoneyAdd = 1.1f;
    public float BKkAveMoneyAdd = 1.15f;
    public float BKkMaxMoneyAdd = 1.2f;
    public int BKkDepositUseDay = 30;
    public int BKkDepositPercentMin = 1;
    public int BKkDepositPercentMax = 7;
    public int BKkDepositPercentPeriod = 12;
    public int BKkDepositPrizePeriod = 365;
    public float BKkDepositPrizeCostMin = 0.1f;
    public float BKkDepositPrizeCostMax = 1;
    public int BKkDepositPrizeChanceStart = 30;
    public int BKkDepositPrizeChancePlus = 10;
    public int[] investmentDay = [100, 400, 300, 200, 350, 250, 150, 220, 40, 50, 70, 80];

    public int BaseNodCurInStart = 200;
    public int minBaseNodForWorkNod = 100;
    public int maxBaseNodForWorkNod = 2000;

    public int InvestmentDay(Investment i) => investmentDay[(int)i];

    public GoodsLikeInfo[] GetGoodsLikeInfo(TShipType ruinType) => ruinsLikeGoods[Row(ruinType)].array;

    public byte GetRuinsCreateEquipments(TShipType shipType, ItemType itemType) =>
        mRuinsCreateEquipments[Row(shipType)][itemType - ItemType.Hull];

    public byte GetRuinsLevelBonus(TShipType ruinType, ItemType itemType) =>
        ruinsLevelBonuses[Row(ruinType)][itemType - ItemType.FuelTank];

    public bool IsInShopHullType(TShipType ruinType, HullType shipType) =>
        ruinShopHullTypes[Row(ruinType)].Contains((byte)shipType);

    public bool IsFavHullType(TShipType ruinType, HullType hullShipType) =>
        ruinShopFavHullTypes[Row(ruinType)].Contains((byte)hullShipType);

    /// <summary>The clan may attack every station but its own, everybody else only the clan's.</summary>
    public bool CanAttackStation(OwnerType attacker, TShipType stationShipType) =>
        (stationShipType is TShipType.PirateBase or TShipType.Dominion) != (attacker == OwnerType.PirateClan);

    private static int Row(TShipType station) => station - GameConst.RuinFirstInList;

    public sealed record GoodsLikeInfoArray(string Name, GoodsLikeInfo[] array);
}
