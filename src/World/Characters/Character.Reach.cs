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

    public float MaxWeaponRadius() => SoundWeaponRadii().Max();

    public float MinWeaponRadius() => SoundWeaponRadii().Min();

    private IEnumerable<float> SoundWeaponRadii() => ship.GetEquipedWeapons()
        .Where(static weapon => !weapon.broken).Select(ship.WeaponRangeScene).DefaultIfEmpty();
}
