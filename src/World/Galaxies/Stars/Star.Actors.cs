namespace Vexils.World.Galaxies.Stars;

// Who is in the star. Every relation cache in it holds one entry for each actor, at that actor's index.
public sealed partial class Star
{
    public List<Character> allActorsList = [];
    public List<Character> allLandedActors = [];
    public List<Character> allSpaceActorsList = [];
    public ShipTypeIntSet shipTypeCount = new();

    public IReadOnlyList<Character> allActorsReadOnly => allActorsList;

    public IReadOnlyList<Character> allSpaceActorsReadOnly => allSpaceActorsList;

    public bool Overpopulated => allActorsList.Count >= GameConst.maxShipsInSystemToJump;

    public bool OverpopulatedForBorn => allActorsList.Count >= GameConst.maxShipsInSystemToBorn;

    public bool OverpopulatedForMilitaryOperation =>
        allActorsList.Count >= GameConst.maxShipsInSystemToJumpForMilitaryOps;

    /// <summary>There has to be room. Whoever is wanted for a quest stays where the player can follow.</summary>
    public bool AllowedForJump(Character actor) => actor.CurrentStar != this
        && (!Overpopulated
            || actor.isPlayer
            || actor.liberatorGroup is not null
            || (actor.characterType == HullType.Rurer && !OverpopulatedForMilitaryOperation))
        && (VisibleOnMap || !actor.IsQuestTarget());

    /// <summary>Takes the actor in, and out of the star that its ship names as the previous one.</summary>
    public void AddCharacter(Character actor)
    {
        actor.ship.prevStar?.RemoveCharacter(actor);
        actor.indexInStarList = allActorsList.Count;
        actor.relations.InitStarActorsRelation(this);
        AddOnce(allActorsList, actor);
        AddOnce(actor.IsLanded() ? allLandedActors : allSpaceActorsList, actor);
        Count(actor.shipType, +1);
        actor.ship.curStar = this;

        foreach (var other in allActorsList)
            other.relations.AddActorToList(actor);
        foreach (var planet in planetList)
            planet.AddActorRelationToList(actor);
    }

    public void RemoveCharacter(Character actor)
    {
        if (!allActorsList.Remove(actor))
        {
            Log.Warning(LogCategoryType.HostLog, $"There was no actor {actor} in star {name}");
            return;
        }

        foreach (var other in allActorsList)
            other.relations.RemoveActorFromCalculated(actor);
        foreach (var planet in planetList)
            planet.RemoveActorRelationFromList(actor);
        UpdateActorsIndexes();

        actor.port?.SetTakeOff(actor);
        actor.indexInStarList = -1;
        allLandedActors.Remove(actor);
        allSpaceActorsList.Remove(actor);
        if (actor is SpaceBase station)
            spaceBases.Remove(station);
        Count(actor.shipType, -1);
    }

    public void CharacterLanded(Character actor)
    {
        AddOnce(allLandedActors, actor);
        allSpaceActorsList.Remove(actor);
    }

    public void CharacterTookOff(Character actor)
    {
        allLandedActors.Remove(actor);
        AddOnce(allSpaceActorsList, actor);
    }

    public void UpdateActorsIndexes()
    {
        for (int index = 0; index < allActorsList.Count; index++)
            allActorsList[index].indexInStarList = index;
    }

    /// <summary>Recomputes how everybody in the star, and every planet, stands to every actor.</summary>
    public void CalculateRelations(int day, bool visible)
    {
        for (int i = 0; i < allActorsList.Count; i++)
        {
            Character actor = allActorsList[i];
            for (int j = i + 1; j < allActorsList.Count; j++)
            {
                Character other = allActorsList[j];
                actor.relations.CalculateToActor(other);
                other.relations.CalculateToActor(actor);
                if (visible && (actor.isPlayer || other.isPlayer))
                    Front.Movie.UpdateMinimapIcon(actor.isPlayer ? other : actor);
            }

            foreach (var planet in planetList)
            {
                planet.CalculateRelationToActor(actor);
                if (visible && actor.isPlayer)
                    Front.Movie.UpdateMinimapIcon(planet);
            }
        }
    }

    public List<Character> GetAllWarriors() => allActorsList.FindAll(IsWarrior);

    public List<Character> GetAllKlings() => allActorsList.FindAll(HasKlingHull);

    public List<Character> SuitableProgramTargets() => GetAllKlings();

    /// <summary>Whether there are klings with whom nobody has made peace.</summary>
    public bool RurerInSystem() =>
        allActorsList.Exists(static actor => HasKlingHull(actor) && actor is not Rurer { HasMadePeace: true });

    public int ShipTypeCount(params ReadOnlySpan<TShipType> input)
    {
        int count = 0;
        foreach (var type in input)
            count += shipTypeCount[type];
        return count;
    }

    public int ShipTypeCount(GoodHashSet<TShipType>? input) => shipTypeCount.Sum(input);

    public int PirateClanShips(bool includeLanded)
    {
        int count = 0;
        foreach (var actor in allActorsList)
        {
            bool ofClan = actor.owner == OwnerType.PirateClan && (actor.shipType == TShipType.Pirate || actor.isPlayer);
            if (ofClan && (includeLanded || !actor.IsLanded()))
                count++;
        }

        return count;
    }

    private static bool IsWarrior(Character actor) => actor.shipType == TShipType.Warrior && !actor.isPlayer;

    private static bool HasKlingHull(Character actor) => actor.characterType == HullType.Rurer;

    private static void AddOnce(List<Character> actors, Character actor)
    {
        if (!actors.Contains(actor))
            actors.Add(actor);
    }

    private void Count(TShipType type, int change)
    {
        shipTypeCount[type] += change;
        constellation.ShipTypeCount[type] += change;
    }
}
