namespace Vexils.World.Config.Tables.Outfit;

/// <summary>
/// How many slots a hull has. A row counts fuel tanks, engine, radar, scanner, repair robot, cargo hook, defence
/// generator, weapons, artefacts, overdrive and none; a table has one row for each builder.
/// </summary>
[CompleteByDefault]
public sealed class SlotConfig : Config<SlotConfig>
{
    public byte[] mSlotTypeMin = [1, 1, 0, 0, 0, 0, 0, 1, 0, 0, 0];
    public byte[] mSlotTypeMax = Full(overdrive: 1);

    public byte[][] mVexilSlotCnt = ByBuilder(
        [1, 1, 1, 1, 1, 1, 1, 4, 2, 0, 0],
        [1, 1, 1, 1, 1, 1, 1, 3, 2, 0, 0],
        [1, 1, 1, 1, 1, 1, 1, 3, 3, 1, 0],
        [1, 1, 1, 1, 1, 1, 1, 3, 4, 1, 0],
        [1, 1, 1, 1, 1, 1, 1, 3, 3, 0, 0]);

    public byte[][] mWarriorSlotCnt = ByBuilder(
        [1, 1, 1, 1, 0, 0, 1, 5, 1, 0, 0],
        [1, 1, 1, 1, 0, 1, 1, 4, 0, 1, 0],
        [1, 1, 1, 1, 1, 0, 1, 4, 1, 1, 0],
        [1, 1, 1, 1, 1, 0, 1, 4, 0, 1, 0],
        [1, 1, 1, 1, 1, 1, 1, 3, 1, 1, 0]);

    public byte[][] mPirateSlotCnt = ByBuilder(
        [1, 1, 1, 1, 0, 1, 1, 4, 2, 1, 0],
        [1, 1, 1, 1, 1, 1, 0, 5, 3, 1, 0],
        [1, 1, 1, 1, 1, 1, 1, 4, 1, 1, 0],
        [1, 1, 1, 1, 1, 1, 0, 3, 2, 0, 0],
        [1, 1, 1, 1, 1, 1, 1, 3, 3, 1, 0]);

    public byte[][] mTransportSlotCnt = ByBuilder(
        [1, 1, 1, 0, 0, 1, 0, 3, 0, 0, 0],
        [1, 1, 1, 0, 1, 1, 1, 2, 1, 0, 0],
        [1, 1, 1, 0, 1, 1, 0, 2, 0, 0, 0],
        [1, 1, 1, 0, 1, 1, 1, 2, 0, 0, 0],
        [1, 1, 1, 0, 1, 1, 1, 2, 0, 0, 0]);

    public byte[][] mLinerSlotCnt = ByBuilder(
        [1, 1, 1, 0, 1, 0, 1, 4, 0, 0, 0],
        [1, 1, 1, 0, 1, 0, 1, 4, 0, 0, 0],
        [1, 1, 1, 0, 1, 0, 0, 4, 0, 0, 0],
        [1, 1, 1, 1, 1, 0, 0, 3, 2, 0, 0],
        [1, 1, 1, 1, 0, 0, 0, 3, 2, 0, 0]);

    public byte[][] mDiplomatSlotCnt = ByBuilder(
        [1, 1, 1, 1, 1, 1, 1, 4, 1, 0, 0],
        [1, 1, 1, 1, 1, 1, 0, 3, 1, 1, 0],
        [1, 1, 1, 1, 1, 0, 1, 2, 1, 1, 0],
        [1, 1, 1, 1, 1, 0, 1, 3, 1, 1, 0],
        [1, 1, 1, 1, 1, 0, 1, 2, 3, 0, 0]);

    public byte[] mZavudidozoziSlotCnt = [1, 1, 0, 0, 1, 1, 1, 5, 4, 0, 0];
    public byte[][] mRuinSlotCnt = [.. Enum.GetValues<OwnerType>().Select(_ => Full(overdrive: 0))];

    /// <summary>One row for each kling type.</summary>
    public byte[][] mRurerSlotCnt =
        [.. Enum.GetValues<TRurerType>().Select(type => Full(type == TRurerType.K7 ? (byte)1 : (byte)0))];
    public byte[] mASTSlotCnt = Full(overdrive: 1);
    public byte[] mFlagmanSlotCnt = Full(overdrive: 0);

    public byte GetSlotMin(SlotType type) => mSlotTypeMin[(int)type];

    public byte GetSlotMax(SlotType type) => mSlotTypeMax[(int)type];

    /// <summary>Zero for kling hulls, which are asked by <see cref="GetRurerSlotCount"/>.</summary>
    public byte GetSlotCount(OwnerType owner, HullType hullType, SlotType slot) =>
        RowOf((int)owner, hullType)?[(int)slot] ?? 0;

    public byte GetRurerSlotCount(TRurerType rurerType, SlotType slot) => mRurerSlotCnt[(int)rurerType][(int)slot];

    private byte[]? RowOf(int builder, HullType hullType) => hullType switch
    {
        HullType.Vexil => mVexilSlotCnt[builder],
        HullType.Warrior => mWarriorSlotCnt[builder],
        HullType.Pirate => mPirateSlotCnt[builder],
        HullType.Transport => mTransportSlotCnt[builder],
        HullType.Liner => mLinerSlotCnt[builder],
        HullType.Diplomat => mDiplomatSlotCnt[builder],
        HullType.Zavudidozozi => mZavudidozoziSlotCnt,
        HullType.SpaceBase => mRuinSlotCnt[builder],
        HullType.AST => mASTSlotCnt,
        HullType.Flagman => mFlagmanSlotCnt,
        _ => null,
    };

    private static byte[] Full(byte overdrive) => [1, 1, 1, 1, 1, 1, 1, 5, 4, overdrive, 0];

    private static byte[] OfOtherBuilders() => [1, 1, 1, 1, 1, 1, 1, 4, 4, 1, 0];

    private static byte[][] ByBuilder(params byte[][] races) =>
        [.. races, OfOtherBuilders(), OfOtherBuilders(), OfOtherBuilders()];
}
