namespace Vexils.World.Bodies.Planets;

public sealed partial class Planet
{
    /// <summary>The research points that the planet gathers in a day, before difficulty and help.</summary>
    public float propResearchPoints =>
        EconomyConfig.Instance.Economy[(int)economy].Factor * RaceInfo.kInvention * ByRadius(0.7f, 1.3f);

    public void CreateNInventions(int count)
    {
        for (int i = 0; i < count; i++)
        {
            scientificProgress.mOpenInvention[(int)scientificProgress.CurrentInvention]++;
            scientificProgress.OpenPointsInvention = 0;
            SetCurInvention();
        }
    }

    /// <summary>A day of research.</summary>
    public void OpenInventions()
    {
        ScientificProgress science = scientificProgress;
        if (science.IsComplete)
            return;

        var galaxy = Galaxy.Instance;
        float points = galaxy.DifficultyInfo(DifficultyItem.dTech).Invention * propResearchPoints * 0.5f;
        science.OpenPointsInvention += points * (1 + galaxy.TechLevelStationBonus());
        if (science.OpenPointsInvention <= GameConst.Instance.NecessaryPointsForInvention)
            return;

        ref int level = ref science.mOpenInvention[(int)science.CurrentInvention];
        level = Math.Min(ScientificProgress.MaxLevel, level + 1);
        science.OpenPointsInvention = 0;
        if (science.IsComplete)
            return;

        science.RaiseBar();
        SetCurInvention();
    }

    /// <summary>Goes round the eligible inventions, ever more willing to take one.</summary>
    public void SetCurInvention()
    {
        const int count = ScientificProgress.InventionCount;
        float willingness = 0.03f;
        for (int pass = 0; pass < 40; pass++, willingness += 0.03f)
        {
            int start = MyRnd.Rnd(0, count - 1, rndOut);
            for (int i = 1; i <= count; i++)
            {
                int invention = (start + i) % count;
                if (scientificProgress.IsEligible(invention) && Draw() <= willingness)
                {
                    scientificProgress.CurrentInvention = (Invention)invention;
                    return;
                }
            }
        }

        throw new InvalidOperationException("Ошибка при установке текущего исследования");
    }

    private void InitInvetion(ref int seed)
    {
        scientificProgress = new ScientificProgress
        {
            mOpenInvention = [.. Galaxy.mInvention.Select(invention => (int)invention.StartCnt)],
            NecessaryPercent = 30,
        };
        CreateNInventions(RaceInfo.StartBonusInvention);
        scientificProgress.NecessaryPercent = MyRnd.RndOut(20, 40, ref seed);
        scientificProgress.kNecessaryPercent = MyRnd.RndOut(5, 10, ref seed);
    }
}
