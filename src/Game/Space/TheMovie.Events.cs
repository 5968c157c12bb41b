using Vexils.Game.Space.Effects;
using Vexils.Game.Space.Hand;
using Vexils.Game.Space.Visuals;

namespace Vexils.Game.Space;

// How each kind of event is shown. One whose subject is not on the screen shows nothing.
public sealed partial class TheMovie
{
    /// <summary>What the player's hook has brought in today.</summary>
    private readonly List<Item> taken = [];

    private ILogicObject? playerDeathObject;

    private static FXManager Fx => FXManager.Instance!;

    public void SetPlayerDeathObject(ILogicObject? logic)
    {
        playerDeathObject = logic;
        if (logic is not null && FindMovieObject(logic) is null)
            Orders.OnDeathFxEnd();
    }

    private void Run(MovieEvent happening)
    {
        try
        {
            Play(happening);
        }
        catch (Exception error)
        {
            Log.Exception(LogCategoryType.Movie, error, $"Could not show a {happening.GetType().Name}");
        }
    }

    private void Play(MovieEvent happening)
    {
        switch (happening)
        {
            case EnterEvent enter: Show(enter.actor); break;
            case ShootEvent shot: Shoot(shot); break;
            case ActorTakeDamageEvent hit: ShowDamage(hit.target, hit.damage, hit.damager); break;
            case ActorHpUpdatedEvent update: ShowHitPoints(update.actor); break;
            case StarHitEvent burn: Burn(burn); break;
            case DeathEvent death: DestroyTarget(death.target); break;
            case MissileShotEvent launch: Launch(launch.missile); break;
            case MissileDestroyEvent end: DestroyTarget(end.missile); break;
            case RepairRobotRunEvent repair: Repair(repair.actor); break;
            case SetChameleonEvent disguise: Disguise(disguise.actor); break;
            case ResurrectionEvent rebirth: Resurrect(rebirth.actor); break;
            case ActorLandEvent landing: Land(landing); break;
            case TakeOffEvent takeOff: TakeOff(takeOff); break;
            case CreateWarp { warpType: WarpType.IN } warp: Depart(warp.actor); break;
            case CreateWarp warp: Arrive(warp.actor); break;
            case JumpBlackholeEvent jump: PassHole(jump); break;
            case HoleOpenEvent opening: OpenHole(opening); break;
            case ReleaseZavudidozoziEvent release: Show(release.drone)?.Grow(); break;
            case CreateAsteroidEvent birth: Show(birth.asteroid)?.Grow(); break;
            case DropContainerEvent drop: Show(drop.container)?.Grow(); break;
            case RemoveSpaceContainerEvent taking: HandOver(taking.container); break;
            case SpaceContainerStartMovingEvent pull: Loot(pull.container)?.StartMoving(); break;
            case SpaceContainerResetViewEvent slip: Loot(slip.container)?.ResetView(); break;
        }
    }

    /// <summary>The player's own hole may open anywhere in the star, so the eye is led to it.</summary>
    private void OpenHole(HoleOpenEvent opening)
    {
        (Show(opening.hole) as MovieBlackHole)?.Open();
        if (opening.step == IMovieService.STEP_NOW)
            SpaceSelection.Select(opening.hole);
    }

    private MovieSpaceContainer? Loot(SpaceContainer container) => FindMovieObject(container) as MovieSpaceContainer;

    private void Shoot(ShootEvent shot)
    {
        if (FindMovieObject(shot.attacker) is { } attacker && FindMovieObject(shot.target) is { } target)
            Fx.Shot(shot.weaponType, attacker, target);
        if (shot.die)
            DestroyTarget(shot.target);
    }

    private void Launch(Missile missile)
    {
        if (Show(missile) is { } visual)
            Fx.Launch(missile.weaponType, visual);
    }

    private void ShowDamage(Character target, int damage, ITargetObject? damager, bool isBySun = false)
    {
        var visual = FindMovieObject(target);
        var place = visual?.Place ?? LayerManager.ToWorldPos(target.Position);
        if (visual is not null && target.isAlive)
            Fx.Hit(visual, isBySun ? Vector3.Zero : FindMovieObject(damager)?.Place ?? place);
        Damaged?.Invoke(new ShownDamage(target, damage, place, damager));
    }

    private void ShowHitPoints(Character actor)
    {
        if (FindMovieObject(actor) is MovieActor ship && ship.UpdateHp())
            Changed?.Invoke(ship);
    }

    private void Burn(StarHitEvent burn)
    {
        ShowDamage(burn.actor, burn.damage, null, isBySun: true);
        if (burn.die)
            DestroyTarget(burn.actor);
    }

    private void DestroyTarget(ILogicObject target)
    {
        if (Remove(target) is not { } visual)
            return;
        Fx.Explode(visual, () =>
        {
            visual.gameObject.Destroy();
            if (target == playerDeathObject)
                Soon(Orders.OnDeathFxEnd);
        });
    }

    private void Repair(Character actor)
    {
        if (FindMovieObject(actor) is { } visual)
            Fx.Droid(visual);
    }

    private void Disguise(Character actor)
    {
        if (FindMovieObject(actor) is not { } visual)
            return;
        visual.Dress();
        visual.Grow();
        Changed?.Invoke(visual);
    }

    private void Resurrect(Character actor)
    {
        if (Show(actor) is not { } visual)
            return;
        visual.Grow();
        Fx.Resurrection(visual);
    }

    private void HandOver(SpaceContainer container)
    {
        if (Remove(container) is not MovieSpaceContainer loot)
            return;
        var taker = FindMovieObject(container.looter);
        Fx.PickUp(loot, taker);
        loot.VanishInto(taker);
        if (container is { looter: Player, item: { } item })
            taken.Add(item);
    }

    /// <summary>
    /// Once a day: after a battle the hook takes dozens of things, and each would cover the view for a while.
    /// </summary>
    private void ReportTaken()
    {
        if (taken.Count == 0)
            return;
        string free = $"{Math.Max(0, player!.ship.FreeSpace())}";
        Front.Notices.ShowPopupMessage(MessagePopup.POSITIVE, taken is [var item]
            ? "UI_PickedUp".Localize("<Item>", item.GetShortName(), "<Size>", $"{item.GetSize()}", "<Free>", free)
            : "UI_PickedUpMany".Localize("<Count>", $"{taken.Count}", "<Free>", free));
        taken.Clear();
    }
}
