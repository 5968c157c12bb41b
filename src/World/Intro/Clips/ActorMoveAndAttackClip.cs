using Vexils.World.Intro.Minds;

namespace Vexils.World.Intro.Clips;

public sealed class ActorMoveAndAttackClip : ActorAttackClip
{
    public float X;
    public float Y;
    public bool Forsage;

    protected override void Start(IntroScene scene, Character actor) =>
        Order(actor, new MoveAndAttackTask(new Vector2(X, Y), FindTargets(scene)), Forsage);
}
