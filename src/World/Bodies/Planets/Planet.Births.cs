namespace Vexils.World.Bodies.Planets;

public sealed partial class Planet
{
    // The money factor of every birth is in percent.
    public Character BuyVexil(int monKoef)
    {
        var galaxy = Galaxy.Instance;
        var vexil = new Character();
        vexilCnt++;
        bool isFounder = galaxy.turn < GameTimeConfig.Instance.DayBeforeStart;
        int capital = isFounder
            ? galaxy.vexilMaxCapital
            : Math.Min(galaxy.vexilAverageCapital, DrawShareOfRichest(0.4f, 0.6f));
        capital = Scaled(capital, 500000, monKoef);
        vexil.InitVexil(HullType.Vexil, this, capital);

        // With its ship on top of the richest vexil's fortune, each newcomer would raise the stake for the next.
        if (isFounder)
            vexil.propMoney -= Math.Max(0, vexil.CalcCapital() - capital);
        return Launched(vexil);
    }

    /// <summary><see cref="HullType.Vexil"/> leaves the kind of transport to chance.</summary>
    public Character BuyTransport(HullType AType, int monKoef)
    {
        var transport = new Character();
        transportCnt++;
        int capital = Scaled(DrawShareOfRichest(0.2f, 0.4f), 600000, monKoef);
        TransportType kind = AType switch
        {
            HullType.Transport => TransportType.Transport,
            HullType.Liner => TransportType.Liner,
            _ => TransportType.Diplomat,
        };
        transport.InitTransport(HullType.Transport, this, capital, kind, AType == HullType.Vexil);
        return Launched(transport);
    }

    /// <summary>A pirate has what he could take, whatever the factor.</summary>
    public Character BuyPirate(int monKoef = 100)
    {
        var pirate = new Character();
        if (owner == OwnerType.PirateClan)
            piratesClanCnt++;
        else
            pirateCnt++;
        pirate.InitPirat(HullType.Pirate, this, Math.Min(DrawShareOfRichest(0.3f, 0.5f), 800000), PirateType.Scavenger);
        return Launched(pirate);
    }

    public Character BuyWarrior(int monKoef) =>
        owner == OwnerType.PirateClan ? BuyClanWarrior(monKoef) : BuyCoalitionWarrior(monKoef, WarriorType.Fighter);

    public Character BuyBigWarrior(int monKoef) => BuyCoalitionWarrior(monKoef, WarriorType.Flagman);

    public Rurer BuyRurer(TRurerType rurerType)
    {
        var kling = new Rurer();
        rurerCnt++;
        kling.InitRurer(rurerType, star.status.series, this);
        Launched(kling);
        return kling;
    }

    /// <summary>The more stars the klings hold, the later the row of chances from which the kind is drawn.</summary>
    public Rurer BuyRandomRurer()
    {
        int rows = RurerConfig.Instance.BornChance.Length;
        int stars = Galaxy.Instance.CntOwnersSystem(StarOwners.Klings);
        int row = Math.Min(rows - 1, GameUtils.RoundPortionInDiapason(stars, 0, 100, 0, rows));
        return BuyRurer(GetRurerByChance(GetBornChance(row), row));
    }

    public Zavudidozozi BuyZavudidozozi(bool small)
    {
        var drone = new Zavudidozozi();
        drone.Init(owner, this, small);
        drone.SetPort(this);
        drone.InitInSpace(null);
        drone.ship.curStar = star;
        return drone;
    }

    public int GetBornChance(int index)
    {
        int sum = 0;
        for (var kind = TRurerType.K1; kind <= TRurerType.K7; kind++)
        {
            if (MayBeBorn(kind))
                sum += RurerConfig.Instance.BornChance[index][(int)kind];
        }

        return sum;
    }

    public TRurerType GetRurerByChance(int summ, int index)
    {
        int roll = MyRnd.RndOut(0, summ, ref Galaxy.Instance.rndOut);
        int reached = 0;
        for (var kind = TRurerType.K1; kind <= TRurerType.K7; kind++)
        {
            if (MayBeBorn(kind) && (reached += RurerConfig.Instance.BornChance[index][(int)kind]) >= roll)
                return kind;
        }

        return TRurerType.K5;
    }

    /// <summary>The first planet of the galaxy that has one of these owners.</summary>
    public static Planet? NearestPlanetWithOwners(params OwnerType[] ownerSet) => Galaxy.Instance.starList
        .SelectMany(star => star.planetList)
        .FirstOrDefault(planet => ownerSet.Contains(planet.owner));

    private static int Scaled(int capital, int limit, int percent) =>
        Maths.Round((float)percent * Math.Min(capital, limit) * 0.01f);

    private bool MayBeBorn(TRurerType kind) =>
        kind != TRurerType.K6 || !star.constellation.HaveRurer(kind, star.status.series);

    private Character BuyCoalitionWarrior(int monKoef, WarriorType type)
    {
        var warrior = new Character();
        warriorCnt++;
        int held = Galaxy.Instance.PercentOwnersSystem(StarOwners.Normals);
        int capital = DrawWarBudget(StarOwners.Normals, 100 - held);
        warrior.InitWarrior(HullType.Warrior, this, Scaled(capital, 900000, monKoef), type);
        return Launched(warrior);
    }

    private Character BuyClanWarrior(int monKoef)
    {
        var galaxy = Galaxy.Instance;
        var warrior = new Character();
        piratesClanCnt++;
        int foreign = galaxy.PercentOwnersSystem(StarOwners.Klings) + galaxy.PercentOwnersSystem(StarOwners.Normals);
        int capital = DrawWarBudget(StarOwners.Pirates, foreign);
        PirateType role = MyRnd.RndOut(0, 9, ref rndOut) switch
        {
            <= 3 => PirateType.Blocker,
            <= 7 => PirateType.Flanker,
            _ => PirateType.Supporter,
        };
        warrior.InitPirat(HullType.Pirate, this, Scaled(capital, 800000, monKoef), role);
        return Launched(warrior);
    }

    /// <summary>A side that holds little, or has lately been losing, spends more on each ship.</summary>
    private int DrawWarBudget(StarOwners side, int percentHeldByOthers)
    {
        int usual = DrawShareOfRichest(0.3f, 0.5f);
        int budget = GameUtils.RoundPortionInDiapason(percentHeldByOthers, 0, 100, 0.7f * usual, 1.2f * usual);
        return Draw() > 0.2f
            ? GameUtils.RoundPortionInDiapason(
                Galaxy.Instance.warDeltaWin[(int)side], -5, 5, 2f * budget, 0.5f * budget)
            : budget;
    }

    private int DrawShareOfRichest(float least, float most) =>
        Maths.Round(Galaxy.Instance.vexilMaxCapital * GameUtils.PortionInDiapason(Draw(), 0, 1, least, most));

    private Character Launched(Character newborn)
    {
        if (newborn.port == this && !landedActors.Contains(newborn))
            landedActors.Add(newborn);
        star.dayWithoutCreateShip = 0;
        return newborn;
    }
}
