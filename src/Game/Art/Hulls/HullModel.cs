using Vexils.Game.Art.Models;

namespace Vexils.Game.Art.Hulls;

/// <summary>A hull's model, and what a scene hangs on it. A ship is about two units long and looks along Z.</summary>
public sealed class HullModel(HullPlan plan)
{
    private const float Plates = 6.5f;

    public Model Model { get; } = Model.Of(new Casting(plan, plan.Bounds, plan.Livery.CoatOf) { Plates = Plates });
    public Livery Livery => plan.Livery;
    public Emblem? Emblem => plan.Emblem;
    public IReadOnlyList<Nozzle> Nozzles => plan.Nozzles;

    /// <summary>Where its flag flies.</summary>
    public Vector3 MastTop => plan.MastTop;

    /// <summary>A station hangs its flag from a crossbar; a ship trails it.</summary>
    public bool HasCrossbar => plan.HasCrossbar;
}
