using Vexils.Game.Art.Models;
using Vexils.Game.Art.Solids;
using static Vexils.Game.Art.Solids.Shapes;

namespace Vexils.Game.Art.Things;

/// <summary>
/// A thing on the workbench: whatever can lie in a hold. It fits into a ball of one unit, stands upright, and shows its
/// face towards +z.
/// </summary>
public sealed class ThingPlan(ThingColours colours) : Sculpture
{
    private static readonly Bounds bounds = new(At(-1.02, -1.02, -1.02), At(1.02, 1.02, 1.02));

    public ThingColours Colours => colours;

    /// <summary>Plates a unit; 0 for stone and everything that grew.</summary>
    public float Plates { get; init; } = 2.2f;

    /// <summary>Shades across edges, for what is soft or poured.</summary>
    public bool IsSoft { get; init; }

    /// <param name="repainted">Other colours than those it was planned in.</param>
    public Model Build(ThingColours? repainted = null) =>
        Model.Of(new Casting(this, bounds, (repainted ?? Colours).CoatOf) { IsSoft = IsSoft, Plates = Plates });

    /// <summary>A drum that stands on its end.</summary>
    public static Solid Pillar(Vector3 centre, double radius, double halfHeight, double rounding = .01) =>
        Drum(centre, radius, halfHeight, rounding).Turned(90, 0, 0);

    /// <summary>A ring that lies flat.</summary>
    public static Solid Hoop(Vector3 centre, double radius, double halfWidth, double halfHeight,
        double rounding = .01) =>
        Ring(centre, radius, halfWidth, halfHeight, rounding: rounding).Turned(90, 0, 0);
}
