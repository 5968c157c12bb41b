namespace Vexils.World.Stories;

public sealed partial class MS_Begin
{
    // Places in the list of talks.
    private const int DroneTalk = 5;
    private const int PartnerTalk = 6;

    private Star? playerStar;
    private Planet? playerPlanet;
    private Planet? otherPlanet;
    private Planet? PlanetNone;
    private Star? Star2;
    private Planet? Planet2;
    private ScenarioPlace? PlaceEA;
    private ScenarioItem? ItemEA;

    private int grRC, grSB, grMC, grDron, grPlayer, grPartner, FakeAsteroid;
    private int P1, P2, P3, P4, P5, P6, P7, P8, PWait;

    private int tStart = 1;

    /// <summary>The science base to which the last lesson leads.</summary>
    private long vSBId;

    private bool dFlyQuestBegin;

    /// <summary>The day on which the player was sent for medicine.</summary>
    private int dGoodsQuestBegin;
    private bool dGoodsQuestSell;
    private bool dGoodsQuestEnd;

    /// <summary>The markets are ready for the medicine.</summary>
    private bool vInitOk;

    private bool dAsteroidQuestBegin;
    private bool dFakeAsteroidQuestBegin;

    /// <summary>The false rock: 0 whole, 1 shot at, 2 and the player has heard what it was.</summary>
    private int ast_damaged;

    private bool dJumpQuestBegin;
    private bool dKillQuestBegin;
    private int dKillQuestTurn;
    private bool dKillQuestTalkOk;
    private bool dKillQuestPartnerOk;
    private bool activateTechStation;
    private bool buyConstellation;

    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Value(ref ast_damaged);
        archive.Unused("counter");
        archive.Dropped<long>(lastVersion: 2);
        archive.Value(ref dAsteroidQuestBegin);
        archive.Unused("dDron");
        archive.Value(ref dFakeAsteroidQuestBegin);
        archive.Value(ref dFlyQuestBegin);
        archive.Value(ref dGoodsQuestBegin);
        archive.Value(ref dGoodsQuestEnd);
        archive.Value(ref dGoodsQuestSell);
        archive.Value(ref dJumpQuestBegin);
        archive.Value(ref dKillQuestBegin);
        archive.Value(ref dKillQuestPartnerOk);
        archive.Value(ref dKillQuestTalkOk);
        archive.Value(ref dKillQuestTurn);
        archive.Unused("dMC", "dPartner", "dPlanet2", "dPlanetOther", "dPlanetPlayer", "dRC");
        archive.Value(ref FakeAsteroid);
        archive.Value(ref grDron);
        archive.Value(ref grMC);
        archive.Value(ref grPartner);
        archive.Value(ref grPlayer);
        archive.Value(ref grRC);
        archive.Value(ref grSB);
        archive.Ref(ref otherPlanet);
        archive.Value(ref P1);
        archive.Value(ref P2);
        archive.Value(ref P3);
        archive.Value(ref P4);
        archive.Value(ref P5);
        archive.Value(ref P6);
        archive.Value(ref P7);
        archive.Value(ref P8);
        archive.Ref(ref Planet2);
        archive.Ref(ref PlanetNone);
        archive.Ref(ref playerPlanet);
        archive.Ref(ref playerStar);
        archive.Value(ref PWait);
        archive.Unused("roll");
        archive.Ref(ref Star2);
        archive.Value(ref tStart);
        archive.Value(ref vInitOk);
        archive.Value(ref vSBId);
        archive.Owned(ref ItemEA);
        archive.Optional(ref PlaceEA);
        if (archive.Version > 3)
        {
            archive.Value(ref activateTechStation);
            archive.Value(ref buyConstellation);
        }
    }
}
