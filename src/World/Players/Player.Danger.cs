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
            .Where(held => HullHitPoints() < UsualFireIn([.. held]))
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

    public string TellOfDeadly(Star star, string key = "UI_Flight_Deadly") =>
        key.Localize("<Star>", star.name, "<Reason>", WhyDeadly(star));

    /// <summary>Who holds the star, and what hull would last a day there.</summary>
    public string WhyDeadly(Star star)
    {
        const int Step = 10;
        var side = star.GetOwner();
        float fire = UsualFireIn(Galaxy.Instance.starList.FindAll(other => other.GetOwner() == side));
        return (side == StarOwners.Klings ? "UI_Jump_Klings" : "UI_Jump_Clan").Localize(
            "<Hull>", $"{Step * (int)MathF.Ceiling(fire / Step)}");
    }

    /// <summary>How this captain gets in all the same: behind a squad or disguised. Empty if there is none.</summary>
    public string WayIntoDeadly(Star star)
    {
        int price = SquadCost();
        var liberators = ServiceLocator.Get<ILiberatorService>();
        if (owner != OwnerType.PirateClan && propMoney >= price && OpenStations(TShipType.WarBase)
            .FirstOrDefault(station => liberators.NextTarget(station.CurrentStar) == star) is { } warBase)
        {
            return "UI_Jump_HireSquad".Localize(
                "<Name>", warBase.Name, "<Star>", warBase.CurrentStar.name, "<Money>", $"{price}");
        }

        return star.GetOwner() == StarOwners.Klings && !chameleon && OpenStations(TShipType.PirateBase).Any()
            ? "UI_Jump_BuyDisguise".Translate() : "";
    }

    /// <summary>A jump that would be the last one waits once, so that the player can turn round.</summary>
    internal bool WaitsBeforeJump()
    {
        if (order is not JumpTask { chargeFuel: true, targetStar: var next } jump || next == dared
            || !jump.IsDue(this) || !IsDeadly(next))
        {
            return false;
        }

        Dare(next);
        TellWhy(MessagePopup.NEGATIVE, TellOfDeadly(next, "UI_Flight_DeadlyNext"));
        return true;
    }

    /// <summary>The damage that an average garrison of these stars does to the ship in a day.</summary>
    private float UsualFireIn(IReadOnlyCollection<Star> held) =>
        held.SelectMany(static star => star.allActorsReadOnly).Where(IsFairGameFor).Sum(DailyDamageBy) / held.Count;

    /// <summary>Those on the map that let the player in, the nearest first.</summary>
    private IEnumerable<SpaceBase> OpenStations(TShipType kind) => CurrentStar.starDist.Select(near => near.star)
        .Where(static star => star.VisibleOnMap && star.GetOwner() != StarOwners.Klings)
        .SelectMany(static star => star.spaceBases)
        .Where(station => station.shipType == kind && station.isAlive && station.IsLandingAllowed(this));
}
