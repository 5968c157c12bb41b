using Vexils.World.Intro.Minds;

namespace Vexils.World.Intro.Clips;

public sealed class ActorMoveClip : ActorClip
{
    public float X;
    public float Y;

    /// <summary>Switches the afterburner on. It stays on.</summary>
    public bool Forsage;

    protected override void Start(IntroScene scene, Character actor) =>
        Order(actor, new SimpleMoveTask(new Vector2(X, Y)), Forsage);
}
