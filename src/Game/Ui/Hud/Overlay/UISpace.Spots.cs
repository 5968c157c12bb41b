using Vexils.Game.Space.Visuals;
using Vexils.Game.Ui.Guidance;

namespace Vexils.Game.Ui.Hud.Overlay;

public sealed partial class UISpace
{
    /// <summary>Room for the seam round a thing, its name and its hull.</summary>
    private const float SeamRoom = 14, LeastSeam = 44, MostForName = 110;

    /// <summary>What the guide means, unless a light at the edge stands for it.</summary>
    private MovieObject? Sought =>
        SignOf(Guide.Instance.Sought) is { } sign && !HasLight(sign) ? sign.Visual : null;

    private bool HasLight(Sign sign) => IsNamedAtEdge(sign) && sign.Caption.Opacity > 0;

    private Hole? OutlineOf(object? thing) => SignOf(thing as ILogicObject) is { } sign ? OutlineOf(sign) : null;

    /// <summary>
    /// Round the thing itself, or else round what stands for it at the edge: the light of a port, or the guide's own
    /// diamond.
    /// </summary>
    private Hole? OutlineOf(Sign sign)
    {
        bool isSeen = new Rect(Vector2.Zero, Screen.Size).Contains(sign.Centre);
        if (!isSeen)
        {
            return HasLight(sign) ? Hole.Around(sign.Caption.Box)
                : SoughtPointer.IsInteractive ? Hole.Round(SoughtPointer.Bounds.Centre, LeastSeam)
                : null;
        }

        float radius = IsMinimapEnabled ? UIMinimapBadge.ReachOf(sign) : sign.Radius;
        if (sign.Caption.Opacity > 0 && !IsMinimapEnabled)
        {
            var name = sign.Caption.Box;
            float reach = Vector2.Distance(sign.Centre, new Vector2(
                MathF.Abs(name.X - sign.Centre.X) > MathF.Abs(name.Right - sign.Centre.X) ? name.X : name.Right,
                name.Centre.Y > sign.Centre.Y ? name.Bottom : name.Y));
            radius = MathF.Max(radius, MathF.Min(reach, MostForName) - SeamRoom / 2);
        }

        return Hole.Round(sign.Centre, MathF.Max(LeastSeam, radius + SeamRoom));
    }
}
