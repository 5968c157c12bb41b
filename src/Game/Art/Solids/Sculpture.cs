namespace Vexils.Game.Art.Solids;

/// <summary>
/// A list of solids that are added to each other and cut out of each other, in the order in which they were named.
/// </summary>
public class Sculpture
{
    private readonly List<Part> parts = [];

    /// <summary>Whether everything that is built on the right appears on the left too.</summary>
    public bool IsMirrored { get; init; } = true;

    public IReadOnlyList<Part> Parts => parts;

    public void Add(int paint, params ReadOnlySpan<Solid> solids) => Append(paint, false, 0, IsMirrored, solids);

    /// <summary>Adds solids that grow softly out of what is there already.</summary>
    public void Grow(int paint, double blend, params ReadOnlySpan<Solid> solids) =>
        Append(paint, false, blend, IsMirrored, solids);

    /// <summary>Adds solids exactly where they are named, even if the sculpture is mirrored.</summary>
    public void AddUnmirrored(int paint, params ReadOnlySpan<Solid> solids) => Append(paint, false, 0, false, solids);

    /// <summary>Cuts solids out and paints the cut.</summary>
    public void Cut(int paint, params ReadOnlySpan<Solid> solids) => Append(paint, true, .004, IsMirrored, solids);

    /// <summary>Presses solids in with soft edges, like a thumb in clay.</summary>
    public void Press(int paint, double blend, params ReadOnlySpan<Solid> solids) =>
        Append(paint, true, blend, IsMirrored, solids);

    private void Append(int paint, bool isCut, double blend, bool isMirrored, ReadOnlySpan<Solid> solids)
    {
        foreach (var solid in solids)
            parts.Add(new Part(solid, paint, isCut, (float)blend, isMirrored));
    }
}
