using Vexils.Game.Art.Effects;
using Vexils.Game.Art.Effects.Shots;
using Vexils.Game.Sound;
using Vexils.Game.Space.Visuals;

namespace Vexils.Game.Space.Effects;

/// <summary>
/// Shows and sounds what happens to things in space. The end of an effect is reported by the clock, so it comes even
/// when what the effect sat on is gone.
/// </summary>
public sealed class FXManager : Component
{
    /// <summary>How far a shot may miss the middle of its target, in the target's radii.</summary>
    private const float Jitter = .35f;

    /// <summary>The blows of this frame. The world tells of the damage first and of the shot after it.</summary>
    private readonly List<(MovieObject Target, Vector3 From)> hits = [];

    /// <summary>The seconds that this frame's shots need to their targets.</summary>
    private readonly Dictionary<MovieObject, float> flights = [];

    private FightMusic fight = null!;

    public static FXManager? Instance { get => field.OrNull(); private set; }

    public void Shot(ItemType weapon, MovieObject attacker, MovieObject target)
    {
        if (ShotStyles.Of(weapon) is not { } style)
            return;

        var miss = Luck.Towards(Random.Shared.NextSingle() * MathF.Tau) * Random.Shared.NextSingle() * Jitter;
        Object.Spawn(new Shot(style, attacker.gameObject, target.gameObject)
        {
            StartsAt = attacker.Radius * .6f,
            EndsAt = target.Radius * (IsShielded(target) ? ShieldFlash.Radius : .25f),
            Aim = new Vector3(miss.X, 0, miss.Y) * target.Radius,
        });
        flights[target] = style.Flight;
        SoundManager.PlayWeaponFX(weapon, attacker.Place);
        if (attacker is MoviePlayer || target is MoviePlayer)
            fight.HearShot(isAttacked: target is MoviePlayer);
    }

    public void Launch(ItemType weapon, MovieObject missile)
    {
        Object.Spawn(new Spark(MissileStyle.Flame), missile.Place);
        SoundManager.PlayWeaponFX(weapon, missile.Place);
    }

    public void Hit(MovieObject target, Vector3 from) => hits.Add((target, from));

    /// <summary>The fire swallows the body; the rest of the visual is the caller's to destroy.</summary>
    public void Explode(MovieObject target, Action? ended = null)
    {
        var (blast, size) = Blasts.Of(target);
        var fire = new Explosion(blast);
        float flight = flights.GetValueOrDefault(target);
        target.Body.DestroyAfter(flight + fire.HullIsGoneAfter);
        After(flight + fire.Duration, ended);
        After(flight, () => Put(fire, target, size));
        if (blast.Forerunners > 0)
            After(flight, () => Sound(SFXType.Explosion_01, target));
        if (target is not MovieMissile)
            After(flight + fire.GreatFireAt, () => Sound(BangOf(size), target));
    }

    public void Warp(MovieActor ship, bool isArriving, Action? ended = null)
    {
        // The player's own jump is heard from the cabin, wherever the camera looks.
        if (ship is MoviePlayer)
            SoundManager.Play(isArriving ? SFXType.Warp_In : SFXType.Warp_Out);
        else
            SoundManager.PlayInBattle(isArriving ? SFXType.HyperJumpClose : SFXType.HyperJumpOpen, ship.Place);
        After(ship.Body.Spawn(new WarpJump(ship.Look, isArriving)).Duration, ended);
    }

    public void Landing(MovieActor ship, bool isTakingOff, Action? ended = null)
    {
        if (ship is MoviePlayer)
        {
            bool isDocking = ship.logic.port is SpaceBase;
            SoundManager.Play(isTakingOff ? SFXType.TakeOff : isDocking ? SFXType.Docking : SFXType.Landing);
        }

        After(ship.Body.Spawn(new Touchdown(ship.Look, isTakingOff)).Duration, ended);
    }

    public void Droid(MovieObject ship)
    {
        Put(new Darning(), ship, ship.Radius);
        if (ship is MoviePlayer)
            SoundManager.Play(SFXType.Repair, volume: .6f);
    }

    public void Resurrection(MovieObject ship)
    {
        Put(new Rebirth(), ship, ship.Radius);
        SoundManager.PlayInBattle(SFXType.Warp_In, ship.Place);
    }

    public void PickUp(MovieObject loot, MovieObject? taker)
    {
        Object.Spawn(new Spark(Palette.Credits), loot.Place);
        if (taker is MoviePlayer)
            SoundManager.Play(SFXType.Loot);
    }

    protected override void OnCreated() => (Instance, fight) = (this, Object.AddComponent(new FightMusic()));

    protected override void LateUpdate()
    {
        foreach (var (target, from) in hits)
            Strike(target, from);
        hits.Clear();
        flights.Clear();
    }

    private void Strike(MovieObject target, Vector3 from)
    {
        if (target is not MovieActor ship)
            return;

        bool isShielded = IsShielded(ship);
        Effect blow = isShielded
            ? new ShieldFlash(from) { Colour = Palette.Of(Pictures.BuilderOf(ship.logic)) }
            : new HullHit(from, ship.Look.Hull.Livery.Plating);
        After(flights.GetValueOrDefault(ship), () =>
        {
            Put(blow, ship, ship.Radius);
            Sound(isShielded ? SFXType.Hit_Shield : SFXType.Hit_Hull, ship);
        });
    }

    private static bool IsShielded(MovieObject target) =>
        target.logic is Character { isAlive: true, ship.DefGenerator.broken: false };

    /// <summary>There are two bangs of each of three sizes.</summary>
    private static SFXType BangOf(float size) => Random.Shared.Next(2) + size switch
    {
        < .8f => SFXType.Explosion_00,
        < 1.3f => SFXType.Explosion_02,
        _ => SFXType.Explosion_04,
    };

    private static void Put(Effect effect, MovieObject on, float size)
    {
        if (on.gameObject.Exists())
            on.gameObject.Spawn(effect).Transform.LocalScale = new Vector3(size);
    }

    private static void Sound(SFXType kind, MovieObject source)
    {
        if (source.gameObject.Exists())
            SoundManager.PlayInBattle(kind, source.Place);
    }

    private void After(float seconds, Action? action)
    {
        if (action is not null)
            Delay(seconds, action);
    }
}
