namespace Vexils.World.Ships.Storage;

public sealed partial class ShipStorage
{
    public int GetBonusValue(BonusItem bonusItem) => bonuses[(int)bonusItem] + GetSpecialScriptBonus(bonusItem);

    public int GetSpecialScriptBonus(BonusItem bonusItem)
    {
        for (var i = 0; i < specialBonuses?.Count; i++)
        {
            if (specialBonuses[i].BonusType == bonusItem)
                return specialBonuses[i].BonusValue;
        }

        return 0;
    }

    /// <summary>
    /// The points of one kind, counted afresh over the hull and the unbroken devices and artefacts in use.
    /// </summary>
    public int CalculateBonus(BonusItem bonusItem) => equipmentList
        .Where(item => item is not Weapon && !item.broken && (item.explotable || item == propHull))
        .Sum(item => item.CalcSpecialBonus(bonusItem));

    public void RecalculateBonuses()
    {
        for (var kind = 0; kind < bonuses.Length; kind++)
            bonuses[kind] = CalculateBonus((BonusItem)kind);
    }

    public void AddEqBonus(Equipment eq) => CountBonuses(eq, +1);

    public void RemoveEqBonus(Equipment eq) => CountBonuses(eq, -1);

    public bool SetAkrin(int special, Equipment eq) => Rebuild(eq, item => Equipment.SpecialToEquipment(special, item));

    public bool SetMicromodule(int mm, Equipment eq) => Rebuild(eq, item => Equipment.SetMicromoduleToEquip(mm, item));

    /// <summary>
    /// Changes the modules of an item aboard and keeps the bonus sums, the slots and the space right.
    /// </summary>
    public bool Rebuild(Equipment eq, Func<Equipment, bool> change)
    {
        var sign = IsEquiped(eq) ? 1 : 0;
        CountBonuses(eq, -sign);
        var changed = change(eq);
        CountBonuses(eq, sign);
        if (eq == propHull)
            RefreshSlots();

        CalculateSpace();
        return changed;
    }

    private void CountBonuses(Equipment eq, int sign)
    {
        if (!eq.HasAkrin() && !eq.HasMicromodule())
            return;

        // Most kinds are zero in any one module, and a refit comes by here for every item it looks at.
        var first = Equipment.ModuleInfo(eq.HasAkrin() ? eq.special : eq.micromodule).mBonus;
        var second = eq.HasMicromodule() ? Equipment.ModuleInfo(eq.micromodule).mBonus : first;
        for (var kind = 0; kind < bonuses.Length; kind++)
        {
            if ((first[kind] | second[kind]) != 0 || eq.extraSpecials is not null)
                bonuses[kind] += sign * eq.CalcSpecialBonus((BonusItem)kind);
        }
    }
}
