namespace Vexils.World.Items.Hulls;

// The slots of a hull, and the price that follows from them.
public sealed partial class Hull
{
    public static int HullSlotCount(SlotType slotType, HullType shipType, OwnerType builder, TRurerType rurerType) =>
        shipType == HullType.Rurer
            ? SlotConfig.Instance.GetRurerSlotCount(rurerType, slotType)
            : SlotConfig.Instance.GetSlotCount(builder, shipType, slotType);

    public static int HullCost(int curSize, int Alloy, OwnerType builder, HullType shipTipe)
    {
        var level = GameUtils.PortionInDiapason(Alloy, 1, 8, 1, 8);
        var body = LayoutFactor(builder, shipTipe) * (level * 2000f)
            * (Math.Max(curSize, 250) * 0.01f - 0.006f) * (Math.Max(curSize, 1000) * 0.002f - 0.001f);
        return MyRnd.Round10(Math.Max(curSize, 2000) * 0.0005f * body);
    }

    /// <summary>Holds a number of slots within what any ship may have of that kind.</summary>
    public static int ClampSlots(SlotType slotType, int count) =>
        Math.Min(SlotConfig.Instance.GetSlotMax(slotType), Math.Max(SlotConfig.Instance.GetSlotMin(slotType), count));

    public int SlotCount(SlotType tip, TRurerType rurerType)
    {
        var bonus = BonusConfig.SlotTypeToBonType[(int)tip];
        var count = HullSlotCount(tip, shipType, owner, rurerType);
        count = ClampSlots(tip, count + AkrinBonus(bonus) + ExtraSpecialsBonus(bonus));
        if (SeriesInfo is { } info)
            count = ClampSlots(tip, count + info.mSlotTypeCnt[(int)tip]);

        return HasMicromodule() ? ClampSlots(tip, count + ModuleBonus(bonus)) : count;
    }

    public override int BaseCost() => HullCost(size, techLevel, owner, shipType);

    private static float LayoutFactor(OwnerType builder, HullType shipType)
    {
        if (shipType > HullType.Diplomat)
            return shipType == HullType.Flagman ? 0.05f : 1f;

        var factor = 1f;
        for (var slot = SlotType.Radar; slot <= SlotType.Forsage; slot++)
            factor *= SlotFactor(slot, HullSlotCount(slot, shipType, builder, TRurerType.K0));

        return MathF.Max(factor, 0.2f);
    }

    private static float SlotFactor(SlotType slot, int count) => slot switch
    {
        SlotType.Weapon => GameUtils.PortionInDiapason(count, 2, 5, 0.5f, 1f),
        SlotType.Artefact => GameUtils.PortionInDiapason(count, 0, 4, 0.7f, 1f),
        _ when count > 0 => 1f,
        SlotType.Scaner => 0.9f,
        SlotType.CargoHook => 0.6f,
        SlotType.Forsage => 0.85f,
        _ => 0.7f,
    };
}
