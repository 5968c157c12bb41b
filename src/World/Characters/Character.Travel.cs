namespace Vexils.World.Characters;

public partial class Character
{
    private const int PrisonDays = 100;
    private const int PatrolCycle = 100;
    private const int PatrolDays = 25;

    /// <summary>Warriors take turns: each patrols its home star for a part of every cycle.</summary>
    public bool NeedToPatrol => ship.homePlanet?.star == CurrentStar && (id + Today) % PatrolCycle < PatrolDays;

    public virtual bool IsLanded() => port is not null;

    public virtual void Land(IHasSpaceport spacePort, int step, bool visible)
    {
        if (IsLanded())
        {
            Log.Warning(LogCategoryType.GameLogic, "Actor {0} already landed!", this);
            return;
        }

        if (visible)
            Front.Movie.AddEvent(new ActorLandEvent(step, this, spacePort));

        EnterPort(spacePort);
        CurrentStar.CharacterLanded(this);
        if (spacePort is Planet planet)
        {
            Quests.PlanetLand(this, planet);
            bool isPlayersDrone = this is Zavudidozozi && Leader.isPlayer;
            if (!isPlayersDrone && planet.RelationToActorType(this) == RelationType.War)
            {
                inPrison = true;
                convictedDueDate = Today + PrisonDays;
                if (Leader is Player leader && leader != this)
                    leader.ReportArrest(this, planet);
            }
        }

        SaveStatus();
        if (IsRavuvu)
        {
            Dominators.SetComicsContext(GameContext.COMICS_WIN_RAVUVU_LAND);
            todayActions.Clear();
        }
    }

    /// <param name="step">-1 leaves the take-off out of the film.</param>
    public virtual void TakeOff(int step)
    {
        if (port is null)
        {
            CompleteTask();
            return;
        }

        if (GetInPrison())
            return;

        if (inPrison)
            SetFree();

        var point = TakeOffPoint(port);
        LeavePort(port, CollisionResolver.Watches(CurrentStar) ? CollisionResolver.FixPoint(point) : point);
        if (step != Now && IsShown)
            Front.Movie.AddEvent(new TakeOffEvent(step, this, Position, ship.angle));
    }

    /// <summary>Puts the actor into a port at once, with whatever landing there brings.</summary>
    public void SetPort(IHasSpaceport newPort)
    {
        port = newPort;
        newPort.SetTakeOff(this);
        newPort.SetLanded(this);
    }

    public int MaxJumpDistance() => ship.Engine is null ? 0 : Math.Min(ship.JumpReach, ship.FuelTankFuelLevel);

    public virtual void JumpToStar(
        int step, Star star, Vector2 jumpPosition, Vector2 positionAfterJump, bool wasVisible, bool chargeFuel)
    {
        if (inWarp)
            return;

        if (chargeFuel && ship.FuelTank is { } tank)
        {
            tank.ClearDescriptionToUpdate();
            tank.fuel = Math.Max(0, tank.fuel - Star.Distance(CurrentStar, star));
        }

        MoveToStar(star);
        (this as Rurer)?.ResetJummerImpactCount();
        ship.ClearPath();
        brain?.ClearPickUpList();
        inWarp = true;
        lastJumpTurn = Today + 1;

        var heading = Maths.Atan2(-positionAfterJump.X, -positionAfterJump.Y) * Maths.Rad2Deg;
        if (wasVisible)
        {
            Front.Movie.ClearPath(this);
            Front.Movie.AddEvent(new CreateWarp(step, this, WarpType.IN, jumpPosition, ship.angle));
        }
        else if (IsShown)
        {
            Front.Movie.AddEvent(new CreateWarp(step, this, WarpType.OUT, positionAfterJump, heading));
        }

        ship.position = positionAfterJump;
        ship.angle = heading;
    }

    public virtual void JumpBlackhole(int step, BlackHole hole, Vector2 positionAfterJump, bool wasVisible)
    {
        MoveToStar(hole.BeyondFrom(CurrentStar));
        lastJumpTurn = Today + 1;
        ship.position = positionAfterJump;
        if (wasVisible || IsShown)
            Front.Movie.AddEvent(new JumpBlackholeEvent(step, this, hole, !wasVisible), immediate: wasVisible);

        if (hole.Type == BlackHole.ZodireFinal)
        {
            autoDestroy = true;
            Dominators.SetComicsContext(GameContext.COMICS_WIN_ZODIRE_WARP);
        }
    }

    /// <summary>Gives a flagman a new home where warriors of its race serve.</summary>
    public void Rebasing()
    {
        var planet = Galaxy.Instance.starList.Find(CanBeBase)?.planetList.Where(IsOfOwnRace).MaxBy(WorthAsBase);
        if (planet is not null && planet != ship.homePlanet)
            ship.homePlanet.Rehome(this, planet);
    }

    public bool GetInPrison() => inPrison && Today < convictedDueDate;

    public void SetFree()
    {
        inPrison = false;
        if (port is Planet planet && planet.RelationToActorType(this) == RelationType.War)
            planet.SetRelationTypeToActor(this, RelationType.Normal);
    }

    /// <summary>A second sentence doesn't shorten the first.</summary>
    public void SetConvicted(int turn)
    {
        convictedDueDate = Math.Max(isConvicted ? convictedDueDate : 0, Today + turn);
        isConvicted = true;
    }

    /// <summary>In port no day passes that could strike a sentence off.</summary>
    public bool GetIsConvicted() => isConvicted && Today <= convictedDueDate;

    public int GetConvictedDate() => convictedDueDate;

    public int DaysLastForConvivtion() => Math.Max(0, convictedDueDate - Today);

    public void CheckConvictedConditions(int turn)
    {
        if (isConvicted && convictedDueDate < turn)
            RepayConviction();
    }

    public void RepayConviction()
    {
        isConvicted = false;
        convictedDueDate = -1;
    }

    protected void EnterPort(IHasSpaceport spacePort)
    {
        port = spacePort;
        ship.position = spacePort.Position;
        spacePort.SetLanded(this);
    }

    protected virtual Vector2 TakeOffPoint(IHasSpaceport spacePort) =>
        spacePort.Position + MyRnd.RandomOnCircleOut(GameConst.Instance.takeoffDiameter, ref rndOut);

    protected void LeavePort(IHasSpaceport spacePort, Vector2 position)
    {
        var away = position - spacePort.Position;
        ship.position = position;
        ship.angle = Maths.Atan2(away.X, away.Y) * Maths.Rad2Deg;
        spacePort.SetTakeOff(this);
        prevPort = spacePort;
        port = null;
        CurrentStar.CharacterTookOff(this);
    }

    internal virtual void MoveToStar(Star star)
    {
        if (GameController.Instance.player is { } player && player.CurrentStar == CurrentStar)
            player.ReportDeparture(this, star);
        ship.prevStar = ship.curStar;
        star.AddCharacter(this);
    }

    private bool IsOfOwnRace(Planet planet) => planet.inNormalOwner && planet.race == pilotRace;

    private bool CanBeBase(Star star) =>
        star.status.owners == StarOwners.Normals
        && !star.InPirateConstellation
        && star.planetList.Exists(IsOfOwnRace)
        && star.planetList.Exists(planet => planet.inNormalOwner && planet.warriors.Exists(other => other != this));

    private float WorthAsBase(Planet planet)
    {
        var comrades = planet.warriors.FindAll(other => other != this);
        var worth = comrades.Count * Maths.Pow(0.1f, comrades.Count(static other => other.IsFlagman));
        return planet == ship.homePlanet ? worth * 1.3f : worth;
    }
}
