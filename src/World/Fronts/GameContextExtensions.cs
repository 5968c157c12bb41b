namespace Vexils.World.Fronts;

public static class GameContextExtensions
{
    public static bool IsPlanetInterior(this GameContext ctx) =>
        ctx is >= GameContext.ZUR_INTERIOR and <= GameContext.DIRUD_INTERIOR;

    public static bool IsStationInterior(this GameContext ctx) =>
        ctx is >= GameContext.Business_INTERIOR and <= GameContext.Science_INTERIOR;

    public static bool IsHangarInterior(this GameContext ctx) =>
        ctx is >= GameContext.ZUR_HANGAR_OPENED and <= GameContext.VIZE_HANGAR_OPENED;
}
