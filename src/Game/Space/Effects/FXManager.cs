using Vexils.Game.Art.Effects;
using Vexils.Game.Sound;
using Vexils.Game.Space.Visuals;

namespace Vexils.Game.Space.Effects;

/// <summary>
/// Shows and sounds what happens to things in space. The end of an effect is reported by the clock, so it comes even
/// when what the effect sat on is gone.
/// </summary>
public sealed class FXManager : Component
{
    public static FXManager? Instance { get => field.OrNull(); private set; }

    public void Shot(ItemType weapon, MovieObject attacker, MovieObject target)
    {
        attacker.gameObject.Spawn(new LaserBeam(target.gameObject));
        SoundManager.PlayWeaponFX(weapon, attacker.Place);
    }

    public void Launch(ItemType weapon, MovieObject missile) => SoundManager.PlayWeaponFX(weapon, missile.Place);

    public void Hit(MovieObject target, Vector3 from)
    {
        target.gameObject.Spawn(new ShieldFlash(from)).Transform.LocalScale = new Vector3(target.Radius);
        SoundManager.PlayInBattle(SFXType.Hit_Shield, target.Place);
    }

    /// <summary>The fire swallows the body; the rest of the visual is the caller's to destroy.</summary>
    public void Explode(MovieObject target, Action? ended = null)
    {
        var fire = target.gameObject.Spawn(new Explosion());
        fire.Transform.LocalScale = new Vector3(target.Radius * 1.2f);
        target.Body.DestroyAfter(Explosion.HullIsGoneAfter);
        if (target is not MovieMissile)
            SoundManager.PlayRandomExplosionFX(target.Place);
        End(fire, ended);
    }

    public void Warp(MovieActor ship, bool isArriving, Action? ended = null)
    {
        SoundManager.Play(isArriving ? SFXType.HyperJumpClose : SFXType.HyperJumpOpen, ship.Place);
        End(ship.Body.Spawn(new WarpJump(ship.Look, isArriving)), ended);
    }

    public void Landing(MovieActor ship, bool isTakingOff, Action? ended = null)
    {
        if (ship is MoviePlayer)
            SoundManager.Play(isTakingOff ? SFXType.TakeOff : SFXType.Landing);
        End(ship.Body.Spawn(new Touchdown(ship.Look, isTakingOff)), ended);
    }

    public void Droid(MovieObject ship) => ship.gameObject.Spawn(new Spark(Palette.Friendly));

    public void Resurrection(MovieObject ship) =>
        ship.gameObject.Spawn(new Spark(Palette.Gold)).Transform.LocalScale = new Vector3(3);

    public void PickUp(MovieObject loot, MovieObject? taker)
    {
        Object.Spawn(new Spark(Palette.Credits), loot.Place);
        if (taker is MoviePlayer)
            SoundManager.Play(SFXType.Loot);
    }

    protected override void OnCreated() => Instance = this;

    private void End(Effect effect, Action? ended)
    {
        if (ended is not null)
            Delay(effect.Duration, ended);
    }
}
