namespace Vexils.World.Characters;

// How far the guns carry: one answer for the circle on the screen, for the minds and for the shots.
public partial class Character
{
    public bool IsInReach(Weapon weapon, ITargetObject target) =>
        GameUtils.Dist(Position, target.Position) <= ship.WeaponRangeScene(weapon);

    /// <summary>Whether the two may still come within range of each other before the day is over.</summary>
    public bool MayReachToday(Weapon weapon, ITargetObject target) =>
        GameUtils.Dist(Position, target.Position)
            <= ship.WeaponRangeScene(weapon) + ship.Speed() + target switch
            {
                Character other => other.ship.Speed(),
                Missile missile => missile.speed,
                Asteroid asteroid => asteroid.propSpeed,
                _ => 0,
            };

    public float MaxWeaponRadius() => SoundWeaponRadii().Max;

    public float MinWeaponRadius() => SoundWeaponRadii().Min;

    /// <summary>Both are 0 without a weapon that works.</summary>
    private (float Min, float Max) SoundWeaponRadii()
    {
        float min = float.MaxValue;
        float max = 0;
        foreach (var weapon in ship.GetEquipedWeapons())
        {
            if (weapon.broken)
                continue;

            float radius = ship.WeaponRangeScene(weapon);
            min = Math.Min(min, radius);
            max = Math.Max(max, radius);
        }

        return (Math.Min(min, max), max);
    }
}
