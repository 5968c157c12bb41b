namespace Vexils.World.Ships;

// Jumps between stars.
public sealed partial class Ship
{
    private const string NeedUpgradeKey = "FormGalaxy_NeedUpgradeEngOrTank";

    /// <summary>
    /// Marks count for the player alone. With longer jumps the others would trade and travel elsewhere, and the
    /// galaxy's balance is measured without that.
    /// </summary>
    public int EngineParsec => Engine is not { } engine ? 0
        : actor is { isPlayer: true } ? CalculateEngineJump(engine)
        : Math.Max(engine.parsec, IsArtefactExplotable(ItemType.ArtGiperJump) ? Arts.kArtGiperJump : 0);

    /// <summary>The distance to the nearest station of the object's star, other than the object itself.</summary>
    public static float DistToNearestSpaceBase(Vector2 position, ITargetObject obj)
    {
        var star = obj.CurrentStar;
        var nearest2 = (float)star.diametr * star.diametr * RangeUnit;
        foreach (var station in star.spaceBases.Append<ITargetObject?>(star.techLevelStation))
        {
            if (station is not null && station != obj)
                nearest2 = MathF.Min(nearest2, GameUtils.Dist2(position, station.Position));
        }

        return Maths.Sqrt(nearest2);
    }

    /// <summary>The longest jump with a full tank.</summary>
    public int JumpReach => Math.Min(
        FuelTankCapacity,
        Math.Max(EngineParsec, IsArtefactExplotable(ItemType.ArtGiperJump) ? CalculateEngineJump(Engine) : 0));

    /// <summary>Whether the ship could make that jump with a full tank.</summary>
    public bool CanJumpToInTheory(float parsec) => FuelTank is not null && Engine is not null && parsec <= JumpReach;

    public bool CanJumpToInPractice(float parsec) => parsec <= FuelTankFuelLevel && CanJumpToInTheory(parsec);

    /// <summary>
    /// The route of the fewest jumps, to be popped from its start on; empty when there is none. It may need more fuel
    /// than is aboard, for there are ports on the way.
    /// </summary>
    /// <param name="verbose">Tell the player why there is none.</param>
    /// <param name="avoided">No way leads through these, though it may begin or end there.</param>
    public SerializableStack<Star> FindStarRoute(
        Star starFrom, Star starTo, bool verbose, IReadOnlySet<Star>? avoided = null)
    {
        var nextStops = SearchBackFrom(starTo, starFrom, avoided);
        var route = new SerializableStack<Star>();
        if (starFrom != starTo && nextStops.ContainsKey(starFrom))
        {
            route.Push(starFrom);
            while (route.Peek() is var star && star != starTo)
                route.Push(nextStops[star]);
            route.Reverse();
        }
        else if (verbose)
        {
            Front.Notices.ShowPopupMessage(MessagePopup.NEGATIVE, NeedUpgradeKey.Localize("<Star>", starTo.name));
        }

        return route;
    }

    /// <summary>
    /// For each star reached, the next one on its way to the destination. Only the start may be one that isn't charted.
    /// </summary>
    private Dictionary<Star, Star> SearchBackFrom(Star destination, Star start, IReadOnlySet<Star>? avoided)
    {
        var nextStops = new Dictionary<Star, Star> { [destination] = destination };
        var queue = new Queue<Star>([destination]);
        while (!nextStops.ContainsKey(start) && queue.TryDequeue(out var star))
        {
            foreach (var entry in star.starDist)
            {
                if ((entry.star == start || (entry.star.VisibleOnMap && avoided?.Contains(entry.star) != true))
                    && CanJumpToInTheory(Galaxy.ParsecDistance(star, entry.star))
                    && nextStops.TryAdd(entry.star, star))
                {
                    queue.Enqueue(entry.star);
                }
            }
        }

        return nextStops;
    }
}
