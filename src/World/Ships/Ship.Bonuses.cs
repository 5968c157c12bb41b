namespace Vexils.World.Ships;

// What modules and artefacts add to the ship's values.
public sealed partial class Ship
{
    private static ArtefactConfig Arts => ArtefactConfig.Instance;

    /// <summary>The ship's points of one kind, less what a magnetic effect takes.</summary>
    public int CalcSpecialBonus(BonusItem b)
    {
        var points = storage.GetBonusValue(b);
        var lossPerUnit = b switch
        {
            BonusItem.Radar => 100,
            BonusItem.WRadius => 10,
            BonusItem.Scan or BonusItem.Def => 1,
            _ => 0,
        };
        return lossPerUnit == 0 || Effects.IsEmpty
            ? points
            : points - lossPerUnit * Math.Max(0, Maths.Round(GetStatusEffectStrength(StatusEffectType.Magnetic)));
    }

    /// <summary>The points that the item would bring to this ship.</summary>
    public int CalculateBonus(BonusItem b, Equipment eq) =>
        eq.HasAkrin() && RacialRestriction(eq.special) ? 0 : eq.CalcSpecialBonus(b);

    public bool IsArtefactExplotable(ItemType t) => storage.IsArtefactExplotable(t);

    public bool ArtefactExBoost(ItemType t, Equipment? eq = null) => storage.ArtefactExBoost(t, eq);

    public int ArtefactExBoostValue(ItemType itemType, Equipment? eq = null) =>
        storage.ArtefactExBoostValue(itemType, eq);

    /// <summary>The ship's points as they would be with the item fitted.</summary>
    internal int PointsWith(Equipment eq, BonusItem kind) =>
        CalcSpecialBonus(kind) + (!eq.explotable && eq.HasAkrin() ? CalculateBonus(kind, eq) : 0);

    /// <summary>What a working artefact of that kind adds; 0 without one.</summary>
    internal int ArtefactGain(ItemType kind, int gain, int boost, Equipment? eq = null) =>
        IsArtefactExplotable(kind) ? gain + ArtefactExBoostValue(kind, eq) * boost : 0;

    /// <summary>How many points more the ship would have in that hull than in its own.</summary>
    private int PointsGained(Hull hull, BonusItem kind) =>
        hull == propHull ? 0 : CalculateBonus(kind, hull) - CalculateBonus(kind, propHull);

    /// <summary>By how much a working artefact of that kind multiplies; 1 without one.</summary>
    private float ArtefactFactor(ItemType kind, float factor, float boost, Equipment? eq = null) =>
        IsArtefactExplotable(kind) ? factor + ArtefactExBoostValue(kind, eq) * boost : 1f;
}
