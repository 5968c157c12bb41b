using Vexils.Game.Art.Effects;
using Vexils.Game.Art.Sky;
using Vexils.Game.Art.Stages;

namespace Vexils.Game.Space.Visuals;

/// <summary>The sun, which also gives the system its light.</summary>
public sealed class MovieStar(Star star) : MovieObject(star)
{
    /// <summary>A haze over the inner system tells where the sun is while it is out of the picture.</summary>
    private const float HazeRadius = 46, HazeFaintness = .7f;

    private SpaceStage stage = null!;

    public override Star logic => star;

    protected override LayerType Layer => LayerType.Stars;

    protected override Vector2 LogicPosition => Vector2.Zero;

    internal override void Create(SpaceStage stage)
    {
        this.stage = stage;
        base.Create(stage);
    }

    protected override void BuildBody()
    {
        var kind = Pictures.KindOf(logic);
        Radius = LayerManager.RangeToScene(logic.radius);

        // The sun's own colour over a sky of another would mix to mud.
        var haze = kind.Inks[2].Mix(Pictures.SkyOf(logic).Inks[2], .5f).Mix(Colour.Black, HazeFaintness);
        Body.AddComponent(new GlowLook(haze, HazeRadius) { Order = DrawOrder.Dust });
        Body.AddComponent(new SunLook(kind, Radius));
        stage.ShineLike(kind);
    }
}
