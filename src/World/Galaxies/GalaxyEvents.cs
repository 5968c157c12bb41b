namespace Vexils.World.Galaxies;

// What happened in the galaxy. Deaths and truces in other stars are told on the day thread.

public sealed record SpaceObjectDestroyedEvent(ITargetObject Object, ITargetObject? Destroyer) : IGameEvent;

public sealed record SpaceObjectSelectedEvent(ILogicObject Object) : IGameEvent;

public sealed record SpaceObjectDeselectedEvent(ILogicObject Object) : IGameEvent;

public sealed record StarChangeOwnerEvent(Star star, StarOwners oldOwners, StarOwners newOwners) : IGameEvent;

public sealed record ActorChangeRelationEvent(Character actor, RelationType oldRelation, RelationType newRelation)
    : IGameEvent;

public sealed record PlanetChangeRelationEvent(Planet planet, RelationType oldRelation, RelationType newRelation)
    : IGameEvent;

public sealed record UnlockMapSectorEvent(Constellation constellation) : IGameEvent;
