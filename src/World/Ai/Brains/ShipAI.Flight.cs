namespace Vexils.World.Ai.Brains;

public abstract partial class ShipAI
{
    private const int WanderStep = 5;
    private const float WanderBound = 45;
    private const float LeastStarClearance = 3;
    private const int LeastEngineStateForOverdrive = 10;
    private const float CoastingDegreesPerDay = 1;

    /// <summary>A point a short flight from the given one, and out of the star's fire.</summary>
    public Vector2 GetRandomPosition(Vector2 pos)
    {
        int dx = MyRnd.RndOut(-WanderStep, WanderStep, ref actor.rnd);
        int dy = MyRnd.RndOut(-WanderStep, WanderStep, ref actor.rnd);
        Vector2 point = Vector2.Clamp(pos + new Vector2(dx, dy), new Vector2(-WanderBound), new Vector2(WanderBound));
        float clearance = Maths.Max(LeastStarClearance, CurrentStar.propDamageRadius + 1);
        return point.Length() >= clearance ? point
            : (point == Vector2.Zero ? Vector2.UnitX : Vector2.Normalize(point)) * clearance;
    }

    public MoveAction RandomMove()
    {
        Vector2 point = GetRandomPosition(actor.Position);
        float limit = actor.CurrentStar is { } star ? star.diametr * GameConst.elf2scene : float.MaxValue;
        return new MoveAction(point.Limited(limit), randomPoint: true);
    }

    /// <summary>Heads for some point of the outermost orbit.</summary>
    public void FlyAroundStar()
    {
        var polar = new TPolar(MyRnd.RndOut(0, 359, ref actor.rnd), CurrentStar.planetList[^1].polarPos.Radius);
        SetMoveTask(GameUtils.PolarToCartesian(polar) * GameConst.elf2scene);
    }

    public void StayOnPoint() => SetMoveTask(actor.Position);

    /// <summary>The nearest acceptable planet or station; none for a ship that can't move.</summary>
    public IHasSpaceport? NearestSpaceport(Predicate<IHasSpaceport> condition)
    {
        if (actor.ship.dSpeed() == 0)
            return null;

        IHasSpaceport? nearest = null;
        float least = float.MaxValue;
        foreach (var planet in CurrentStar.planetList)
            Consider(planet);

        foreach (var station in CurrentStar.spaceBases)
            Consider(station);

        return nearest;

        void Consider(IHasSpaceport port)
        {
            float distance = GameUtils.Dist2(actor.Position, port.Position);
            if (distance < least && condition(port))
                (nearest, least) = (port, distance);
        }
    }

    /// <summary>Switches the overdrive on if the engine can stand it and the way is longer than a day.</summary>
    public void UseForsage(List<AIAction> actions)
    {
        if (actor.ship.Engine is { } engine && actor.ship.SlotCount(SlotType.Forsage) > 0
            && engine.propDuration > LeastEngineStateForOverdrive && TurnBeforeEndOrder() > 1)
        {
            actions.Add(new UseForsageAction());
        }
    }

    /// <summary>
    /// A ship with nowhere to go wanders while it is watched, and out of the sun's fire. Elsewhere it coasts round the
    /// sun, which needs no path.
    /// </summary>
    protected void Loiter(List<AIAction> actions)
    {
        if (Sight.IsVisible(actor) || actor.Position.Length() < CurrentStar.propDamageRadius)
        {
            actions.Add(RandomMove());
            return;
        }

        const float Angle = CoastingDegreesPerDay * Maths.Deg2Rad;
        Vector2 place = actor.Position;
        actor.ship.ClearPath();
        actor.ship.position = Maths.Cos(Angle) * place + Maths.Sin(Angle) * new Vector2(-place.Y, place.X);
    }

    protected static bool MovesShip(List<AIAction> actions) => actions.Exists(static action => action.IsMoveAction);
}
