/*
 * Gives an artefact its kind, owner, size and price, and finds its name and description by the
 * kind. Init reads the kind's data from ArtefactConfig, lets the size follow the player's hull and
 * the price the galaxy's tech level, and then scales both by difficulty. GetRandomArtefact only
 * draws a kind and leaves the making to the item service.
 */
namespace Vexils.World.Items.Artefacts;

/// <summary>A rare find. Most kinds work by being fitted: the ship's values look for them.</summary>
public class Artefact : Equipment
{
    public Artefact() : base(ItemClass.Artefact) { }

    protected Artefact(ItemClass itemClass, ItemType type) : base(itemClass, type) { }

    public static Artefact? GetRandomArtefact(int r, OwnerType owner)
    {
        var kinds = ItemConfig.Instance.Artefacts;
        // The draw starts at 1, so the kind at index 0 is left out.
        return ServiceLocator.Get<IItemService>().CreateArtefact(kinds[MyRnd.Rnd(1, kinds.Length - 1, r)], owner);
    }

    public virtual void Init(OwnerType owner, ItemType type)
    {
        this.type = type;
        this.owner = owner;
        var galaxy = Galaxy.Instance;
        var data = ArtefactConfig.Instance.GetInitData(type);

        size = EquipmentConfig.Instance.ItemAverageSize(type);
        // Without a player, ship or hull the average size stands, and only the difficulty below
        // changes it.
        if (GameController.Instance.player?.ship?.propHull is { } hull)
            size += Maths.Round(OwnAmount((data.ks1, data.ks2), 317847) * GrowthWith(hull, data.ksm1, data.ksm2));

        // The base price is drawn between cost1 and cost2, seeded from idCounter. A tech level of
        // 4 multiplies it by kc1, one of 8 by kc2.
        var price = MyRnd.Round10(MyRnd.Rnd(data.cost1, data.cost2, idCounter + 135671)
            * GameUtils.PortionInDiapason(galaxy.techLevel, 4, 8, data.kc1, data.kc2));
        // Comes after the growth with the hull, so the difficulty scales the whole size and not
        // just the average.
        size = Maths.Round(size * galaxy.DifficultyInfo(DifficultyItem.dTech).UniversalLow);
        propCost = MyRnd.Round10(price * galaxy.DifficultyInfo(DifficultyItem.dTrade).UniversalLow);
        CalcFragility();
    }

    public override string GetName() => $"Artefacts_{GameConst.ItemSysName[(int)type]}_Name".Translate();

    public override string GetDescription() => $"Artefacts_{GameConst.ItemSysName[(int)type]}_Text".Translate();

    /// <summary>Artefacts grow with the player's hull, so that they never become too easy to carry.</summary>
    private static float GrowthWith(Hull hull, float inSmallHull, float inLargeHull)
    {
        var items = ItemConfig.Instance;
        var average = EquipmentConfig.Instance.AverageHull;
        // A hull of average times the size at MaxSizeIndex times 1.5 gets inSmallHull, and one of
        // average times the size at index 0 gets inLargeHull.
        return GameUtils.PortionInDiapason(hull.size,
            average * items.Size[items.MaxSizeIndex] * 1.5f, average * items.Size[0], inSmallHull, inLargeHull);
    }
}
