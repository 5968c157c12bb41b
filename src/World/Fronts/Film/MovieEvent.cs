namespace Vexils.World.Fronts.Film;

/// <summary>One thing to be seen in a day, at one of its steps. The kinds below are its whole vocabulary.</summary>
public abstract record MovieEvent(int step)
{
    public bool MayRun(int movieStep) => step == IMovieService.STEP_NOW || movieStep >= step;
}

/// <summary>Somebody is there, and no effect tells how.</summary>
public sealed record EnterEvent(int step, Character actor) : MovieEvent(step);

public sealed record ShootEvent(int step, Character attacker, ITargetObject target, ItemType weaponType, bool die)
    : MovieEvent(step);

public sealed record ActorTakeDamageEvent(int step, ITargetObject? damager, Character target, int damage)
    : MovieEvent(step);

public sealed record ActorHpUpdatedEvent(int step, Character actor) : MovieEvent(step);

public sealed record StarHitEvent(int step, Character actor, int damage, bool die) : MovieEvent(step);

public sealed record DeathEvent(int step, ITargetObject target) : MovieEvent(step);

public sealed record MissileShotEvent(int step, Missile missile) : MovieEvent(step);

public sealed record MissileDestroyEvent(int step, Missile missile, bool shotDown = false) : MovieEvent(step);

public sealed record RepairRobotRunEvent(int step, Character actor) : MovieEvent(step);

public sealed record SetChameleonEvent(int step, Character actor) : MovieEvent(step);

public sealed record ResurrectionEvent(int step, Character actor) : MovieEvent(step);

public sealed record ActorLandEvent(int step, Character actor, IHasSpaceport port) : MovieEvent(step);

public sealed record TakeOffEvent(int step, Character actor, Vector2 position, float angle) : MovieEvent(step);

public sealed record CreateWarp(int step, Character actor, WarpType warpType, Vector2 position, float angle)
    : MovieEvent(step);

public sealed record HoleOpenEvent(int step, BlackHole hole) : MovieEvent(step);

public sealed record JumpBlackholeEvent(int step, Character actor, BlackHole hole, bool jumpIn) : MovieEvent(step);

public sealed record ReleaseZavudidozoziEvent(int step, Character drone) : MovieEvent(step);

public sealed record CreateAsteroidEvent(int step, Asteroid asteroid) : MovieEvent(step);

public sealed record DropContainerEvent(int step, SpaceContainer container) : MovieEvent(step);

public sealed record RemoveSpaceContainerEvent(int step, SpaceContainer container) : MovieEvent(step);

public sealed record SpaceContainerStartMovingEvent(int step, SpaceContainer container) : MovieEvent(step);

public sealed record SpaceContainerResetViewEvent(int step, SpaceContainer container) : MovieEvent(step);
