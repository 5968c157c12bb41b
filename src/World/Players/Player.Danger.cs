namespace Vexils.World.Players;

// Stars in which the ship would be shot down before the player could do anything about it.
public sealed partial class Player
{
    /// <summary>The star that the player was last warned of, and flies to all the same.</summary>
    private Star? dared;

    public bool IsDeadly(Star star) => star.GetOwner() != StarOwners.Normals && DeadlyStars().Contains(star);

    /// <summary>
    /// All stars in the hands of a side whose usual garrison would shoot the ship down in a day. How many are in one of
    /// them just now, nobody tells. The clan fires neither at members nor at those who have paid there.
    /// </summary>
    public HashSet<Star> DeadlyStars() =>
    [
        .. Galaxy.Instance.starList.Where(static star => star.GetOwner() != StarOwners.Normals)
            .GroupBy(static star => star.GetOwner())
            .Where(held => HullHitPoints() * held.Count() < held.SelectMany(static star => star.allActorsReadOnly)
                .Where(IsFairGameFor).Sum(DailyDamageBy))
            .SelectMany(static held => held)
            .Where(star => !star.allActorsReadOnly.Any(
                other => other.brain is PirateAI clan && clan.HasPaidClan(this))),
    ];

    /// <summary>The way of the fewest jumps among those that avoid deadly stars; if there is none, of all.</summary>
    public SerializableStack<Star> FindStarRoute(Star star, bool verbose) =>
        ship.FindStarRoute(CurrentStar, star, verbose: false, DeadlyStars()) is { Count: > 0 } safe ? safe
            : ship.FindStarRoute(CurrentStar, star, verbose);

    /// <summary>The player was asked, and wants to go there.</summary>
    public void Dare(Star star) => dared = star;

    /// <summary>The first deadly star on the laid route that the player has not been asked about.</summary>
    internal Star? FindDeadlyStop() => StarsAhead().FirstOrDefault(star => star != dared && IsDeadly(star));

    public static string TellOfDeadly(Star star, string key = "UI_Flight_Deadly") => key.Localize(
        "<Star>", star.name,
        "<Reason>", (star.GetOwner() == StarOwners.Klings ? "UI_Jump_Klings" : "UI_Jump_Clan").Translate());

    /// <summary>A jump that would be the last one waits once, so that the player can turn round.</summary>
    internal bool WaitsBeforeJump()
    {
        if (order is not JumpTask { chargeFuel: true, targetStar: var next } jump || next == dared
            || !jump.IsDue(this) || !IsDeadly(next))
        {
            return false;
        }

        Dare(next);
        Stop(MessagePopup.NEGATIVE, TellOfDeadly(next, "UI_Flight_DeadlyNext"));
        return true;
    }
}
