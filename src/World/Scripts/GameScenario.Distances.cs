namespace Vexils.World.Scripts;

// Where things are. Inside a star stories count in map units, which are much smaller than the world's; on the galaxy
// map both are the same.
public abstract partial class GameScenario
{
    protected static int DistStars(Star from, Star to) => Maths.Round(GameUtils.Dist(from.position, to.position));

    protected static int DistPort(IHasSpaceport from, IHasSpaceport to) =>
        ToMap(GameUtils.Dist(from.Position, to.Position));

    protected static int DistTargets(ITargetObject from, ITargetObject to) =>
        ToMap(GameUtils.Dist(from.Position, to.Position));

    protected static int DistTargetToPort(ITargetObject from, IHasSpaceport to) =>
        ToMap(GameUtils.Dist(from.Position, to.Position));

    protected static int DistActorToItem(Character from, ScenarioItem to) =>
        ToMap(GameUtils.Dist(from.Position, to.item!.pos));

    /// <summary>To the nearest star that the dominators hold; -1 when there is none.</summary>
    protected static int DistToNearestEnemySystem(Star star) =>
        Array.Find(star.starDist, near => near.star.status.owners == StarOwners.Klings) is { star: not null } enemy
            ? enemy.dist : -1;

    protected static int CoordX(object? what) => Maths.Round(Position(what).X);

    protected static int CoordY(object? what) => Maths.Round(Position(what).Y);

    /// <summary>The inhabited planet of the ship's star that is nearest to it.</summary>
    protected static Planet? NearCivilPlanet(Character ship) => ship.CurrentStar.planetList
        .Where(planet => planet.owner != OwnerType.None)
        .MinBy(planet => GameUtils.Dist2(planet.Position, ship.Position));

    private static Vector2 Position(object? what) => what switch
    {
        null => Vector2.Zero,
        Star star => star.position,
        ITargetObject target => target.Position * GameConst.scene2elf,
        Planet planet => planet.Position * GameConst.scene2elf,
        Item item => item.pos * GameConst.scene2elf,
        ScenarioItem { item: { } item } => item.pos * GameConst.scene2elf,
        ScenarioPlace place => place.GetCenter() * GameConst.scene2elf,
        _ => throw new ArgumentException($"A {what.GetType().Name} is nowhere", nameof(what)),
    };
}
