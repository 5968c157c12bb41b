namespace Vexils.Game.Ui;

/// <summary>Whose flag a star, a port or a ship is shown under.</summary>
public static class Allegiance
{
    /// <summary>A free star flies the flag of the race that has most of its planets.</summary>
    public static Owner? OfStar(Star star) => star.GetOwner() switch
    {
        StarOwners.Normals => star.planetList.Where(planet => planet.owner <= OwnerType.Vize)
            .CountBy(planet => (Owner)planet.owner)
            .OrderByDescending(race => race.Value)
            .Select(race => (Owner?)race.Key)
            .FirstOrDefault(),
        StarOwners.Pirates => Owner.Clan,
        _ => IconResolver.GetFlag(star.status.series),
    };

    public static Owner? OfPort(IHasSpaceport port) => port.Owner == OwnerType.Rurer
        ? IconResolver.GetFlag(port.GetStar().status.series)
        : IconResolver.GetFlag(port.Owner);

    /// <summary>Only the clan's pirates have a flag; the others go by a skull.</summary>
    public static Owner? OfShip(Character actor) => actor switch
    {
        Player => Owner.You,
        { shipType: TShipType.Pirate, owner: not OwnerType.PirateClan } => null,
        Rurer kling => IconResolver.GetFlag(kling.series),
        _ => IconResolver.GetFlag(actor.owner),
    };
}
