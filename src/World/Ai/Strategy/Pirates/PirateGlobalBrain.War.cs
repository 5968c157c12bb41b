namespace Vexils.World.Ai.Strategy.Pirates;

public sealed partial class PirateGlobalBrain
{
    private const int MinFreeShips = 5;

    private enum Command
    {
        None,

        /// <summary>A quarter move to an own star that is thinly held.</summary>
        CMD_POSIT,

        /// <summary>Most go to the aid of an own star.</summary>
        CMD_SUPPORT,

        /// <summary>Most join a fight in a foreign star.</summary>
        CMD_FRONT,

        /// <summary>Most fall on a foreign star that looks weak.</summary>
        CMD_EXPAN,
    }

    private static bool OkToSendThisShip(Character actor) =>
        actor is { shipType: TShipType.Pirate, owner: OwnerType.PirateClan, inSpace: true }
            and { scriptShip: null, masterPartner: null };

    /// <summary>The more there is to rob around a star, the more pirates it deserves.</summary>
    private static float CoalPresenceModifier(Star star) =>
        GameUtils.PortionInDiapason(Neighbourhood.Score(star, normals: 2, klings: -1, pirates: 0), -10, 20, 0.8f, 1.2f);

    private static int DailyChance(Galaxy galaxy)
    {
        int aggression = galaxy.PirateAggroDiff;
        int eagerness = Maths.Round(GameUtils.GetDifValueByGeomLaw(10, 2, aggression));
        int satiety = Maths.Round(aggression * 5 * 0.125f) + 25;
        (float zeal, float greed) = galaxy.pirateWinType switch
        {
            1 => (2f, 2f),
            2 => (0.75f, 1.5f),
            5 => (0.5f, 2f),
            _ => (1f, 1f),
        };
        return Campaign.DailyChance(StarOwners.Pirates, Maths.Round(eagerness * zeal), Maths.Round(satiety * greed), 5);
    }

    /// <summary>The pirates that a star can send; none while it has trouble of its own.</summary>
    private static int CountAvailableShips(Star star, Galaxy galaxy)
    {
        int free = 0;
        int bystanders = 0;
        foreach (var actor in star.allActorsList)
        {
            if (actor.credo is CredoType.Rurer or CredoType.CoalMilitary or CredoType.CoalActive)
                return 0;
            if (actor.credo == CredoType.CoalPassive && galaxy.coalitionDefeatedTurn == 0)
                bystanders++;
            if (OkToSendThisShip(actor))
                free++;
        }

        return bystanders > free / 4 ? 0 : free;
    }

    private static bool IsOffLimits(Star target, Galaxy galaxy) =>
        target.InPirateConstellation
        || GameScenario.ScriptNoComeRurer(target)
        || (target == GameController.Instance.player!.CurrentStar
            && galaxy.turn <= GameTimeConfig.Instance.DayBeforeStart);

    private void PiratesSendShipsToWar(Galaxy galaxy)
    {
        if (galaxy.turn < _nextTurnToSendShipToWarByPirates || DailyChance(galaxy) is not (> 0 and var chance))
            return;

        foreach (var source in galaxy.starList)
        {
            if (source.status.owners != StarOwners.Pirates || source.status.battle)
                continue;

            int free = CountAvailableShips(source, galaxy);
            if (free >= MinFreeShips && MyRnd.RndOut(1, 1000, ref rndOut) <= chance)
                LookForTarget(source, free, galaxy);
        }
    }

    private void LookForTarget(Star source, int free, Galaxy galaxy)
    {
        int reach = source.InPirateConstellation ? 15 : 10;
        int start = new IndexRS(reach, rndOut);
        for (int tried = 1; tried <= reach; tried++)
        {
            Star target = source.starDist[(start + tried) % (reach + 1)].star;
            if (target == source || IsOffLimits(target, galaxy))
                continue;
            if (CoalPresenceModifier(source) > CoalPresenceModifier(target) && MyRnd.RndOut01(ref rndOut) < 0.5f)
                continue;

            Command command = CalcCmd(source, target, free);
            if (command == Command.None)
                continue;

            if (command == Command.CMD_POSIT || Campaign.OvercomesInertia(target, ref rndOut))
                SendShipByCmd(command, source, target, free);
            return;
        }
    }

    private Command CalcCmd(Star source, Star target, int free)
    {
        var there = Force.OfClan(target);
        var defenders = Force.Defending(target, against: StarOwners.Pirates);
        if (target.status.owners == StarOwners.Pirates)
        {
            if (there.FallsShortOf(defenders))
                return Command.CMD_SUPPORT;

            bool isThinlyHeld = there.Count >= 1
                && free * CoalPresenceModifier(source) > there.Count * CoalPresenceModifier(target) * 4;
            return isThinlyHeld ? Command.CMD_POSIT : Command.None;
        }

        bool wantsFight = there.Power < defenders.Power
            || (there.Count > 0 && there.Count < defenders.Count)
            || MyRnd.RndOut(1, 100, ref rndOut) <= 5;
        bool looksWeak = (defenders.Count < free && there.Count == 0)
            || defenders.Power < Force.OfClan(source).Power
            || source == mainPlanet?.star;
        return looksWeak ? Command.CMD_EXPAN : wantsFight ? Command.CMD_FRONT : Command.None;
    }

    private void SendShipByCmd(Command command, Star source, Star target, int free)
    {
        bool isInvasion = command == Command.CMD_EXPAN && target.status.owners == StarOwners.Normals;
        if (isInvasion && SendsDominion(source, target))
        {
            WarnOfAttack(target);
            return;
        }

        int quota = command == Command.CMD_POSIT ? free / 4 : free - free / 4;
        List<Character> detachment = Campaign.Send(source, target, quota, OkToSendThisShip);
        detachment.ForEach(pirate => pirate.FDesireConflict++);
        if (isInvasion && detachment.Count > 0)
            WarnOfAttack(target);
        _nextTurnToSendShipToWarByPirates = Campaign.DayOfNext();
    }

    private bool SendsDominion(Star source, Star target)
    {
        SpaceBase? dominion = source.spaceBases.Find(station => station.shipType == TShipType.Dominion);
        if (dominion is not { OrderType: GlobalTaskType.None, scriptShip: null, flyToStar: null }
            || target.GetAllPorts().Count > 9
            || MyRnd.RndOut(0, 100, ref rndOut) <= 70)
            return false;

        dominion.SetFlyToStar(target, Galaxy.Instance.turn + 10);
        return true;
    }
}
