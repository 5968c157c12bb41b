namespace Vexils.World.Ai.Strategy.Dominators;

/// <summary>
/// A boss's look over the quiet stars of its series, each of which may send a detachment to a neighbour.
/// </summary>
internal readonly struct KlingWar(Rurer boss)
{
    private const int NowhereNear = 1000;

    private enum Command
    {
        None,

        /// <summary>To the aid of the boss Ruvaru.</summary>
        CMD_RUVARU,

        /// <summary>A quarter move to an own star that is thinly held.</summary>
        CMD_POSIT,

        /// <summary>To the aid of an own star.</summary>
        CMD_SUPPORT,

        /// <summary>Into a star of another series.</summary>
        CMD_CRAMP,

        /// <summary>To the aid of own klings in a foreign star.</summary>
        CMD_FRONT,

        /// <summary>Into a star without klings.</summary>
        CMD_EXPAN,

        /// <summary>A sixth move to an own star nearer the enemy.</summary>
        CMD_MIGRATE,
    }

    private static IDominatorService Dominators => ServiceLocator.Get<IDominatorService>();

    private RurerSeries Series => boss.series;

    /// <summary>How many of a star's nearest neighbours are looked at.</summary>
    private int Reach => Series switch
    {
        RurerSeries.Ravuvu => 8,
        RurerSeries.Zodire => 9,
        _ => 7,
    };

    private int MinGarrison => Series == RurerSeries.Ruvaru ? 7 : 9;

    /// <summary>Stars that no kling is sent to.</summary>
    public static bool IsBarred(Star star) =>
        star.InPirateConstellation || star.IsJammed || GameScenario.ScriptNoComeRurer(star);

    /// <summary>A beginner's map is quiet in the first weeks.</summary>
    public static bool IsSparedForNow(Star star) =>
        star.VisibleOnMap && Galaxy.Instance.turn < HomeRaid.FirstArrival(Galaxy.Instance);

    public void SendShips()
    {
        var galaxy = Galaxy.Instance;
        if (GameController.Instance.player is null || galaxy.turn < Dominators.GetNextTurnAttackDominator())
            return;

        int aggression = galaxy.RurerAggroDiff();
        int eagerness = Maths.Round(GameUtils.GetDifValueByGeomLaw(10, 2, aggression));
        int chance = Campaign.DailyChance(StarOwners.Klings, eagerness, 80 + Maths.Round(aggression * 5 * 0.125f), 10);
        if (chance == 0)
            return;

        foreach (var source in galaxy.starList)
        {
            if (!IsOwn(source) || source.status.battle || MyRnd.RndOut(1, 1000, ref galaxy.rndOut) > chance)
                continue;

            var garrison = Force.OfSeries(source, Series);
            if (garrison.Count >= MinGarrison
                && Force.Defending(source, against: StarOwners.Klings).Count == 0
                && Force.OfOtherSeries(source, Series).Count == 0)
                LookForTarget(source, garrison, galaxy);
        }
    }

    private static bool IsOffLimits(Star target, Galaxy galaxy) =>
        IsBarred(target)
        || IsSparedForNow(target)
        || target == GameController.Instance.player!.CurrentStar
        || (galaxy.ravuvuLanding != 0 && target == Dominators.ravuvu?.CurrentStar);

    private static int PlaceOfNearest(Star star, Func<Star, bool> wanted)
    {
        for (int place = 0; place < Galaxy.Instance.starList.Count; place++)
        {
            if (wanted(star.starDist[place].star))
                return place;
        }

        return NowhereNear;
    }

    private static int NearestHumanoidSystem(Star star) =>
        PlaceOfNearest(star, other => other.status.owners != StarOwners.Klings);

    private static int NearestEnemySystem(Star star, RurerSeries series) =>
        PlaceOfNearest(star, other => other.status.owners != StarOwners.Klings || other.status.series != series);

    private static bool MayBeSent(Character actor, RurerSeries series) =>
        actor is Rurer { runProgrammDate: <= 0 } kling
        && kling.series == series
        && RurerConfig.NormalKlings.Contains(kling.rurerType);

    private bool IsOwn(Star star) => star.status.owners == StarOwners.Klings && star.status.series == Series;

    private void LookForTarget(Star source, Force garrison, Galaxy galaxy)
    {
        int start = new IndexRS(Reach, galaxy.rndOut);
        for (int tried = 1; tried <= Reach; tried++)
        {
            Star target = source.starDist[(start + tried) % (Reach + 1)].star;
            if (target == source || IsOffLimits(target, galaxy))
                continue;

            Command command = ChooseCommand(source, garrison, target);
            if (command == Command.None)
                continue;

            bool needsResolve = command is Command.CMD_SUPPORT or Command.CMD_FRONT or Command.CMD_EXPAN;
            if (!needsResolve || Campaign.OvercomesInertia(target, ref boss.rndOut))
                SendShipByCmd(command, garrison.Count, source, target);
            return;
        }
    }

    private Command ChooseCommand(Star source, Force garrison, Star target)
    {
        var there = Force.OfSeries(target, Series);
        var rivals = Force.OfOtherSeries(target, Series);
        var defenders = Force.Defending(target, against: StarOwners.Klings);
        bool isRuvaruLair = target == Dominators.ruvaru?.CurrentStar;
        if (Series == RurerSeries.Ruvaru && isRuvaruLair && there.Count < Math.Max(rivals.Count, defenders.Count))
            return Command.CMD_RUVARU;

        if (IsOwn(target))
        {
            bool needsHelp = (there.FallsShortOf(rivals) && DaresFeud(1000)) || there.FallsShortOf(defenders);
            return needsHelp ? Command.CMD_SUPPORT
                : there.Count >= 1 && rivals.Count == 0 ? Redeployment(source, garrison.Count, target, there.Count)
                : Command.None;
        }

        bool isOfRivals = target.status.owners == StarOwners.Klings;
        if (there.Count >= 1)
            return there.FallsShortOf(isOfRivals ? rivals : defenders) ? Command.CMD_FRONT : Command.None;

        // Zodire conquers only in person.
        if (Series == RurerSeries.Zodire)
            return Command.None;
        if (!isOfRivals)
            return rivals.Count == 0 && defenders.FallsShortOf(garrison) ? Command.CMD_EXPAN : Command.None;

        bool isCramped = garrison.Count > 3 * rivals.Count
            || (NearestHumanoidSystem(source) > Reach && garrison.Count > 0.6f * rivals.Count);
        return !isRuvaruLair && isCramped && DaresFeud(1400) ? Command.CMD_CRAMP : Command.None;
    }

    private Command Redeployment(Star source, int garrison, Star target, int there)
    {
        if (garrison > 4 * there)
            return Command.CMD_POSIT;

        int behindFront = NearestEnemySystem(source, Series);
        return behindFront > Reach && NearestEnemySystem(target, Series) < behindFront && garrison > 0.8f * there
            ? Command.CMD_MIGRATE
            : Command.None;
    }

    /// <summary>The series turn on each other only in later years, and the small more readily than the large.</summary>
    private bool DaresFeud(int daring)
    {
        var galaxy = Galaxy.Instance;
        int endOfTruce = MyRnd.RndOut(0, 1000, ref boss.rndOut)
            + RurerConfig.Instance.DayBeforeKlingsStartFightingOtherSeries;
        return endOfTruce < galaxy.turn
            && galaxy.RurerSeriesPopulationRatio(Series) * 1000 < MyRnd.RndOut(0, daring, ref boss.rndOut);
    }

    private void SendShipByCmd(Command command, int garrison, Star source, Star target)
    {
        int quota = command switch
        {
            Command.CMD_MIGRATE => garrison / 6,
            Command.CMD_POSIT => garrison / 4,
            _ => garrison - garrison / 4,
        };
        RurerSeries series = Series;
        List<Character> detachment = Campaign.Send(source, target, quota, actor => MayBeSent(actor, series));
        foreach (var kling in detachment.Cast<Rurer>())
            kling.ResetJummerImpactCount();

        if (command == Command.CMD_EXPAN && detachment.Count > 0)
            Analyzer.WarnOfAttack(target, "Artefacts.ArtAnalyzer.AttackDomik");
        Dominators.SetNextTurnAttackDomiantor(Campaign.DayOfNext());
    }
}
