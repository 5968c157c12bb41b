namespace Vexils.World.Orders;

/// <summary>Why the player should think twice before a jump.</summary>
public enum JourneyRisk { None, Klings, Clan, NoWayBack }

/// <summary>The jumps from the player's star to another, and how far the tank would last on them.</summary>
/// <param name="Stops">Without the star that is left; none if there is no way.</param>
/// <param name="Refuels">
/// Those stars on the way, also the first, where the tank has to be filled: the last port in time or, if there is none,
/// where the ship would run dry.
/// </param>
/// <param name="FuelledJumps">How many of them can be made before the ship has to refuel.</param>
/// <param name="Days">
/// About how long it takes to get there, landings for fuel included, if nothing comes between; 0 for a ship that can't
/// fly.
/// </param>
/// <param name="Risk">What threatens the player at <paramref name="Threat"/>.</param>
/// <param name="Threat">The first stop that would be the end of the ship, or else the last.</param>
public sealed record Journey(
    IReadOnlyList<Star> Stops, IReadOnlyList<Star> Refuels, int FuelNeeded, int FuelAboard, int FuelledJumps, int Days,
    JourneyRisk Risk, Star? Threat)
{
    private const int ToTakeOff = 1;

    public static Journey To(Player player, Star star) =>
        Along(player, [.. player.FindStarRoute(star, verbose: false).Skip(1)]);

    public static Journey Along(Player player, IReadOnlyList<Star> stops)
    {
        var deadly = player.DeadlyStars();
        int aboard = player.ship.FuelTankFuelLevel, needed = 0, left = aboard, sincePort = 0;
        Star? port = null;
        List<Star> refuels = [];
        foreach (var (from, to) in stops.Prepend(player.CurrentStar).Zip(stops))
        {
            int parsecs = Star.Distance(from, to);
            if (CanRefuel(player, from, deadly))
                (port, sincePort) = (from, 0);
            if (parsecs > left)
            {
                bool isPortInTime = port is not null && !refuels.Contains(port)
                    && sincePort + parsecs <= player.ship.FuelTankCapacity;
                refuels.Add(isPortInTime ? port! : from);
                left = player.ship.FuelTankCapacity - (isPortInTime ? sincePort : 0);
            }

            needed += parsecs;
            left -= parsecs;
            sincePort += parsecs;
        }

        int fuelled = refuels is [var first, ..]
            ? stops.Prepend(player.CurrentStar).Index().First(stop => stop.Item == first).Index
            : stops.Count;
        var threat = stops.FirstOrDefault(deadly.Contains) ?? stops.LastOrDefault();
        return new Journey(stops, refuels, needed, aboard, fuelled, DaysAlong(player, stops, refuels),
            threat is null ? JourneyRisk.None : RiskAt(player, threat, left), threat);
    }

    /// <summary>About how many days it takes into that star; 0 in it, and if there is no way.</summary>
    public static int DaysTo(Player player, Star star) => star == player.CurrentStar ? 0 : To(player, star).Days;

    /// <summary>About how many days it takes to a place in that star; 0 if there is no way.</summary>
    public static int DaysTo(Player player, Star star, Vector2 place) =>
        WayInto(player, star) is var (days, start) ? days + DaysOfFlight(player, star, start, place) : 0;

    /// <summary>The same until the ship has landed in that port.</summary>
    public static int DaysTo(Player player, IHasSpaceport port) => DaysTo(player)(port);

    /// <summary>The same for whoever asks about many ports at one moment, and again and again.</summary>
    public static Func<IHasSpaceport, int> DaysTo(Player player)
    {
        Dictionary<Star, (int Days, PathPoint Start)?> ways = [];
        Dictionary<IHasSpaceport, int> landings = [];
        return port =>
        {
            if (landings.TryGetValue(port, out int known))
                return known;

            // The way into a star takes long to find, and its ports share it.
            var star = port.GetStar();
            if (!ways.TryGetValue(star, out var way))
                ways[star] = way = WayInto(player, star);
            return landings[port] = way is var (days, start) ? days + DaysToLand(player, port, start, days) : 0;
        };
    }

    /// <summary>
    /// The same for the port or the ship that a quest is about; 0 for all else, and in that port. Whoever guards a ship
    /// only has to be in its star.
    /// </summary>
    public static int DaysTo(Player player, QuestInfo quest) => quest.obj switch
    {
        IHasSpaceport port when port != player.port => DaysTo(player, port),
        Character ward when quest.IsWatch => DaysTo(player, ward.CurrentStar),
        Character ship => DaysTo(player, ship.CurrentStar, ship.Position),
        _ => 0,
    };

    /// <param name="fuelLeft">On arrival there.</param>
    public static JourneyRisk RiskAt(Player player, Star star, int fuelLeft)
    {
        if (player.IsDeadly(star))
            return star.GetOwner() == StarOwners.Klings ? JourneyRisk.Klings : JourneyRisk.Clan;

        bool canGoOn = Array.Exists(
            star.starDist, way => way.star != star && way.star.VisibleOnMap && way.dist <= fuelLeft);
        return canGoOn || NearestFuel(player, star) is not null ? JourneyRisk.None : JourneyRisk.NoWayBack;
    }

    /// <summary>Whether a port there takes the player in, and the ship would get that far.</summary>
    public static bool CanRefuel(Player player, Star star) => CanRefuel(player, star, player.DeadlyStars());

    /// <summary>
    /// Every port fills the tank, but there is none where nobody lives. One that arrests the player is the last choice.
    /// </summary>
    public static IHasSpaceport? NearestFuel(Player player, Star star) => NearestFuel(player, star, player.Position);

    private static IHasSpaceport? NearestFuel(Player player, Star star, Vector2 place, int daysBefore = 0) =>
        star.GetAllPorts()
            .Where(port => port is not Planet { owner: OwnerType.None } && port.IsLandingAllowed(player))
            .MinBy(port => (player.IsWantedAt(port), GameUtils.Dist2(place, PlaceOf(player, port, daysBefore))));

    private static bool CanRefuel(Player player, Star star, HashSet<Star> deadly) =>
        !deadly.Contains(star) && NearestFuel(player, star) is { } port && !player.IsWantedAt(port);

    private static int DaysAlong(Player player, IReadOnlyList<Star> stops, List<Star> refuels)
    {
        if (player.ship.DailyReach <= 0)
            return 0;

        var (star, start) = (player.CurrentStar, player.Departure);
        int days = player.IsLanded() ? ToTakeOff : 0;
        foreach (var next in stops)
        {
            if (refuels.Contains(star) && NearestFuel(player, star, start.position, days) is { } port)
            {
                int toLand = DaysToLand(player, port, start, days);
                start = Player.OutsideOf(PlaceOf(player, port, days, toLand), star);
                days += toLand + ToTakeOff;
            }

            days += DaysToJump(player.ship.WayThrough(star, start, Rim(star, next)));
            (star, start) = (next, Arrival(next, star));
        }

        return days;
    }

    /// <summary>The days until the last stretch begins, and where that is; nothing if there is no way.</summary>
    private static (int Days, PathPoint Start)? WayInto(Player player, Star star)
    {
        if (player.ship.DailyReach <= 0)
            return null;

        if (star == player.CurrentStar)
            return (player.IsLanded() ? ToTakeOff : 0, player.Departure);

        var way = To(player, star);
        return way.Stops.Count == 0 ? null
            : (way.Days, Arrival(star, way.Stops.Count > 1 ? way.Stops[^2] : player.CurrentStar));
    }

    private static int DaysOfFlight(Player player, Star star, PathPoint start, Vector2 place) =>
        Math.Max(1, player.ship.WayThrough(star, start, place).DaysCount);

    /// <summary>A planet moves on while the ship turns and flies.</summary>
    private static int DaysToLand(Player player, IHasSpaceport port, PathPoint start, int daysBefore)
    {
        const int Guesses = 3;
        int days = 0;
        for (int guess = 0; guess < Guesses; guess++)
            days = DaysOfFlight(player, port.GetStar(), start, PlaceOf(player, port, daysBefore, days));
        return days;
    }

    /// <summary>Where a port will be. Planets are slower as long as the player is in another star.</summary>
    private static Vector2 PlaceOf(Player player, IHasSpaceport port, int daysBefore, int days = 0) =>
        port is not Planet planet ? port.Position
        : planet.star == player.CurrentStar ? planet.PositionIn(daysBefore + days)
        : planet.PositionIn(daysBefore * GameConst.NotPlayerStarStepsPerDay / GameConst.StepsPerDay + days);

    /// <summary>Whoever begins the last day too far from the rim flies there, and jumps on the next.</summary>
    private static int DaysToJump(PathResult way)
    {
        if (!way.HasPathPoints)
            return 1;

        int flown = (way.DaysCount - 1) * PathResult.PointsPerDay;
        var lastMorning = flown == 0 ? way.initialPoint : way.pathPointList[flown - 1];
        bool isNear = GameUtils.Dist(lastMorning.position, way.pathPointList[^1].position) < JumpTask.FinalApproach;
        return way.DaysCount + (isNear ? 0 : 1);
    }

    private static PathPoint Arrival(Star star, Star from)
    {
        var place = Rim(star, from);
        return new PathPoint(GameUtils.AngleCalc(place, Vector2.Zero), place);
    }

    /// <summary>Where ships leave a star for another, give or take a few degrees.</summary>
    private static Vector2 Rim(Star star, Star towards) =>
        Vector2.Normalize(towards.position - star.position) * (star.diametr * GameConst.elf2scene / 2);
}
