using System.Numerics;

namespace Vexils.World.Bodies.Asteroids;

public sealed partial class Asteroid
{
    public const float GravitationalConstant = 6.6720414e-11f;
    public const float SolarMass = 2e30f;
    public const float factorLogicalToPhysical = 166666660f;
    public const float factorLogicalToPhysical2 = 2.7777774e16f;
    public const float factorPhysicalToLogic = 6.0000005e-9f;
    public const float timeFactorLogicToPhysics = 99840f;

    private const float Pace = 1.5f;

    // Keeps the pull finite at the star's centre.
    private const float MinSquaredDistance = 5;

    /// <summary>The distance in world units that the asteroid covers in a day.</summary>
    public float propSpeed =>
        speedPhysics.Length() * GameConst.StepsPerDay * timeFactorLogicToPhysics * factorPhysicalToLogic
            * GameConst.elf2scene;

    /// <summary>Starts afresh at the rim, headed inwards and a little past the star.</summary>
    public void CalcNewRandomPar()
    {
        ref int seed = ref star.rndOut;
        isAlive = true;
        mass = 1e6f;
        massComponent = 1.3344083e26f;
        inverseMass = 1e-6f;

        float bearing = GameUtils.Angle360ToRad(MyRnd.RndOut(0, 360, ref seed));
        float distance = star.diametr * 0.5f + GalaxyGenerator.Instance.FreeSpaceInStarSystem + 2000
            + MyRnd.RndOut(0, 1000, ref seed);
        if (distance > star.diametr)
            distance = star.diametr - MyRnd.RndOut(0, 100, ref seed) - 50;
        position = GameUtils.AlongHeading(bearing, distance);
        positionPhysics = position * factorLogicalToPhysical;

        int speed = MyRnd.RndOut(0, 3000, ref seed) + 7000;
        int side = 2 * MyRnd.RndOut(0, 1, ref seed) - 1;
        float miss = GameUtils.Angle360ToRad(MyRnd.RndOut(-10, 10, ref seed) + 25);
        speedPhysics = GameUtils.AlongHeading(Maths.Atan2(-position.X, position.Y) + side * miss, speed);

        minerals = MyRnd.RndOut(20, 99, ref seed);
        meshIndex = MyRnd.Rnd(0, ShapeCount - 1);
    }

    public void MakeStep(ref Vector2 position, ref Vector2 physPos, ref Vector2 physSpeed)
    {
        float squared = Math.Max(position.X * position.X + position.Y * position.Y, MinSquaredDistance);
        Vector2 inwards = -position / Maths.Sqrt(squared);
        Vector2 acceleration = inwards * (massComponent / (squared * factorLogicalToPhysical2)) * inverseMass;
        physSpeed += acceleration * timeFactorLogicToPhysics;
        physPos += physSpeed * timeFactorLogicToPhysics;
        position = physPos * factorPhysicalToLogic;
    }

    public List<Vector2> GetTodayPath()
    {
        CalculatePath(todayPath, 1);
        return todayPath;
    }

    private void UpdatePos()
    {
        Vector2 place = positionInternal;
        Vector2 speed = speedPhysics * Pace;
        MakeStep(ref place, ref positionPhysics, ref speed);
        position = place;
        speedPhysics = speed / Pace;
    }

    private void CalculatePath(List<Vector2> path, int days)
    {
        Vector2 place = positionInternal;
        Vector2 physical = positionPhysics;
        Vector2 speed = speedPhysics * Pace;
        path.Clear();
        path.Add(place * GameConst.elf2scene);
        for (int step = 0; step < days * GameConst.StepsPerDay; step++)
        {
            MakeStep(ref place, ref physical, ref speed);
            path.Add(place * GameConst.elf2scene);
        }
    }
}
