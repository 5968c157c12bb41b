namespace Vexils.World.Stories;

// Where a job takes place, and whom it is about.
public abstract partial class CareerChapter
{
    /// <summary>Half of it is how far away a planet may be.</summary>
    private const int LongestDetour = 70;

    protected const int Everywhere = 255;

    /// <summary>The planet of a job while it belongs to one of the five races, else the nearest that does.</summary>
    protected static Planet? FindQuestPlanet(Planet? chosen) =>
        chosen is { owner: <= OwnerType.Vize } ? chosen : FindOnWay(ShipStar(Player));

    /// <summary>
    /// Others can take the planet of a job before the player gets there. Then the job is on another one.
    /// </summary>
    /// <returns>Whether it is another one now.</returns>
    protected static bool HasMoved(ref Planet? place)
    {
        var before = place;
        place = FindQuestPlanet(before) ?? before;
        return place != before;
    }

    /// <summary>
    /// A peaceful planet that lies on the player's way to a star, or near enough to it; one that would arrest him only
    /// if there is no other.
    /// </summary>
    protected static Planet? FindOnWay(Star goal, int[]? raceWeights = null)
    {
        var (here, places) = (ShipStar(Player), newarray(0));
        BuildListOfQuestPossibleLocations(places, here, 1, Everywhere);
        StarListToTransitPlanetList(places, here, goal, LongestDetour, raceWeights);
        return places.Select(place => (Planet?)place).OrderBy(planet => Player.IsWantedAt(planet!)).FirstOrDefault();
    }

    /// <summary>
    /// The nearest captain on the map whom the player can beat, or else the weakest. Whoever is nearly as fast or as
    /// strong gets away to the next port, so he comes last.
    /// </summary>
    protected static Character? FindVictim()
    {
        const float EasyWin = 2, EasyCatch = 1.1f;
        var captains = Galaxy.allVexils.Where(captain =>
            captain is { isPlayer: false, isAlive: true, masterPartner: null } && captain.CurrentStar.VisibleOnMap
            && !captain.GetInPrison() && !captain.IsQuestTarget() && !ShipInScript(captain)).ToList();
        return captains.Where(captain => Player.ChanceToWin(captain) >= 1)
                .OrderBy(captain => EasyCatch * ShipSpeed(captain) > ShipSpeed(Player)
                    || Player.ChanceToWin(captain) < EasyWin)
                .ThenBy(captain => DistStars(captain.CurrentStar, ShipStar(Player))).FirstOrDefault()
            ?? captains.MinBy(captain => captain.strength);
    }
}
