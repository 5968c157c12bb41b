/*
 * Builds the star of the battle and keeps track of who holds which part. SetStage is called from
 * the constructor and resets the session before it makes the galaxy, star, planets and captain.
 * After that Spawn and Remove change the dictionary of those present together with the star and
 * tell the view, while Find reads the dictionary. A name has at most one holder at a time.
 */
using Vexils.World.Intro.Cast;
using Vexils.World.Intro.Minds;

namespace Vexils.World.Intro;

// The star and who is in it.
public sealed partial class IntroScene
{
    private const int SystemDiameter = 1_000_000;

    /// <summary>
    /// Keyed by the name in the cast's table. Someone destroyed stays in here until removed or
    /// replaced; Find hides him by asking isAlive.
    /// </summary>
    private readonly Dictionary<string, ITargetObject> present = [];

    public Star Star { get; private set; } = null!;

    private static Player Player => GameController.Instance.player!;

    /// <summary>Whoever has that part now. What is destroyed is absent.</summary>
    public ITargetObject? Find(string who) => present.GetValueOrDefault(who) is { isAlive: true } found ? found : null;

    public void Spawn(string who, bool warp)
    {
        if (config.Part(who) is not { } part)
            return;

        // A second spawn under the same name replaces the first, whose leaving is not told as a
        // death.
        Remove(who, quiet: true);
        present[who] = part.Spawn(Star, warp);
        // Goes over everybody present, not just the newcomer, so a given trust is set again for
        // those who came earlier.
        IntroduceCaptain();
        View.Tell(Happening.Arrives, who);
    }

    public void Remove(string who, bool quiet)
    {
        if (!present.Remove(who, out var leaving))
            return;

        // Whoever is in the dictionary came from a part of this config, so the part is found here.
        config.Part(who)!.Remove(Star, leaving);
        if (quiet)
        {
            Front.Movie.RemoveMovieObject(leaving);
            return;
        }

        Front.Movie.AddEvent(new DeathEvent(IMovieService.STEP_NOW, leaving));
        View.Tell(Happening.Dies, who);
    }

    private void SetStage()
    {
        // Everybody draws the same luck in every showing.
        FreeRandom.Seed(0);
        Session.ResetGame();
        ServiceLocator.Set<IGlobalBrainService>(new FakeGlobalBrainService());
        ServiceLocator.Set<IDominatorService>(new FakeDominatorService());
        var game = GameController.Instance;
        var galaxy = Galaxy.Instance;
        galaxy.Init();
        Star = new Star(config.StarName.Translate())
        {
            starType = MyPrefabType.Star_5, indexBG = config.StarBackground, radius = config.StarRadius,
            diametr = SystemDiameter, showPointer = false, constellation = new Constellation(),
        };
        Star.SetSafeRadius(Star.radius);
        Star.constellation.Stars.Add(Star);
        galaxy.starList.Add(Star);
        foreach (var planet in config.Planets)
            Star.planetList.Add(planet.Create(Star, config.Planets.Length));

        game.player = new Player("", CharacterType.Warrior, []);
        // Entered directly instead of through Spawn, so the view is told of no arrival.
        present[IntroConfig.Captain] = config.You.Spawn(Star, warp: false);
        Player.inWarp = true;
        ServiceLocator.Get<IPlayerControllerService>().Init(Player);
        game.IsStaged = true;
        game.SetStarted(true);
    }

    /// <summary>Whoever comes in counts everybody as a stranger at first, klings too.</summary>
    private void IntroduceCaptain()
    {
        foreach (var (who, other) in present)
        {
            if (other is not Character actor || actor.isPlayer)
                continue;
            // A trust of 0 or more is taken as it stands. With -1, or for a part that isn't a
            // NormalSpawn, the relation is calculated instead.
            if (config.Part(who) is NormalSpawn { Trust: >= 0 and var trust })
                actor.relations.SetRelationToVexil(Player, trust);
            else
                actor.relations.CalculateToActor(Player);
        }
    }
}
