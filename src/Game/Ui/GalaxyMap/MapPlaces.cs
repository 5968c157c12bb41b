namespace Vexils.Game.Ui.GalaxyMap;

/// <summary>Where things of the galaxy stand on the map. As in a star system, y runs down the screen.</summary>
public static class MapPlaces
{
    public const float UnitsPerParsec = 9;

    /// <summary>The owners' cloth reaches so far beyond the outermost star.</summary>
    public const float Hem = 130;

    public static Vector2 Of(Vector2 position) => position * UnitsPerParsec + new Vector2(Hem);

    public static Vector2 Of(Star star) => Of(star.position);

    public static Rect Around(Galaxy galaxy)
    {
        List<Vector2> places =
        [
            .. galaxy.starList.Select(Of),
            .. galaxy.constellationList.SelectMany(sector => sector.FPBound).Select(line => Of(line.P1)),
        ];
        return Rect.Between(places.Aggregate(Vector2.Min), places.Aggregate(Vector2.Max));
    }
}
