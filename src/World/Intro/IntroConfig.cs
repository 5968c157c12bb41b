using Vexils.World.Intro.Cast;
using Vexils.World.Intro.Clips;

namespace Vexils.World.Intro;

/// <summary>The battle of the beginning: its star, its cast, and the film clip by clip.</summary>
public sealed class IntroConfig : Config<IntroConfig>
{
    /// <summary>The captain's part. No day passes without a captain, so it is in the star before its time.</summary>
    public const string Captain = "you";

    public string StarName = "";
    public int StarBackground;

    /// <summary>In map units.</summary>
    public int StarRadius;

    public PlanetDesc[] Planets = [];

    public PlayerSpawn You = new();
    public Dictionary<string, NormalSpawn> Ships = [];
    public Dictionary<string, RurerSpawn> Klings = [];
    public Dictionary<string, ContainerSpawn> Loot = [];

    /// <summary>Seconds of film, without the time for which it waits.</summary>
    public float Length;

    public ClipRow[] Film = [];

    public IEnumerable<string> Texts =>
    [
        StarName, .. Planets.Select(planet => planet.Name),
        .. Actors.Select(actor => actor.Name).Where(name => name != ""),
        .. Film.SelectMany(row => row.Clips).SelectMany(clip => clip.Texts),
    ];

    public IEnumerable<ActorSpawn> Actors => [You, .. Ships.Values, .. Klings.Values];

    /// <summary>None for a name that the cast doesn't know.</summary>
    public AbstractSpawn? Part(string who) => who == Captain ? You
        : Ships.GetValueOrDefault(who) ?? Klings.GetValueOrDefault(who) ?? (AbstractSpawn?)Loot.GetValueOrDefault(who);

    public override void Constructor()
    {
        foreach (var row in Film)
            Array.ForEach(row.Clips, clip => clip.Seconds = MathF.Max(0, row.Until - row.At));
    }
}
