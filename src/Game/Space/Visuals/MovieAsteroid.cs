using Vexils.Game.Art.Models;

namespace Vexils.Game.Space.Visuals;

public sealed class MovieAsteroid(Asteroid asteroid) : MovieObject(asteroid)
{
    private const float Size = .5f;

    public override Asteroid logic => asteroid;

    public override InputGestureTypeMask ReceiveGestures => IsHiddenOnMinimap ? 0 : base.ReceiveGestures;

    protected override Vector2 LogicPosition => logic.Position;

    /// <summary>A slow roll about an axis of its own, in radians a second.</summary>
    internal static Vector3 Tumble() =>
        new(Random.Shared.NextSingle() * .5f - .25f, .2f, Random.Shared.NextSingle() * .5f - .25f);

    protected override void BuildBody()
    {
        NearLook = Body.AddComponent(new ModelLook(Pictures.RockOf(logic.meshIndex)) { Spin = Tumble() });
        Body.Transform.LocalScale = new Vector3(Radius = Size);
    }

    internal override bool GiveObviousOrder() => Orders.SetOrderAttackAuto(logic);
}
