namespace Vexils.World.Galaxies;

// Figures that are taken once a day: the tech level, and how the vexils compare.
public sealed partial class Galaxy
{
    /// <summary>So many planets must have reached a tech level before it is the galaxy's.</summary>
    private const int PlanetsForTechLevel = 5;

    public Character? strongestVexil;
    public Character? richVexil;
    public int vexilMaxCapital = Economy.SumForNewGame;
    public int vexilAverageCapital = Economy.SumForNewGame;
    public float vexilAverageStrength = 1;
    public float vexilMaxStrength = 1;

    public void CalcCurTechLevel()
    {
        List<int> levels =
        [
            .. planetList
                .Where(planet => OwnerConfig.Instance.IsNormalOwnerAndPirates(planet.owner))
                .Select(planet => planet.scientificProgress[Invention.TechLevel]),
        ];
        int best = levels.DefaultIfEmpty().Max();
        int leaders = levels.Count(level => level == best);
        int followers = levels.Count(level => level == best - 1);
        int lag = leaders >= PlanetsForTechLevel ? 0
            : leaders > 1 || leaders + followers >= PlanetsForTechLevel ? 1
            : 2;

        byte old = techLevel;
        techLevel = (byte)Math.Max(GameConst.MinTechLevel, best - lag);
        if (techLevel != old)
            Log.Debug(LogCategoryType.GameLogic, $"Ход {turn}: Старый технический уровень {old}, новый {techLevel}");
    }

    /// <summary>Ranks are won in war, and come before what jobs teach.</summary>
    public void CalcVexilsRating()
    {
        List<Character> ranking =
            [.. allVexils.OrderByDescending(vexil => vexil.rank).ThenByDescending(vexil => vexil.propExp)];
        for (int place = 0; place < ranking.Count; place++)
            ranking[place].rating = place + 1;
    }

    public void CalcVexilsCapital()
    {
        richVexil = null;
        vexilMaxCapital = 0;
        if (allVexils.Count == 0)
            return;

        long sum = 0;
        foreach (var vexil in allVexils)
        {
            sum += vexil.CalcCapital();
            if (richVexil is null || vexil.capital > vexilMaxCapital)
                (richVexil, vexilMaxCapital) = (vexil, vexil.capital);
        }

        List<Character> heirs = coalitionDefeatedTurn == 0 ? [] : ClanScavengers();
        sum += heirs.Sum(pirate => (long)pirate.CalcCapital());
        vexilAverageCapital = Maths.Round((float)sum / (allVexils.Count + heirs.Count));
    }

    public void CalcVexilsStrength()
    {
        strongestVexil = null;
        vexilMaxStrength = 0;
        if (allVexils.Count == 0)
            return;

        float sum = 0;
        foreach (var vexil in allVexils)
        {
            sum += vexil.strength;
            if (strongestVexil is null || vexil.strength > vexilMaxStrength)
                (strongestVexil, vexilMaxStrength) = (vexil, vexil.strength);
        }

        vexilAverageStrength = sum / allVexils.Count;
    }

    public int SatelliteInGame() => GameController.Instance.player?.explorerList.Count ?? 0;

    private List<Character> ClanScavengers() =>
    [
        .. starList.SelectMany(star => star.allActorsList).Where(actor =>
            actor is { shipType: TShipType.Pirate, pirateType: PirateType.Scavenger, owner: OwnerType.PirateClan }),
    ];
}
