namespace Vexils.World.Galaxies;

public sealed partial class Galaxy
{
    private const int MostRandomHoles = 3;
    private const int LeastFreeStarsForHoles = 6;
    private const int DaysUnvisitedForHole = 30;
    private const int HoleEndDraws = 100;

    /// <summary>The daily chance of a hole opening between two stars that the player has not seen lately.</summary>
    public void CreateBlackHoles(Player player)
    {
        if (MyRnd.RndOut(0, DifficultyInfo(DifficultyItem.dHole).BlackHoleDay, ref rndOut) != 0
            || blackHoleList.Count >= MostRandomHoles
            || CntOwnersSystem(StarOwners.Normals) + CntOwnersSystem(StarOwners.Pirates) < LeastFreeStarsForHoles
            || turn <= GameTimeConfig.Instance.DayBeforeStart)
        {
            return;
        }

        OpenHole(DrawHoleEnd(otherEnd: null, player.CurrentStar), player.CurrentStar);
    }

    /// <summary>Opens a hole from a star to a random other one.</summary>
    public BlackHole? CreateBlackHole(Star? star) => OpenHole(star, avoided: null);

    /// <summary>Where a mouth lies in a system, in map units. The same star and day give the same place.</summary>
    public void CalcBlackHole(out float angle, out int radius, int diameter, int seedPart)
    {
        int seed = rnd * (turn + seedPart);
        angle = GameUtils.Angle360ToRad(MyRnd.Rnd(0, 360, seed));
        radius = MyRnd.Rnd(Maths.Round(diameter * 0.5f * 0.7f), Maths.Round(diameter * 0.5f * 0.9f), seed);
    }

    public int GetBlackHolesCount(Star star) => blackHoleList.Count(hole => hole.Touches(star));

    public void GetBlackHoles(List<BlackHole> result, Star star)
    {
        result.Clear();
        foreach (var hole in blackHoleList)
        {
            if (hole.Touches(star))
                result.Add(hole);
        }
    }

    public BlackHole? GetBlackHoleByType(Star star, int type) =>
        blackHoleList.Find(hole => hole.Touches(star) && hole.Type == type);

    public void AddBlackHole(BlackHole hole) => blackHoleList.Add(hole);

    public void SetBlackHolesZodireType()
    {
        foreach (var hole in blackHoleList.Where(hole => hole.Type == BlackHole.Unset))
            hole.Type = BlackHole.TakenByZodire;
    }

    private BlackHole? OpenHole(Star? from, Star? avoided)
    {
        if (from is null || DrawHoleEnd(from, avoided) is not { } to)
            return null;

        var hole = new BlackHole(from, MouthIn(from), to, MouthIn(to)) { Type = BlackHole.Ordinary, TurnCreate = turn };
        blackHoleList.Add(hole);
        return hole;
    }

    /// <summary>A suitable star, or else the last one drawn; never the hole's other end.</summary>
    private Star? DrawHoleEnd(Star? otherEnd, Star? avoided)
    {
        Star? last = null;
        for (int draw = 0; draw < HoleEndDraws; draw++)
        {
            Star star = starList[MyRnd.RndOut(0, starList.Count - 1, ref rndOut)];
            if (star == otherEnd)
                continue;

            last = star;
            if (star != avoided && SuitsHole(star))
                break;
        }

        return last;
    }

    private static bool SuitsHole(Star star) =>
        !star.InPirateConstellation
        && star.VisibleOnMap
        && star.dayWithoutPlayer >= DaysUnvisitedForHole
        && star.status.owners != StarOwners.Klings;

    private Vector2 MouthIn(Star star)
    {
        CalcBlackHole(out float angle, out int radius, star.diametr, star.rnd);
        return GameUtils.AlongHeading(angle, radius) * GameConst.elf2scene;
    }
}
