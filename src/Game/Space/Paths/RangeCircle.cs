namespace Vexils.Game.Space.Paths;

/// <summary>A stitched circle around its object: how far a weapon, a hook or a radar reaches.</summary>
public sealed class RangeCircle : LineRenderer
{
    /// <param name="radius">In units of the scene.</param>
    public RangeCircle(float radius, Colour colour)
    {
        (Order, HalfWidth, Dash, Colours) = (DrawOrder.Paths, .9f, new Dash(12, .6f), [colour.AsLight(1, .6f)]);
        SetCircle(radius);
    }
}
