using Vexils.Game.Art.Effects;
using Vexils.Game.Art.Models;
using Vexils.Game.Art.Stages;

namespace Vexils.Game.Space.Visuals;

/// <summary>The world moves and turns it at every step.</summary>
public sealed class MovieMissile(Missile missile) : MovieObject(missile)
{
    private const float Reach = .25f, MeteorSize = .3f;

    public override Missile logic => missile;

    public override InputGestureTypeMask ReceiveGestures => 0;

    protected override Vector2 LogicPosition => logic.Position;

    internal override void Create(SpaceStage stage)
    {
        SetRotation(Ship.AngleOf(logic.angle));
        base.Create(stage);
    }

    protected override void BuildBody()
    {
        Radius = Reach;
        if (logic.needToMaskAsAsteroid)
        {
            var rock = Pictures.RockOf(Random.Shared.Next(Asteroid.ShapeCount));
            NearLook = Body.AddComponent(new ModelLook(rock) { Spin = MovieAsteroid.Tumble() });
            Body.Transform.LocalScale = new Vector3(MeteorSize);
            return;
        }

        NearLook = Body.AddComponent(new MissileLook(MissileStyle.Of(logic.weaponType)));
        Body.AddComponent(new Helm(Glide));
    }
}
