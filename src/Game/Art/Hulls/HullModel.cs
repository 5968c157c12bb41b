using Vexils.Game.Art.Models;
using Vexils.Game.Art.Solids;

namespace Vexils.Game.Art.Hulls;

/// <summary>A hull's model, and what a scene hangs on it. A ship is about two units long and looks along Z.</summary>
public sealed class HullModel(HullPlan plan)
{
    private const float Plates = 6.5f;

    private readonly Lazy<DistanceField> field = new(() => new DistanceField(plan, plan.Bounds));

    public Model Model { get; } = Model.Of(new Casting(plan, plan.Bounds, plan.Livery.CoatOf) { Plates = Plates });
    public Livery Livery => plan.Livery;
    public Emblem? Emblem => plan.Emblem;
    public IReadOnlyList<Nozzle> Nozzles => plan.Nozzles;

    public IReadOnlyList<Vector3> Guns => plan.Guns;

    /// <summary>Where its flag flies.</summary>
    public Vector3 MastTop => plan.MastTop;

    /// <summary>A station hangs its flag from a crossbar; a ship trails it.</summary>
    public bool HasCrossbar => plan.HasCrossbar;

    /// <summary>Where the hull's skin is nearest to a point, so that a mark there never hangs in the air.</summary>
    public Vector3 SkinNear(Vector3 point)
    {
        const int mostSteps = 24;
        const float nearEnough = .004f;
        float gap = field.Value.Distance(point);
        for (int step = 0; step < mostSteps && MathF.Abs(gap) > nearEnough; step++)
        {
            point -= field.Value.Normal(point, nearEnough) * gap;
            gap = field.Value.Distance(point);
        }
        return point;
    }
}
