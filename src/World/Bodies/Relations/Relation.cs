namespace Vexils.World.Bodies.Relations;

/// <summary>How one actor or planet stands towards the actors around it, from 0 (war) to 100.</summary>
public sealed partial class Relation
{
    // The lower bound of each level.
    public const int War = 0;
    public const int Bad = 10;
    public const int Normal = 30;
    public const int Good = 60;
    public const int Best = 80;

    public const int AverageWar = 5;
    public const int AverageBad = 20;
    public const int AverageNormal = 45;
    public const int AverageGood = 70;
    public const int AverageBest = 90;

    public const int SMALL_CHANGE = 10;
    public const int BIG_CHANGE = 25;

    public const int RespectVexil = 120;
    public const int RespectTransport = 110;
    public const int RespectPirate = 130;
    public const int RespectWarrior = 160;

    public Character? actor;
    public Planet? planet;
    public RelationProvider provider = null!;
    public bool isPlanetRelations;

    public Relation()
    {
    }

    public Relation(Character actor, Star? star)
    {
        this.actor = actor;
        InitProvider();
        InitActorStaticRelations(actor);
        if (star is not null)
            InitStarActorsRelation(star);
    }

    public Relation(Planet planet, Star star)
    {
        this.planet = planet;
        isPlanetRelations = true;
        InitProvider();
        InitStarActorsRelation(star);
    }

    public static RelationType PercentToType(Percent percent) => (int)percent switch
    {
        < Bad => RelationType.War,
        < Normal => RelationType.Bad,
        < Good => RelationType.Normal,
        < Best => RelationType.Good,
        _ => RelationType.Best,
    };

    public static Percent TypeToPercent(RelationType level) => level switch
    {
        RelationType.War => AverageWar,
        RelationType.Bad => AverageBad,
        RelationType.Good => AverageGood,
        RelationType.Best => AverageBest,
        _ => AverageNormal,
    };

    public void InitProvider() => provider = (planet, actor) switch
    {
        ({ } world, _) => new PlanetRelationProvider(world),
        (_, { characterType: HullType.SpaceBase } station) => new RuinRelationProvider(station),
        (_, Rurer { shipType: TShipType.Rurer, characterType: HullType.Rurer } kling) =>
            new RurerRelationProvider(kling),
        (_, { shipType: TShipType.Vexil } vexil) => new VexilRelationProvider(vexil),
        (_, { shipType: TShipType.Transport } transport) => new TransportRelationProvider(transport),
        (_, { shipType: TShipType.Pirate } pirate) => new PirateRelationProvider(pirate),
        (_, { shipType: TShipType.Warrior } warrior) => new WarriorRelationProvider(warrior),
        (_, { shipType: TShipType.Zavudidozozi }) => new ZavudidozoziRelationProvider(),
        _ => throw new InvalidOperationException("Failed to init provider"),
    };

    /// <summary>The relation of the owning actor towards another as it is now, whatever the cache holds.</summary>
    public Percent ToActorByActor(Character other)
    {
        Character self = actor!;
        if (other == self)
            return 100;
        if (self is Zavudidozozi { master: { } ownMaster })
            return ownMaster.relations.ToActorByActor(other);
        if (AreAtWar(self, other))
            return 0;
        if (self.credo != CredoType.Rurer && other.credo == CredoType.Neutral)
            return 100;
        if (other is Zavudidozozi { master: { } otherMaster })
            return ToActorByActor(otherMaster);

        return other.shipType == TShipType.Vexil
            ? provider.RelationToVexil(other)
            : provider.RelationToActorInternal(other);
    }

    public RelationType ToActorByActorType(Character other) => PercentToType(ToActorByActor(other));

    /// <summary>What <see cref="ChangeRelation"/> would give, without doing it.</summary>
    public Percent CalculateRelation(Character other, int change) =>
        IsLivingVexil(other) ? provider.CalculateRelationToVexil(other, change) : AverageNormal;

    /// <summary>Only what vexils do is remembered. The cache follows with the star's next daily pass.</summary>
    public Percent ChangeRelation(Character other, int change) =>
        IsLivingVexil(other) ? provider.ChangeRelationToVexil(other, change) : AverageNormal;

    public Percent ChangeRelationAndUpdateCache(Character vexil, int change)
    {
        ChangeRelation(vexil, change);
        return CalculateToActor(vexil);
    }

    public void SetRelationToVexil(Character vexil, int value)
    {
        if (!IsLivingVexil(vexil))
            return;

        if (isPlanetRelations)
            SetRelationToVexil(planet!, vexil, value);
        else
            SetRelationToVexil(actor!, vexil, value);
        CalculateToActor(vexil);
    }

    private static bool IsLivingVexil(Character other) => other.isAlive && other.shipType == TShipType.Vexil;

    private static bool AreAtWar(Character self, Character other)
    {
        if (self.IsEnemy(other) || other.IsEnemy(self))
            return true;
        if ((self.credo == CredoType.Rurer) != (other.credo == CredoType.Rurer))
            return true;

        bool opposed = (self.credo, other.credo)
            is (CredoType.CoalMilitary, CredoType.PirateActive or CredoType.PirateMilitary)
            or (CredoType.PirateMilitary, CredoType.CoalMilitary or CredoType.CoalActive);
        return opposed && !self.IsAlly(other) && !other.IsAlly(self);
    }
}
