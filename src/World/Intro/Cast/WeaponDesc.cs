namespace Vexils.World.Intro.Cast;

/// <summary>A weapon of a ship in the battle. Below 0 its damage and range are those of its kind.</summary>
public sealed class WeaponDesc
{
    public ItemType Type = ItemType.LaserManufactured;
    public int Damage = -1;
    public int Radius = -1;

    internal void Fit(Ship ship, int techLevel, OwnerType maker)
    {
        var weapon = ship.AddWeapon(Type, 1, techLevel, maker);
        if (Damage >= 0)
            (weapon.minDamage, weapon.maxDamage) = (Damage, Damage);
        if (Radius >= 0)
            weapon.radius = Radius;
    }
}
