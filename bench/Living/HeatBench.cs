namespace Vexils.Bench.Living;

/// <summary>
/// How often the course to a port leads through the heat of the star: <c>heat [--seed 1] [--seeds 1]</c>. In every star
/// of a galaxy the player's ship flies to each port from all others, from the rim, and from close to the star, whatever
/// way it heads there.
/// </summary>
internal static class HeatBench
{
    private const int LongestFlight = 60, WaysIn = 8, PlacesNearStar = 64;

    public static void Run(string[] args)
    {
        foreach (var seed in args.Seeds())
        {
            using var world = new HeadlessWorld();
            world.NewGame(seed);
            var ship = GameController.Instance.player!.ship;
            ship.UpdateSpeedPerStep();
            foreach (var (from, starts) in new (string, Func<Star, Vector2[], IEnumerable<PathPoint>>)[]
                { ("ports and rim", FromAfar), ("near the star", FromNearby) })
            {
                int flights = 0, burnt = 0, days = 0;
                foreach (var star in Galaxy.Instance.starList)
                {
                    ship.curStar = star;
                    Vector2[] ports = [.. star.GetAllPorts().Select(port => port.Position)
                        .Where(place => place.Length() > star.propSafeRadius)];
                    foreach (var (start, port) in starts(star, ports)
                        .SelectMany(_ => ports, (start, port) => (start, port))
                        .Where(way => GameUtils.Dist(way.start.position, way.port) > 2))
                    {
                        ship.SetPosition(start.position, Ship.AngleOf(start.angle));
                        var (took, isBurnt) = Fly(ship, port);
                        flights++;
                        days += took;
                        burnt += isBurnt ? 1 : 0;
                    }
                }

                Console.WriteLine($"{seed}, {from}: {flights} flights, {burnt} burnt, {days} days");
            }
        }
    }

    private static IEnumerable<PathPoint> FromAfar(Star star, Vector2[] ports) => ports
        .Select(port => port - port.Normalized() * 1.7f)
        .Where(place => place.Length() > star.propSafeRadius)
        .Concat(Enumerable.Range(0, WaysIn).Select(way =>
            Ship.DirectionOf(way * 360f / WaysIn) * star.diametr * GameConst.elf2scene / 2))
        .Select(place => new PathPoint(GameUtils.AngleCalc(place, Vector2.Zero), place));

    private static IEnumerable<PathPoint> FromNearby(Star star, Vector2[] ports) =>
        Enumerable.Range(0, PlacesNearStar).Select(place => new PathPoint(
            place * 137f % 360,
            Ship.DirectionOf(place % 8 * 45f) * star.propSafeRadius * (1.02f + place / 8 * (place / 8) * .04f)));

    private static (int Days, bool IsBurnt) Fly(Ship ship, Vector2 port)
    {
        bool isBurnt = false;
        for (int day = 0; day < LongestFlight; day++)
        {
            ship.SetMoveToNoCollision(port, visible: false);
            for (int step = 0; step < PathResult.PointsPerDay; step++)
            {
                ship.MakeStep(step);
                if (GameUtils.Dist(ship.position, port) < .5f)
                    return (day, isBurnt);
                isBurnt |= ship.position.Length() <= ship.curStar.propDamageRadius;
            }
        }

        return (LongestFlight, isBurnt);
    }
}
