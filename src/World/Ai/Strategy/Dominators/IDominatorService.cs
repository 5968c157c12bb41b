namespace Vexils.World.Ai.Strategy.Dominators;

/// <summary>Keeps the three bosses of the klings and notices when the story of one has ended.</summary>
public interface IDominatorService : IService, ISerializable
{
    Rurer? ravuvu { get; }
    Rurer? zodire { get; }
    Rurer? ruvaru { get; }

    void CreateDominators(Star playerStar, Galaxy galaxy, Star starRuvaru);
    void Clear();
    bool IsDomikBoss(Character? actor);
    void RavuvuDead();
    void ZodireDead();
    void RuvaruDead();
    void SetRuvaruInStar();

    /// <summary>Sets the day before which no boss sends ships to war.</summary>
    void SetNextTurnAttackDomiantor(int inTurn);

    int GetNextTurnAttackDominator();

    /// <summary>The planet outside space on which Zodire's klings are built.</summary>
    Planet GetVirtualPlanet(Star star);

    /// <summary>Calls klings to a star. False when none of them sets out.</summary>
    bool SendDominatorsToStarTransmitter(ArtefactTransmitter art, Star CurrentStar, ref int rndOut);

    void Turn(int turn);

    /// <summary>Queues a comic for the start of the player's next turn.</summary>
    void SetComicsContext(GameContext comicsContext);
}
