namespace Vexils.World.Players;

// What stations ask of the player for things that don't lie on a shelf.
public sealed partial class Player
{
    private const Illness FirstStimulant = Illness.DirudSiga, LastStimulant = Illness.Dublplex;
    private const int LowestProgramPrice = 100;

    /// <summary>How far a price may lie from the middle of its range.</summary>
    private static readonly Percent remedySpread = 50;

    /// <summary>Insurance halves cures only where pirates rule.</summary>
    public int CureCost(Illness illness, SpaceBase station, Galaxy galaxy)
    {
        int price = GameConst.Instance.StandartToInt(
            IllnessConfig.Instance.GetIllnessInfo(illness).cost, galaxy.MiniMoney(station.Owner),
            galaxy.AverageMoney(station.Owner), remedySpread,
            unchecked((int)illness * galaxy.rnd * (galaxy.turn / 10)));
        return IsUnderPirates(station) && medicalInsurance > 0 ? price / 2 : price;
    }

    /// <summary>Insurance halves it everywhere.</summary>
    public int StimulantCost(Illness stimulant, SpaceBase station, Galaxy galaxy)
    {
        int price = GameConst.Instance.StandartToInt(
            IllnessConfig.Instance.GetIllnessInfo(stimulant).cost, galaxy.SmallMoney(station.Owner),
            2 * galaxy.AverageMoney(station.Owner), remedySpread,
            unchecked((int)stimulant * galaxy.rnd * (galaxy.turn / 13)));
        return medicalInsurance > 0 ? price / 2 : price;
    }

    /// <summary>What a medical centre has for this pilot. The shelf changes every thirteen days.</summary>
    public List<Illness> StimulantsAt(SpaceBase station)
    {
        int count = Math.Max(2, LegalRankAt(station) / 2 + 1);
        int seed = unchecked(Galaxy.Instance.rnd * (Galaxy.Instance.turn / 13));
        HashSet<Illness> rejected = [];
        List<Illness> offered = [];
        while (offered.Count < count && rejected.Count <= LastStimulant - FirstStimulant)
        {
            MyRnd.NextRndChange(ref seed);
            var drawn = (Illness)MyRnd.Rnd((int)FirstStimulant, (int)LastStimulant, seed);
            bool isRefused = offered.Contains(drawn) || HasInfection(drawn)
                || MyRnd.Rnd01(seed) > IllnessConfig.Instance.GetIllnessInfo(drawn).probability;
            if (isRefused)
                rejected.Add(drawn);
            else
                offered.Add(drawn);
        }

        return offered;
    }

    /// <summary>Where pirates rule, a rank counts for nothing.</summary>
    public int LegalRankAt(SpaceBase station) => IsUnderPirates(station) ? 0 : (int)rank;

    /// <summary>What a pirate base asks of this pilot for something that costs others so much.</summary>
    public int PriceAmongPirates(int price) => price - Maths.Round(price / 100f * PirateDiscount());

    /// <summary>In leaven.</summary>
    public int ProgramCost(ProgramType program) =>
        Math.Max(LowestProgramPrice, PriceAmongPirates(ProgramsConfig.Instance.PBProgramCost(program)));

    /// <summary>Each further one of the same kind costs more.</summary>
    public int DisguiseCost(RurerSeries series, SpaceBase station)
    {
        float factor = series switch
        {
            RurerSeries.Ravuvu => 1.2f,
            RurerSeries.Zodire => 1.1f,
            _ => 1.3f,
        };
        float usual = Math.Max(1000, Galaxy.Instance.BigMoney(station.owner)) * factor;
        return Maths.Round(usual + usual * chameleonCharge[series] * RurerConfig.Instance.ChameleonCostPlus);
    }

    /// <summary>Of an operation that a war base leads. Right after one the next costs many times as much.</summary>
    public int SquadCost()
    {
        int usual = MyRnd.Round100(Galaxy.Instance.HugeMoney(OwnerType.People));
        int days = Today - InvestmentDay[Investment.WarOperation];
        int rest = StationConfig.Instance.InvestmentDay(Investment.WarOperation);
        return MyRnd.Round100(GameUtils.PortionInDiapason(days, 0, rest, 7.7f, 1) * usual);
    }

    private static bool IsUnderPirates(SpaceBase station) => station.CurrentStar.status.owners == StarOwners.Pirates;
}
