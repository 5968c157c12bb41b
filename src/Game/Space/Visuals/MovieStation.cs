using Vexils.Game.Art.Hulls;

namespace Vexils.Game.Space.Visuals;

public sealed class MovieStation(SpaceBase station) : MovieActor(station)
{
    /// <summary>Whatever way the world has it turned, its banner hangs towards the viewer.</summary>
    private const float Yaw = .35f;

    public override SpaceBase logic => station;

    protected override int Storey => 0;

    protected override LayerType Layer => LayerType.Planets;

    protected override void BuildBody()
    {
        base.BuildBody();
        Body.Get<Helm>()!.Destroy();
        Body.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, Yaw);
        Look.Order = ShipsOverStations.Below;
        Body.Get<FlagOnMast>()?.Order = Look.Order + 1;
    }

    internal override bool GiveObviousOrder() => Orders.SetOrderLand(logic);
}
