namespace Vexils.World.Galaxies;

// The science bases' research on each dominator series.
public sealed partial class Galaxy
{
    private const float ResearchDone = 100;

    /// <summary>With it a captain who brings home what he shoots finishes a series in three to five years.</summary>
    private const int DaysPerSizeOfFind = 8;

    /// <summary>What klings leave is larger or smaller; on average of some years it is this.</summary>
    private const int UsualSizeOfFind = 20;

    public RurerResearchProgress[] rurerResearch = new RurerResearchProgress[3];
    public float sbWorkPercent;

    /// <summary>True when all of the series are researched; no series stands for all three.</summary>
    public bool SBOpen(params RurerSeries[]? series) =>
        OrAll(series).All(one => GetScienceResult(one).Percent >= ResearchDone);

    public RurerResearchProgress GetScienceResult(RurerSeries series) => rurerResearch[(int)series];

    public Percent SBSpeedPercent(RurerSeries ds) =>
        MyRnd.Trunc(GameUtils.PortionInDiapason(GetScienceResult(ds).Material, 0, 300, 20, 100));

    /// <summary>The percent of research that a day brings.</summary>
    public float SBSpeed(RurerSeries ds)
    {
        float best = DifficultyInfo(DifficultyItem.dScn).SBMaxWorkDay;
        return GameUtils.PortionInDiapason((int)SBSpeedPercent(ds), 0, 100, 0.00001f, best)
            * RurerConfig.Instance.ScienceBaseWorkFactor(ds);
    }

    /// <summary>At least 1, until the series is researched.</summary>
    public int DaysLeft(RurerSeries ds) => SBOpen(ds) ? 0
        : Math.Max(1, Maths.Round((ResearchDone - GetScienceResult(ds).Percent) / SBSpeed(ds)));

    /// <summary>About how many finds it takes to research the rest of the series at once.</summary>
    public int FindsLeft(RurerSeries ds) =>
        (int)MathF.Ceiling((float)DaysLeft(ds) / (UsualSizeOfFind * DaysPerSizeOfFind));

    public void ScienceBaseWork()
    {
        if (SBOpen() || shipTypeCount[TShipType.ScienceBase] == 0)
            return;

        foreach (var series in AllSeries)
        {
            if (GetScienceResult(series).Material > 0)
                RecalculateScienceBaseTime(series);
            else
                ResearchOneDay(series, useMaterial: turn % MyRnd.RndOut(2, 5, ref rndOut) == 0);
        }
    }

    /// <summary>Turns all stored material of a series into days of research at once.</summary>
    public void RecalculateScienceBaseTime(RurerSeries series)
    {
        while (GetScienceResult(series).Material > 0)
            ResearchOneDay(series, useMaterial: true);
    }

    /// <summary>How many of the series' days a find of that size saves; none once it is researched.</summary>
    public int DaysSavedByFind(RurerSeries series, int size) => Math.Min(DaysLeft(series), size * DaysPerSizeOfFind);

    public void PassRurerItems(RurerSeries series, int size)
    {
        ref RurerResearchProgress research = ref rurerResearch[(int)series];
        research.Percent = Math.Min(ResearchDone, research.Percent + size * DaysPerSizeOfFind * SBSpeed(series));
    }

    public void DiscoverRurerTech(RurerSeries series) => rurerResearch[(int)series].Percent = ResearchDone;

    private void ResearchOneDay(RurerSeries series, bool useMaterial)
    {
        ref RurerResearchProgress research = ref rurerResearch[(int)series];
        float reached = research.Percent + SBSpeed(series);
        if (useMaterial)
        {
            int used = MyRnd.RndOut(1, DifficultyInfo(DifficultyItem.dScn).SBMaterialDec, ref rndOut);
            research.Material = Math.Max(0, research.Material - used);
        }

        if (reached >= ResearchDone && research.Percent < ResearchDone)
            Log.Debug(LogCategoryType.GameLogic, $"Доступна программа для '{series}' доминатора");
        research.Percent = Math.Min(ResearchDone, reached);
    }

    private void ResetResearch()
    {
        int startMaterial = DifficultyInfo(DifficultyItem.dScn).SBMaterial;
        foreach (ref RurerResearchProgress research in rurerResearch.AsSpan())
        {
            research.Percent = 0;
            research.Material = startMaterial + MyRnd.RndOut(0, research.Material, ref rndOut);
        }

        sbWorkPercent = StationConfig.Instance.SBWorkPercent;
    }
}
