namespace Vexils.World.Time;

public sealed partial class GameController
{
    private const int ScoutsSent = 5;
    private const int CheatFleet = 10;

    /// <summary>Sends the smallest klings that their stars can spare.</summary>
    public void SpawnSmallKlingsToStar(Galaxy galaxy, Star starTo) =>
        Send(starTo, SmallKlings(galaxy).Take(ScoutsSent));

    public void SendKlingRaid(Galaxy galaxy, Star target, int size) => Send(target, Raiders(galaxy, size));

    /// <summary>All of one make: rivals would shoot at each other instead of the star's defenders.</summary>
    public static IEnumerable<Rurer> Raiders(Galaxy galaxy, int most) =>
        SmallKlings(galaxy).GroupBy(kling => kling.series)
            .MaxBy(make => Math.Min(make.Count(), most))?.Take(most) ?? [];

    public void DebugSpawnKlingsNearPlayer(Galaxy galaxy, Star? target)
    {
        target ??= player!.CurrentStar.starDist[1].star;
        Send(target, OneFromEach(galaxy, StarOwners.Klings).OfType<Rurer>().Take(CheatFleet));
        ServiceLocator.Get<IPlayerMessageService>().AddNewsMessage("StarInvaded_Key".Localize("<ToStar>", target.name));
    }

    public void DebugSpawnPiratesNearPlayer(Galaxy galaxy, Star? target) => Send(
        target ?? player!.CurrentStar.starDist[1].star,
        OneFromEach(galaxy, StarOwners.Pirates)
            .Where(ship => ship is { owner: OwnerType.PirateClan, shipType: TShipType.Pirate or TShipType.Warrior })
            .Take(CheatFleet));

    private static IEnumerable<Rurer> SmallKlings(Galaxy galaxy) => CrowdedStars(galaxy, StarOwners.Klings)
        .SelectMany(star => star.allActorsList).OfType<Rurer>().Where(kling => kling.GetRurerSize() == 0);

    private static IEnumerable<Star> CrowdedStars(Galaxy galaxy, StarOwners owners) =>
        galaxy.starList.Where(star => star.status.owners == owners && star.allActorsList.Count > 1);

    private static IEnumerable<Character> OneFromEach(Galaxy galaxy, StarOwners owners) => CrowdedStars(galaxy, owners)
        .Select(star => star.allActorsList[MyRnd.RndOut(0, star.allActorsList.Count - 1, ref galaxy.rndOut)]);

    private static void Send(Star target, IEnumerable<Character> ships)
    {
        foreach (var ship in ships.ToList())
        {
            ship.CompleteTask();
            ship.JumpToStar(0, target, Vector2.Zero, new Vector2(10, 10), false, true);
        }
    }
}
