namespace Vexils.World.Bodies.Relations;

// What every actor and planet remembers of every vexil: a column a vexil, a row an actor or planet.
public sealed partial class Relation
{
    public static RelationsMatrix actorToVexilRelations { get; private set; } = NewActorMatrix();
    public static RelationsMatrix planetToVexilRelations { get; private set; } = NewPlanetMatrix();

    /// <summary>Forgets everybody, for a new game.</summary>
    public static void Clear()
    {
        actorToVexilRelations = NewActorMatrix();
        planetToVexilRelations = NewPlanetMatrix();
    }

    public static void InitActorStaticRelations(Character actor)
    {
        var galaxy = Galaxy.Instance;
        lock (galaxy.actorsListLock)
        {
            if (actor.shipType == TShipType.Vexil)
                AddVexilToOtherRelations(actor, galaxy);
            AddInitializedVexilRelationsToActor(actor, galaxy);
        }
    }

    public static void InitPlanetRelations(Galaxy galaxy)
    {
        lock (galaxy.actorsListLock)
        {
            planetToVexilRelations.Clear();
            foreach (var planet in galaxy.planetList)
                planet.relationIndex = planetToVexilRelations.AcquireRow();
            foreach (var vexil in galaxy.allVexils)
                IntroduceToPlanets(vexil, galaxy);
        }
    }

    public static void RemoveVexil(Character actor)
    {
        if (actor.vexilRelationIndex < 0)
            return;

        planetToVexilRelations.ReleaseColumn(actor.planetRelationIndex);
        actorToVexilRelations.ReleaseColumn(actor.vexilRelationIndex);
        actor.planetRelationIndex = -1;
        actor.vexilRelationIndex = -1;
    }

    public static void RemoveActor(Character actor)
    {
        if (actor.actorRelationIndex < 0)
            return;

        actorToVexilRelations.ReleaseRow(actor.actorRelationIndex);
        actor.actorRelationIndex = -1;
    }

    public static Percent GetRelationToVexil(Character actor, Character vexil) => actor.isAlive && vexil.isAlive
        ? Read(actorToVexilRelations, vexil.vexilRelationIndex, actor.actorRelationIndex, "actor")
        : AverageNormal;

    public static void SetRelationToVexil(Character actor, Character vexil, Percent value)
    {
        if (actor.isAlive && vexil.isAlive)
            Write(actorToVexilRelations, vexil.vexilRelationIndex, actor.actorRelationIndex, value, "actor");
    }

    public static Percent GetRelationToVexil(Planet planet, Character actor) =>
        Remembers(planet, actor)
            ? Read(planetToVexilRelations, actor.planetRelationIndex, planet.relationIndex, "planet")
            : AverageNormal;

    public static void SetRelationToVexil(Planet planet, Character actor, Percent value)
    {
        if (Remembers(planet, actor))
            Write(planetToVexilRelations, actor.planetRelationIndex, planet.relationIndex, value, "planet");
    }

    private static bool Remembers(Planet planet, Character vexil) =>
        planet.relationIndex != Planet.NoRelationRow && vexil.planetRelationIndex >= 0;

    private static RelationsMatrix NewActorMatrix() => new(256, 1024);

    private static RelationsMatrix NewPlanetMatrix() => new(256, 518);

    private static void AddVexilToOtherRelations(Character vexil, Galaxy galaxy)
    {
        IntroduceToPlanets(vexil, galaxy);
        int column = vexil.vexilRelationIndex = actorToVexilRelations.AcquireColumn();
        foreach (var actor in galaxy.allActors)
        {
            if (actor.isAlive && actor != vexil)
                actorToVexilRelations[column, actor.actorRelationIndex] = AtFirstSight(actor.owner, vexil);
        }
    }

    private static void IntroduceToPlanets(Character vexil, Galaxy galaxy)
    {
        int column = vexil.planetRelationIndex = planetToVexilRelations.AcquireColumn();
        foreach (var planet in galaxy.planetList)
            planetToVexilRelations[column, planet.relationIndex] = AtFirstSight(planet, vexil);
    }

    private static void AddInitializedVexilRelationsToActor(Character actor, Galaxy galaxy)
    {
        int row = actor.actorRelationIndex = actorToVexilRelations.AcquireRow();
        foreach (var vexil in galaxy.allVexils)
        {
            if (vexil.isAlive)
                actorToVexilRelations[vexil.vexilRelationIndex, row] = AtFirstSight(actor.owner, vexil);
        }
    }

    /// <summary>
    /// Planets under klings have taken their hatred over, and keep it once they are free. They would arrest the player
    /// or whoever serves him.
    /// </summary>
    public static void ForgetHatredOfKlings(Character vexil)
    {
        foreach (var planet in Galaxy.Instance.planetList)
        {
            bool wasUnderKlings =
                planet.owner == OwnerType.Rurer || planet.star.status.lastOwners == StarOwners.Klings;
            if (wasUnderKlings && (int)GetRelationToVexil(planet, vexil) == 0)
                planet.SetRelationToVexil(vexil, AtFirstSight(planet, vexil));
        }
    }

    /// <summary>Klings hate everybody, but the player and his partners may come once the planet is free.</summary>
    private static byte AtFirstSight(Planet planet, Character vexil) => AtFirstSight(
        vexil.Leader.isPlayer && planet.owner == OwnerType.Rurer ? KindCasts.RaceToOwner(planet.race) : planet.owner,
        vexil);

    private static byte AtFirstSight(OwnerType owner, Character vexil) =>
        OwnerConfig.Instance.GetOwnerRelations(owner, vexil.owner);

    private static Percent Read(RelationsMatrix matrix, int column, int row, string whose)
    {
        try
        {
            return matrix[column, row];
        }
        catch (ArgumentOutOfRangeException error)
        {
            LogBadCell(error, "get", whose, column, row);
            return AverageNormal;
        }
    }

    private static void Write(RelationsMatrix matrix, int column, int row, int value, string whose)
    {
        try
        {
            matrix[column, row] = (byte)value;
        }
        catch (ArgumentOutOfRangeException error)
        {
            LogBadCell(error, "set", whose, column, row);
        }
    }

    private static void LogBadCell(Exception error, string verb, string whose, int column, int row) => Log.Exception(
        LogCategoryType.GameLogic,
        error,
        "Can't {0} relation from {1} to vexil. Planet index is {2}, vexil index is {3}",
        verb, whose, row, column);
}
