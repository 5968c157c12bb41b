/*
 * Answers questions about dominators with null, false or 0 and ignores orders and reports about
 * them, so that none take part in the battle. IntroScene registers it while setting the stage,
 * before the galaxy is initialised.
 */
namespace Vexils.World.Intro.Minds;

/// <summary>Without this the war would count as won on the first evening, as nobody knows of any steward.</summary>
public sealed class FakeDominatorService : IDominatorService
{
    public Rurer? ravuvu => null;

    public Rurer? zodire => null;

    public Rurer? ruvaru => null;

    public void CreateDominators(Star playerStar, Galaxy galaxy, Star starRuvaru) { }

    public void Clear() { }

    public bool IsDomikBoss(Character? actor) => false;

    public void RavuvuDead() { }

    public void ZodireDead() { }

    public void RuvaruDead() { }

    public void SetRuvaruInStar() { }

    public void SetNextTurnAttackDomiantor(int inTurn) { }

    public int GetNextTurnAttackDominator() => 0;

    public Planet GetVirtualPlanet(Star star) => null!;

    /// <summary>
    /// Nothing is sent, and rndOut keeps the value that the caller passed in.
    /// </summary>
    public bool SendDominatorsToStarTransmitter(ArtefactTransmitter art, Star CurrentStar, ref int rndOut) => false;

    public void Turn(int turn) { }

    public void SetComicsContext(GameContext comicsContext) { }

    /// <summary>
    /// Touches nothing in the archive, as there is no state to keep.
    /// </summary>
    public void Serialize(SaveArchive archive) { }
}
