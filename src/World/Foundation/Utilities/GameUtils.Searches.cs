namespace Vexils.World.Foundation.Utilities;

public static partial class GameUtils
{
    /// <summary>The nearest of the characters; maxDist bounds the squared distance.</summary>
    public static Character? FindNearestActor(Character actor, IEnumerable<Character> characters, float maxDist) =>
        characters
            .Where(other => Dist2(other.Position, actor.Position) < maxDist)
            .MinBy(other => Dist2(other.Position, actor.Position));

    /// <summary>The enemy star to liberate: roughly the one closest to the races' stars and to the given one.</summary>
    public static Star? OwnersStarNearestEnemy(Star? aroundStar)
    {
        Star? best = null;
        int bestScore = int.MaxValue;
        foreach (var star in Galaxy.Instance.starList)
        {
            if (star.status.owners == StarOwners.Normals || star.status.battle
                || star.InPirateConstellation)
            {
                continue;
            }

            int weight = star.starDist.Where(entry => entry.star.status.owners == StarOwners.Normals)
                .Sum(entry => entry.dist);
            if (aroundStar is not null)
            {
                weight = RoundPortionInDiapason(
                    Dist(aroundStar.position, star.position), 10, 100, weight, weight * 100);
            }

            int score = Maths.Round(MyRnd.RndFloatOut(weight, 2f * weight, ref Galaxy.Instance.rndOut));
            if (score < bestScore)
                (best, bestScore) = (star, score);
        }

        return best;
    }

    /// <summary>
    /// Count and strength of a star's unjammed ordinary klings of a series, or with noser of all others.
    /// </summary>
    public static int CntPowerDomikBySeries(Star star, RurerSeries ser, bool noser, out float power)
    {
        var dominators = ServiceLocator.Get<IDominatorService>();
        int count = 0;
        power = 0;
        foreach (var actor in star.allActorsList)
        {
            if (actor is Rurer { runProgrammDate: <= 0 } kling && (kling.series == ser) != noser
                && !dominators.IsDomikBoss(kling))
            {
                power += kling.strength;
                count++;
            }
        }

        return count;
    }

    /// <summary>
    /// A story's ship filter: hull types, station names between commas, and the series for each kling type.
    /// </summary>
    public static bool CheckShipType(Character actor, HullType[] setShipTypes, string ruins, RurerSeries[][] klings)
    {
        if (!setShipTypes.Contains(actor.characterType))
            return false;

        if (actor.characterType == HullType.SpaceBase)
        {
            return TypeIsSpaceBase(actor.shipType)
                && ruins.Split(',').Contains(GameConst.Instance.GetShipTypeSysName(actor.shipType));
        }

        return actor is not Rurer kling
            || klings.ElementAtOrDefault((int)kling.rurerType)?.Contains(kling.series) == true;
    }

    public static int FindPlanetByStyle(int style)
    {
        int index = GalaxyGenerator.Instance.GPlanetFC.IndexOf(entry => entry.FStyle == style);
        if (index < 0)
            Log.Error(LogCategoryType.HostLog, "Error: Planet don't found!");

        return index;
    }
}
