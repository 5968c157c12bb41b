namespace Vexils.World.Ai.Strategy;

/// <summary>The ships that one side has in a star.</summary>
internal readonly record struct Force(int Count, float Power)
{
    public static Force OfSeries(Star star, RurerSeries series) =>
        new(star.CntPowerDomikBySeries(series, active: false, noseries: false, out float power), power);

    public static Force OfOtherSeries(Star star, RurerSeries series) =>
        new(star.CntPowerDomikBySeries(series, active: false, noseries: true, out float power), power);

    public static Force Defending(Star star, StarOwners against)
    {
        int count = star.CntPowerDefendShip(
            out float power, true, against != StarOwners.Klings, against != StarOwners.Pirates);
        return new Force(count, power);
    }

    public static Force OfClan(Star star) =>
        new(star.CntPowerPirate(active: false, out float power, calcWarriors: true, calcPirates: true), power);

    public bool FallsShortOf(Force other) => Count < other.Count || Power < other.Power;
}
