using Vexils.Game.Space.Visuals;
using Vexils.Game.Ui.Hud.Overlay;

namespace Vexils.Game.Ui.Guidance;

/// <summary>On which side of a thing the needle stands, and which way its label runs.</summary>
/// <param name="Outward">Away from the thing.</param>
/// <param name="Aside">The way that the needle leans besides.</param>
/// <param name="FootShare">How far along the edge it stands. From the far end it leans out over the corner.</param>
internal readonly record struct Stance(Vector2 Outward, Vector2 Aside, float FootShare = .16f)
{
    /// <summary>A thread without a label hangs so far to the side.</summary>
    public const float LooseEnd = 62;

    /// <summary>Where the label begins, seen from the needle's foot.</summary>
    private const float Away = 108, FartherAway = 138, Along = 72, AlongSide = 44;

    /// <summary>How far needle and thread go, in lengths of the needle.</summary>
    private const float Reach = 1.35f;

    private const float LeansBy = .42f, EdgeOfWindow = 10;

    /// <summary>Half a needle's width. Without it one could lie in the gap between two words, on both of them.</summary>
    private const float Thickness = 4;

    /// <summary>How bad it is to hide one of these.</summary>
    private const float Words = 3, OwnShip = 6, Others = 1, OffWindow = 1000;

    private static readonly Stance[] usual =
    [
        new(-Vector2.UnitY, Vector2.UnitX), new(-Vector2.UnitY, -Vector2.UnitX),
        new(Vector2.UnitY, Vector2.UnitX), new(Vector2.UnitY, -Vector2.UnitX),
        new(Vector2.UnitX, -Vector2.UnitY), new(Vector2.UnitX, Vector2.UnitY),
        new(-Vector2.UnitX, -Vector2.UnitY), new(-Vector2.UnitX, Vector2.UnitY),
    ];

    private static readonly Stance[] all =
    [
        .. usual,
        .. from share in (float[])[.84f, .5f]
        from stance in usual
        where stance.Outward.X == 0
        select stance with { FootShare = share },
    ];

    /// <summary>The way from the point to the eye, one unit long.</summary>
    public Vector2 Lean => Vector2.Normalize(Outward + Aside * LeansBy);

    /// <summary>The label runs to the left of its thread.</summary>
    public bool IsMirrored => Outward.X + Aside.X < 0;

    /// <summary>The side that hides least: no words, no ship, no other button.</summary>
    public static Stance Best(Place place, Vector2 tag)
    {
        var obstacles = Obstacles(place).ToList();
        return all.MinBy(stance => stance.Hides(place.Hole, tag, obstacles));
    }

    public Vector2 Foot(in Hole hole)
    {
        var (middle, half) = (hole.Box.Centre, hole.Box.Size / 2);
        if (hole.IsRound)
            return middle + Vector2.Normalize(Outward + .8f * Aside) * hole.Corner;
        return middle + Outward * half - (Outward.X == 0 ? Aside * half * (1 - 2 * FootShare) : Vector2.Zero);
    }

    public Rect Tag(in Hole hole, Vector2 size)
    {
        var (away, along) = Outward.X == 0 ? (Away, Along) : (FartherAway, AlongSide);
        var knot = Foot(hole) + Outward * away + Aside * along;
        return new Rect(knot - new Vector2(IsMirrored ? size.X : 0, size.Y / 2), size);
    }

    public bool Fits(in Hole hole, Vector2 tag)
    {
        var window = new Rect(Vector2.Zero, Screen.Size).Inside(EdgeOfWindow);
        var label = Tag(hole, tag);
        return window.Contains(Foot(hole) + Lean * Needle.Length)
            && (tag == Vector2.Zero
                || (window.Contains(label.Corner) && window.Contains(label.At(Anchor.BottomRight))));
    }

    private float Hides(in Hole hole, Vector2 tag, List<(Rect Box, float Weight)> obstacles)
    {
        var (label, foot, lean) = (Tag(hole, tag), Foot(hole), Lean);
        float hidden = Fits(hole, tag) ? 0 : OffWindow;
        foreach (var (box, weight) in obstacles)
        {
            var common = label.Grown(4).Within(box);
            hidden += tag == Vector2.Zero || common.IsEmpty ? 0 : weight * (1 + common.Width * common.Height / 1000);
            for (float along = .1f; along <= Reach; along += .1f)
                hidden += box.Grown(Thickness).Contains(foot + lean * Needle.Length * along) ? weight : 0;
            for (float along = .25f; tag == Vector2.Zero && along <= 1; along += .25f)
                hidden += box.Contains(foot + lean * Needle.Length + Aside * LooseEnd * along) ? weight : 0;
        }

        return hidden;
    }

    private static IEnumerable<(Rect Box, float Weight)> Obstacles(Place place)
    {
        foreach (var widget in UIManager.Instance.Root.GetAllBelow<Widget>())
        {
            if (widget is not (Label { Text: not "" } or Button) || widget.IsWithin(Guide.Instance))
                continue;
            var box = widget is Label label ? label.TextBounds : widget.Bounds;
            if (widget.GetAbove<ScrollView>() is { } list)
                box = box.Within(list.Bounds);
            if (!box.IsEmpty && !place.Hole.Box.Contains(box.Centre))
                yield return (box, widget is Label ? Words : Others);
        }

        foreach (var sign in UISpace.Instance?.Signs ?? [])
        {
            if (!sign.IsOnScreen || !UIManager.Instance.SpaceUI.IsActive)
                continue;
            if (sign.Caption.Opacity > 0)
                yield return (sign.Caption.Box, Words);
            if (sign.Visual is MovieActor)
                yield return (Rect.Around(sign.Centre, new Vector2(2 * sign.Radius)),
                    sign.Visual is MoviePlayer ? OwnShip : Others);
        }
    }
}
