namespace Vexils.World.Galaxies.Stars;

// The counts and strengths that the planners of the war ask of a star.
public sealed partial class Star
{
    public void ReCalcStarStatus()
    {
        status.overLoading = GameUtils.RoundPortionInDiapason(allActorsList.Count, 3, 13, 0, 100);
        int danger = 0;
        foreach (var actor in allActorsList)
            danger = Maths.Clamp(danger, 0, 100) + (int)actor.GetDanger();
        status.safety = GameUtils.RoundPortionInDiapason(danger, 0, 500, 0, 100);
        ReCalcDomikSeries();
    }

    /// <summary>The star takes the series of its dominators when they are all of one.</summary>
    public void ReCalcDomikSeries()
    {
        if (shipTypeCount[TShipType.Rurer] == 0)
            return;

        var bosses = ServiceLocator.Get<IDominatorService>();
        switch (
            IsHere(RurerSeries.Ravuvu, bosses.ravuvu),
            IsHere(RurerSeries.Zodire, bosses.zodire),
            IsHere(RurerSeries.Ruvaru, bosses.ruvaru))
        {
            case (true, false, false):
                status.series = RurerSeries.Ravuvu;
                break;
            case (false, true, false):
                status.series = RurerSeries.Zodire;
                break;
            case (false, false, true):
                status.series = RurerSeries.Ruvaru;
                break;
        }
    }

    /// <summary>The unjammed dominators of a series, or with noseries those of all others; never bosses.</summary>
    public int CntPowerDomikBySeries(RurerSeries series, bool active, bool noseries, out float power)
    {
        var dominators = ServiceLocator.Get<IDominatorService>();
        int count = 0;
        power = 0;
        foreach (var actor in allActorsList)
        {
            if (actor is Rurer { runProgrammDate: <= 0 } kling
                && (kling.series == series) != noseries
                && !dominators.IsDomikBoss(kling))
            {
                count++;
                power += kling.strength;
            }
        }

        return count;
    }

    public int CntNormalDomikByCurrentSeries()
    {
        var dominators = ServiceLocator.Get<IDominatorService>();
        int count = 0;
        foreach (var actor in allActorsList)
        {
            if (actor is Rurer kling && kling.series == status.series && !dominators.IsDomikBoss(kling))
                count++;
        }

        return count;
    }

    /// <summary>
    /// The clan's ships: its fighters with calcWarriors, its scavengers and the player with calcPirates.
    /// </summary>
    public int CntPowerPirate(bool active, out float power, bool calcWarriors, bool calcPirates)
    {
        int count = 0;
        power = 0;
        foreach (var actor in allActorsList)
        {
            bool wanted = actor.isPlayer || actor.pirateType == PirateType.Scavenger ? calcPirates : calcWarriors;
            if (wanted && actor.owner == OwnerType.PirateClan && (actor.isPlayer || actor.shipType == TShipType.Pirate))
            {
                count++;
                power += actor.strength;
            }
        }

        return count;
    }

    /// <summary>The ships of the chosen sides that would fight here, the planets' garrisons included.</summary>
    public int CntPowerDefendShip(out float power, bool calcnormals, bool calcklings, bool calcpirates)
    {
        int count = 0;
        power = 0;
        foreach (var actor in allActorsList)
            IncCountShip(actor, calcnormals, calcklings, calcpirates, ref power, ref count);

        foreach (var planet in planetList)
        {
            foreach (var warrior in planet.warriors)
            {
                if (warrior.CurrentStar == this && !allActorsList.Contains(warrior))
                    IncCountShip(warrior, calcnormals, calcklings, calcpirates, ref power, ref count);
            }
        }

        return count;
    }

    /// <summary>The dominators' strength, in multiples of the best vexil's.</summary>
    public float RurerShipsStrength()
    {
        float strength = 0;
        foreach (var actor in allActorsList)
        {
            if (actor.shipType == TShipType.Rurer && HasKlingHull(actor))
                strength += actor.strengthInBestVexil;
        }

        return strength;
    }

    private static void IncCountShip(
        Character actor, bool normals, bool klings, bool pirates, ref float power, ref int count)
    {
        bool wanted = actor.owner switch
        {
            OwnerType.Rurer => klings,
            OwnerType.PirateClan => pirates,
            OwnerType.None => true,
            _ => normals,
        };
        if (!wanted || (actor.isPlayer && actor.IsLanded()) || actor is Zavudidozozi { activated: false })
            return;

        power += actor.strength;
        count++;
    }

    private bool IsHere(RurerSeries series, Rurer? boss) =>
        boss?.CurrentStar == this || CntPowerDomikBySeries(series, false, false, out _) > 0;
}
