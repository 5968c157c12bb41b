using Vexils.World.Intro.Minds;

namespace Vexils.World.Intro.Clips;

/// <summary>Fires from where the ship is, at the first of the targets that is there.</summary>
public class ActorAttackClip : ActorClip
{
    public string[] Targets = [];

    /// <summary>Weapons that don't reach are silent.</summary>
    public bool CheckDistance;

    /// <summary>Kinds of weapon that are silent anyway.</summary>
    public ItemType[] ExceptWeapons = [];

    public override IEnumerable<string> Names => [Who, .. Targets];

    protected override void Start(IntroScene scene, Character actor) =>
        Order(actor, new MultiAttackTask(FindTargets(scene)));

    protected TargetChoice FindTargets(IntroScene scene) => new(Array.ConvertAll(Targets, scene.Find), CheckDistance,
        ExceptWeapons, () => scene.View.Tell(Happening.Fires, Who));
}
