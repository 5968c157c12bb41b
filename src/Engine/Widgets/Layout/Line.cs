/*
 * Stacks children along one axis, which the index along picks out of each vector, so that rows and
 * columns share the code. MeasureContent first adds up the children of fixed length, then gives
 * the rest to those with a weight. It leaves taken and weights behind for ArrangeContent, which
 * works out the cells again from the final size. Floating children are passed over throughout.
 */
namespace Vexils.Engine.Widgets.Layout;

/// <summary>
/// Children one after another. Those that fill share the room that is left; across the line each stands by its anchor.
/// </summary>
public abstract class Line(bool isVertical) : Widget
{
    private readonly int along = isVertical ? 1 : 0;
    private float taken, weights;

    public float Gap { get; set; }

    protected override Vector2 MeasureContent(Vector2 room)
    {
        // Starts one gap short, since n children have n - 1 gaps between them; for no children the
        // maximum below makes it 0.
        float gaps = -Gap;
        (taken, weights) = (0, 0);
        foreach (var child in Shown)
        {
            if (child.Floats)
                continue;
            gaps += Gap;
            weights += WeightOf(child);
            if (WeightOf(child) == 0)
                taken += child.Measure(room)[along];
        }
        taken += MathF.Max(gaps, 0);

        var size = Vector2.Zero;
        size[along] = taken;
        // A second pass, because CellOf can divide the rest only when taken and weights are
        // complete.
        foreach (var child in Shown)
        {
            if (child.Floats)
                continue;
            if (WeightOf(child) > 0)
                size[along] += child.Measure(CellOf(child, room))[along];
            size[1 - along] = MathF.Max(size[1 - along], child.Wanted[1 - along]);
        }
        return size;
    }

    protected override void ArrangeContent(Rect inner)
    {
        var corner = inner.Corner;
        foreach (var child in Shown)
        {
            if (child.Floats)
                continue;
            var cell = CellOf(child, inner.Size);
            child.Arrange(new Rect(corner, cell));
            corner[along] += cell[along] + Gap;
        }
    }

    private float WeightOf(Widget child) => (isVertical ? child.Height : child.Width).Weight;

    private Vector2 CellOf(Widget child, Vector2 room)
    {
        float weight = WeightOf(child);
        // With 300 of room, 100 taken and weights 1 and 3, the cells are 50 and 150. When the
        // fixed children need more than there is, the filling ones get 0.
        room[along] = weight > 0 ? MathF.Max(0, room[along] - taken) * weight / weights : child.Wanted[along];
        return room;
    }
}

public class Row() : Line(isVertical: false);

public class Column() : Line(isVertical: true);
