namespace Vexils.World.Galaxies;

// The layout of a new galaxy, and the rings of sectors in which its map opens.
public sealed partial class Galaxy
{
    /// <summary>A territory can be too small for its stars; then all of them are drawn anew, up to so often.</summary>
    private const int FreshStarts = 10;

    /// <summary>Lays out the constellations and places the stars, with the race's home in a corner.</summary>
    public void CreateStarsCoordinats(RaceType race)
    {
        CreateConstellations();
        var territories = new ConstellationLayout(this, race);
        for (int fresh = 0; fresh < FreshStarts; fresh++)
        {
            territories.GenerateConstellations();
            if (new StarLayout(this, race).PlaceStars())
                return;
        }
    }

    public void CalcStarDist() => starList.ForEach(star => star.CalcStarDist());

    public void GenerateLinesWithinConstellation() =>
        constellationList.ForEach(constellation => constellation.CreateConstellationLines());

    public int GetConstellationNumber(Star star) => star.constellation.FId - 1;

    public void GetConstellationsInSector(List<Constellation> result, int sectorNumber) => constellationList.Where(
        result, constellation => constellation.storeId > 0 && sectorNumber > 0
            && constellation.GetSectorNumber() == sectorNumber);

    public bool IsSectorOpened(int sectorNumber)
    {
        List<Constellation> ring = [];
        GetConstellationsInSector(ring, sectorNumber);
        return ring.TrueForAll(constellation => constellation.IsPurchased());
    }

    /// <summary>A layout for development that is the same every time and has no borders.</summary>
    public void SetDebugStarCoordinates()
    {
        CreateConstellations();
        foreach ((int star, int constellation, Vector2 position) in FixedLayout.Rows())
            SetStarToConstellation(star, constellation, position);
        GenerateLinesWithinConstellation();
    }

    /// <summary>Both indexes count from 1; the position is an offset from the middle of the map.</summary>
    public void SetStarToConstellation(int starIndex, int constIndex, Vector2 position)
    {
        Star star = starList[starIndex - 1];
        constellationList[constIndex - 1].AddStar(star);
        star.position = (position + new Vector2(7.4f)) * 9;
    }

    private void CreateConstellations()
    {
        constellationList.Clear();
        for (int id = 1; id <= constellationCount; id++)
            constellationList.Add(new Constellation { FId = id });
    }
}
