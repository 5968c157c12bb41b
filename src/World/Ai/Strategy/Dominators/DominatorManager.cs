namespace Vexils.World.Ai.Strategy.Dominators;

public sealed partial class DominatorManager : IDominatorService, IRoflPriority, IDisposable
{
    private const int RuvaruInStarFlag = 1 << 30;

    private Planet? virtualPlanet;

    /// <summary>The comic that is still to be told.</summary>
    private GameContext comicsContext;

    /// <summary>The one that has been asked for, and can't be seen yet.</summary>
    private GameContext comingComic;

    /// <summary>A star whose planets have yet to thank the player for a boss's end.</summary>
    private Star? starBossDied;

    private int _nextTurnToSendShipToWarByRurerBoss;
    private bool isEndTold;

    public static bool IsRuvaruInStar => (Galaxy.Instance.ruvaruToStar & RuvaruInStarFlag) != 0;

    public Rurer? ravuvu { get; private set; }
    public Rurer? zodire { get; private set; }
    public Rurer? ruvaru { get; private set; }

    public void OnInstalled() => GameTimeController.Subscribe(this);

    public void Dispose() => GameTimeController.Unsubscribe(this);

    public void CreateDominators(Star playerStar, Galaxy galaxy, Star starRuvaru)
    {
        CreateVirtualPlanet(playerStar.starDist[^1].star);
        Star[] lairs = [.. starRuvaru.starDist.Select(entry => entry.star).Where(star => star != playerStar).Take(3)];
        (ruvaru = new Rurer()).RuvaruInit(lairs[0]);
        (ravuvu = new Rurer()).RavuvuInit(lairs[1]);
        (zodire = new Rurer()).ZodireInit(lairs[2]);
    }

    public void Clear()
    {
        ravuvu = zodire = ruvaru = null;
        virtualPlanet = null;
    }

    public bool IsDomikBoss(Character? actor) =>
        actor is not null && (actor == ravuvu || actor == zodire || actor == ruvaru);

    // A steward who is shot down on the way to where he was talked into going has not got there.

    public void RavuvuDead()
    {
        if (ravuvu is { port: null })
            Galaxy.Instance.ravuvuLanding = 0;
        TellOfDeath(ravuvu, GameContext.COMICS_WIN_RAVUVU_DEAD);
        ravuvu = null;
    }

    /// <summary>One who leaves blows up by himself, beyond his last hole.</summary>
    public void ZodireDead()
    {
        if (zodire is { autoDestroy: false })
            Galaxy.Instance.zodireLeave = 0;
        TellOfDeath(zodire, GameContext.COMICS_WIN_ZODIRE_DEAD);
        zodire = null;
    }

    public void RuvaruDead()
    {
        if (!IsRuvaruInStar)
            Galaxy.Instance.ruvaruToStar = 0;
        TellOfDeath(ruvaru, GameContext.COMICS_WIN_RUVARU_DEAD);
        ruvaru = null;
    }

    public void SetRuvaruInStar()
    {
        Galaxy.Instance.ruvaruToStar |= RuvaruInStarFlag;
        ruvaru?.CalcCredo();
    }

    public void SetNextTurnAttackDomiantor(int inTurn) => _nextTurnToSendShipToWarByRurerBoss = inTurn;

    public int GetNextTurnAttackDominator() => _nextTurnToSendShipToWarByRurerBoss;

    public Planet GetVirtualPlanet(Star star) => virtualPlanet ?? CreateVirtualPlanet(star);

    public void SetComicsContext(GameContext comicsContext) => this.comicsContext = comicsContext;

    public void Serialize(SaveArchive archive)
    {
        ravuvu = archive.Ref(ravuvu);
        zodire = archive.Ref(zodire);
        ruvaru = archive.Ref(ruvaru);
        if (archive.Version < SerializationSettings.Version_ExactResume)
        {
            // The virtual planet is made anew.
            archive.Skip(sizeof(long));
            if (archive.Version <= 2)
                archive.Owned<Planet?>(null);

            if (archive.Version >= 53)
                archive.Value(ref _nextTurnToSendShipToWarByRurerBoss);

            return;
        }

        archive.Owned(ref virtualPlanet);
        archive.Value(ref _nextTurnToSendShipToWarByRurerBoss);
        archive.Ref(ref starBossDied);
        archive.Value(ref comicsContext);
        if (archive.Version >= 58)
            archive.Value(ref isEndTold);
    }

    /// <summary>The day's end tells of a death that ends a war, but not of one that comes after it.</summary>
    private void TellOfDeath(Rurer? steward, GameContext comic)
    {
        starBossDied = steward?.CurrentStar;
        if (steward is { HasMadePeace: false } && !Galaxy.Instance.DominatorInWar(steward.series))
            comicsContext = comic;
    }

    private Planet CreateVirtualPlanet(Star star)
    {
        virtualPlanet = new Planet { star = star, owner = OwnerType.Rurer, relationIndex = Planet.NoRelationRow };
        virtualPlanet.InitRelations();
        Array.Fill(virtualPlanet.scientificProgress.mOpenInvention, ScientificProgress.MaxLevel);
        return virtualPlanet;
    }
}
