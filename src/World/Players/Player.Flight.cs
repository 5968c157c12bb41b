namespace Vexils.World.Players;

// Flights go on from day to day. These are the moments at which the player should look up, and what is said then.
public sealed partial class Player
{
    private const int QuietDays = 5;

    /// <summary>A fight that leaves the player no more days than this is worth a warning.</summary>
    private const int TimeToThink = 3;

    private static readonly (float Share, string Alarm)[] hullAlarms =
        [(0.25f, "UI_Flight_QuarterHull"), (0.5f, "UI_Flight_HalfHull")];

    private int? lastHitDay, lastKillDay;
    private int killsInDay;
    private Character? lastVictim;
    private bool isOutgunned;

    /// <summary>The stars on the way to the goal that were free when the player last looked.</summary>
    private Star[] freeStops = [];

    /// <summary>
    /// Why the last order has ended, or was interrupted. It is forgotten with the next order, and with the next day:
    /// by then it may be true no longer.
    /// </summary>
    public string? WhyStopped { get; internal set; }

    /// <summary>What the tank holds, what it takes to the first stop beyond that, and where there is more.</summary>
    public string HowToRefuel(IReadOnlyList<Star> stops)
    {
        var port = Journey.NearestFuel(this, CurrentStar);
        var (next, need) = (stops[0], Star.Distance(CurrentStar, stops[0]));
        for (int i = 1; i < stops.Count && need <= ship.FuelTankFuelLevel; i++)
            (next, need) = (stops[i], need + Star.Distance(next, stops[i]));
        return (port is null ? "UI_Flight_NoFuel" : "UI_Flight_Refuel").Translate().ReplaceTags(
            "<Count>", $"{ship.FuelTankFuelLevel}", "<Max>", $"{ship.FuelTankCapacity}", "<Star>", next.name,
            "<Need>", $"{need}", "<Port>", port?.Name ?? "");
    }

    /// <param name="home">The planet that the victim leaves behind, and how it liked the player before.</param>
    internal void ReportKill(Character victim, Planet? home, int liking)
    {
        int loss = home is null ? 0 : liking - Relation.GetRelationToVexil(home, this);
        if (loss <= 0)
            TellOfKill(victim, "UI_Flight_Killed");
        else
        {
            NoteKill(victim);
            TellWhy(MessagePopup.NEUTRAL, "UI_Flight_KilledAndMourned".Localize(
                "<Name>", victim.Name, "<Planet>", home!.name, "<Count>", $"{loss}"));
        }
    }

    /// <summary>Somebody else has finished what the player began.</summary>
    internal void ReportSharedKill(Character victim) => TellOfKill(victim, "UI_Flight_KillShared");

    /// <summary>
    /// Partners also die in other stars, where no flight has to stop for them. The journal keeps it for whoever missed
    /// it.
    /// </summary>
    internal void ReportLoss(Character partner)
    {
        string kind = partner is Zavudidozozi ? "Drone" : "Partner";
        Journal.AddNewsMessage($"GalaxyNews_{kind}Lost".Localize(
            "<Name>", partner.Name, "<Star>", partner.CurrentStar.name), partner.CurrentStar);
        TellWhy(MessagePopup.NEGATIVE, $"UI_Flight_{kind}Lost".Localize("<Name>", partner.Name));
        if (partner.CurrentStar == CurrentStar)
            Orders.NextTurnStop();
    }

    /// <summary>The planet where it happened names the bail.</summary>
    internal void ReportArrest(Character partner, Planet planet)
    {
        Journal.AddNewsMessage("GalaxyNews_PartnerArrested".Localize(
            "<Name>", partner.Name, "<Planet>", planet.Name, "<Star>", planet.star.name), planet);
        TellWhy(MessagePopup.NEGATIVE, "UI_Flight_PartnerArrested".Localize("<Name>", partner.Name));
    }

    /// <summary>A fight that goes on by itself would go on with silent guns.</summary>
    internal void ReportBreakage(Equipment item, ItemReduce cause)
    {
        string text = cause switch
        {
            ItemReduce.InBattle => item.BrokenInBattleText,
            ItemReduce.ByForce => item.BrokenByForceText,
            _ => item.BrokenInUseText,
        };
        Journal.AddNewsMessage(text, this);
        if (item is Weapon && HaveNoUsableWeapons())
            BreakOff();
        Stop(MessagePopup.NEGATIVE, text);
    }

    /// <summary>Whoever is on the way for it may have lost the reason to fly.</summary>
    internal void ReportFailure(QuestInfo quest)
    {
        Stop(MessagePopup.NEGATIVE, "UI_Flight_QuestFailed".Localize("<Quest>", quest.propName));
    }

    /// <summary>Nobody has to fly after a ship any more that others have shot down, or that is safe.</summary>
    /// <param name="prey">The ship that is down. A chase that ends with it need not tell so again.</param>
    internal void ReportSuccess(QuestInfo quest, Character? prey)
    {
        lastVictim = prey ?? lastVictim;
        Stop(MessagePopup.POSITIVE, "UI_Flight_QuestDone".Localize("<Quest>", quest.propName));
    }

    /// <summary>
    /// The player may want to follow prey, and a ship that is to be kept safe: only days beside it are paid.
    /// </summary>
    internal void ReportDeparture(Character traveller, Star star)
    {
        bool isWard = IsGuarding(traveller);

        // Whoever flies after it hears it when that order ends.
        if (GetOrderObject() == traveller || !(isWard || (!IsOnJourney && traveller.HasPriceOnHead())))
            return;

        Stop(MessagePopup.NEUTRAL, (isWard ? "UI_Flight_WardLeft" : "UI_Flight_Jumped").Localize(
            "<Name>", traveller.Name, "<Star>", star.name));
    }

    /// <summary>The last salvo of a launcher.</summary>
    internal void ReportEmptyWeapon()
    {
        if (HaveNoUsableWeapons())
            BreakOff();
        Stop(MessagePopup.NEGATIVE, "UI_Warning_NoAmmo".Translate());
    }

    private bool IsGuarding(Character ship) =>
        Quests.GetActorQuests(this).Any(watch => watch.Ward == ship);

    /// <summary>
    /// A ship that fights by itself stops for whoever joins in, once they could shoot it down before the player has
    /// had time to think. That is said again only after the odds were better.
    /// </summary>
    internal void JudgeFight()
    {
        bool wasOutgunned = isOutgunned;
        var foes = !autoAttackStarted ? [] : CurrentStar.allActorsList.FindAll(IsAboutToFire);
        int days = DaysUnderFireOf(foes);
        isOutgunned = foes.Exists(foe => foe != chosenPrey) && days <= TimeToThink;
        if (!isOutgunned || wasOutgunned)
            return;

        Stop(MessagePopup.NEGATIVE, "UI_Flight_Outgunned".Localize("<Count>", $"{foes.Count}", "<Day>", $"{days}"));
    }

    /// <summary>
    /// Whoever would fire at the ship as soon as it is out of port, if together they could shoot it down before the
    /// player has had time to think.
    /// </summary>
    public List<Character> AmbushOutside()
    {
        var foes = CurrentStar.allActorsList.FindAll(foe => foe is { isAlive: true, inSpace: true }
            && !foe.KeepsPeaceWith(this) && (IsTarget(foe) || IsFairGameFor(foe)) && IsInReachOf(foe));
        return foes.Count > 0 && DaysUnderFireOf(foes) <= TimeToThink ? foes : [];
    }

    /// <summary>Klings and the clan's fighters take on any stranger, warriors only their enemies.</summary>
    private bool IsFairGameFor(Character foe) => foe.IsClanFighter ? owner != OwnerType.PirateClan
        : foe.shipType is TShipType.Rurer or TShipType.Warrior && IsAtWarWith(foe);

    /// <summary>Not as the star has last noted it: whoever came today would still count as a stranger.</summary>
    private bool IsAtWarWith(Character foe) => foe.relations.ToActorByActorType(this) == RelationType.War;

    private bool IsAboutToFire(Character foe) => IsTarget(foe) && IsInReachOf(foe);

    private bool IsInReachOf(Character foe) =>
        foe.ship.GetEquipedWeapons().Any(weapon => foe.MayReachToday(weapon, this));

    private void TellOfKill(Character victim, string key)
    {
        NoteKill(victim);

        // A bomb may kill dozens, and a toast for each would cover the view for a while.
        if (killsInDay > 1)
            WhyStopped = "UI_Flight_KilledMany".Localize("<Count>", $"{killsInDay}");
        else
            TellWhy(MessagePopup.POSITIVE, key.Localize("<Name>", victim.Name));
    }

    private void NoteKill(Character victim)
    {
        lastVictim = victim;
        (killsInDay, lastKillDay) = (lastKillDay == Today ? killsInDay + 1 : 1, Today);
    }

    /// <summary>A chase takes the place of the course, and not everybody expects that of an attack.</summary>
    internal void TellOfPutOffLanding()
    {
        if (OrderType == GlobalTaskType.Land && GetOrderObject() is IHasSpaceport port)
        {
            Front.Notices.ShowPopupMessage(
                MessagePopup.NEUTRAL, "UI_Attack_NoLanding".Localize("<Port>", port.Name));
        }
    }

    /// <summary>It is told at once, and kept as the reason if the flight ends.</summary>
    internal void TellWhy(MessagePopup kind, string text)
    {
        WhyStopped = text;
        Front.Notices.ShowPopupMessage(kind, text);
    }

    private void Stop(MessagePopup kind, string text)
    {
        TellWhy(kind, text);
        Orders.NextTurnStop();
    }

    /// <summary>
    /// Days in a row end at the first shot after some quiet ones, in the heat of a star, and when little of the hull is
    /// left. Asteroids are only told of.
    /// </summary>
    private void WatchHull(float before, ILogicObject? source)
    {
        bool isSudden = Today - lastHitDay is not <= QuietDays;
        if (source is not Asteroid)
            lastHitDay = Today;
        if (ServiceLocator.Get<ITutorialService>().GetTutorialState() == TutorialScenarioStates.StateLayRouteFirst)
        {
            // An ambush that can't be survived is not stretched over many days.
            if (isSudden)
                Front.Notices.ShowPopupMessage(MessagePopup.NEGATIVE, "UI_NewTutor_Ambush".Translate());
            return;
        }

        string? alarm = Array.Find(hullAlarms, mark => before >= mark.Share && HitPoints() < mark.Share).Alarm
            ?? source switch
            {
                Star => "UI_Flight_Burnt",
                Asteroid => "UI_Flight_HitByAsteroid",
                _ when !isSudden || source == this => null,
                _ => "UI_Flight_Hit",
            };
        if (alarm is null)
            return;

        TellWhy(MessagePopup.NEGATIVE, alarm.Localize("<Name>", (source as Character)?.Name ?? ""));

        // Nobody can do anything about an asteroid that has already burst.
        if (alarm != "UI_Flight_HitByAsteroid")
            Orders.NextTurnStop();
    }

    private void ExplainEnd(GlobalTask ended)
    {
        string? reason = ended.OrderObject switch
        {
            _ when !inSpace => null,
            Character { isAlive: false } lost => lost == lastVictim ? null
                : "UI_Flight_Lost".Localize("<Name>", lost.Name),
            Character { port: { } port } guest when ended is not LandTask =>
                "UI_Flight_Landed".Localize("<Name>", guest.Name, "<Port>", port.Name),
            Character away when away.CurrentStar != CurrentStar =>
                (IsGuarding(away) ? "UI_Flight_WardLeft" : "UI_Flight_Jumped").Localize(
                    "<Name>", away.Name, "<Star>", away.CurrentStar.name),
            IHasSpaceport closed => "UI_Flight_Closed".Localize("<Port>", closed.Name),
            _ => null,
        };
        if (reason is not null)
            TellWhy(MessagePopup.NEUTRAL, reason);
    }

    private IEnumerable<Star> StarsAhead() =>
        starRoute.Append(goal).OfType<Star>().Where(star => star != CurrentStar);

    private void NoteFreeStops() =>
        freeStops = [.. StarsAhead().Where(static star => star.GetOwner() == StarOwners.Normals)];

    /// <summary>Whoever lays a route to the enemy is told. A star may also fall on the way there.</summary>
    private void WatchRoute()
    {
        var fallen = freeStops.Intersect(StarsAhead())
            .FirstOrDefault(star => star.GetOwner() == StarOwners.Klings || IsDeadly(star));
        NoteFreeStops();
        if (fallen is not null)
        {
            string key = fallen.GetOwner() == StarOwners.Klings ? "UI_Flight_StarFell" : "UI_Flight_StarFellToClan";
            Dare(fallen);
            TellWhy(MessagePopup.NEGATIVE, key.Localize("<Star>", fallen.name));
        }

        if (fallen is not null || WaitsBeforeJump())
            Orders.NextTurnStop();
    }

    /// <summary>A chase that leads nowhere stops once, so that the player can think again.</summary>
    private void JudgeChase()
    {
        if (order is not FollowTask { target: Character { inSpace: true } quarry } chase || !chase.IsOutrun(this))
            return;

        Stop(MessagePopup.NEUTRAL, "UI_Flight_Outrun".Localize(
            "<Name>", quarry.Name, "<Speed>", $"{quarry.ship.dSpeed()}", "<Own>", $"{ship.dSpeed()}"));
    }
}
