using Vexils.Game.Art.Models;
using Vexils.Game.Art.Things;

namespace Vexils.Game.Space.Visuals;

/// <summary>The star's jammer: dark and still until it has been built.</summary>
public sealed class MovieTechLevelStation(TechLevelStation jammer) : MovieObject(jammer)
{
    private const float Size = 1.3f, TurnsAt = .3f;

    private bool isBuilt;

    public override TechLevelStation logic => jammer;

    protected override LayerType Layer => LayerType.Planets;

    protected override Vector2 LogicPosition => logic.Position;

    internal override bool OnTurnStart()
    {
        bool hasChanged = isBuilt != logic.isAlive;
        if (hasChanged)
            Dress();
        return base.OnTurnStart() || hasChanged;
    }

    protected override void BuildBody()
    {
        isBuilt = logic.isAlive;
        NearLook = Body.AddComponent(new ModelLook(JammerMast.Build(Palette.Cubits, isBuilt))
        {
            Order = ShipsOverStations.Below, Spin = Vector3.UnitY * (isBuilt ? TurnsAt : 0),
        });
        Body.Transform.LocalScale = new Vector3(Radius = Size);
    }

    internal override bool GiveObviousOrder() => Orders.SetOrderMoveTo(logic.Position);
}
