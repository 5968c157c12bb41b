using Vexils.Game.Sound;
using Vexils.Game.Space;
using Vexils.Game.Space.Hand;
using Vexils.Game.Space.Viewing;
using Vexils.Game.Space.Visuals;
using Vexils.Game.Ui.Hud.Overlay;
using Vexils.Game.Ui.Hud.Shortcuts;

namespace Vexils.Game.Ui.Hud.Targets;

/// <summary>Hangs the panel of whatever is selected beside it, and ties the two together with a thread.</summary>
public sealed class TargetMenu : Menu
{
    public const string MenuName = "TargetMenu";

    private const float ThreadLength = 72;

    /// <summary>The thread meets the panel this far below its rod.</summary>
    private const float KnotDepth = 46;

    /// <summary>Hiding one of these is as bad as hiding so many points of the own ship's way.</summary>
    private const int OwnShipCounts = 40, PointerCounts = 10_000;

    /// <summary>Where it would hide something, a panel also hangs this much of its height lower or higher.</summary>
    private static readonly float[] drops = [0, .45f, -.45f, .9f, -.9f];

    /// <summary>What the bars keep for themselves.</summary>
    private static readonly Edges reserved = (Sizes.Margin, 104, ShortcutPanelController.Reach, 116);

    private MovieObject? target;
    private Vector2 ringPoint;
    private bool isLeft, isPlaced, isCameraComing;
    private float drop;
    private double pickedAt;

    public TargetMenu() => SpaceSelection.Changed += ShowSelected;

    public TargetPanel? Panel { get; private set; }

    /// <summary>
    /// The camera is going to the target, or soon will. The panel hangs where the target comes to rest, so that its
    /// buttons stay where a hand aims.
    /// </summary>
    private bool IsCameraOnItsWay => (isCameraComing && Clock.UnscaledTime < pickedAt + ObjectSelect.FollowsAfter)
        || SpaceCameraController.Instance?.FollowTarget == target?.gameObject;

    /// <summary>A panel that was rolling up when the menu was covered would unroll again with it.</summary>
    protected override void OnDisabled()
    {
        foreach (var child in Children)
        {
            if (child != Panel)
                child.Destroy();
        }
    }

    protected override void OnDestroyed() => SpaceSelection.Changed -= ShowSelected;

    protected override void ArrangeContent(Rect inner)
    {
        if (Panel is not null && target is not null && TheMovie.Instance.Stage is { } stage)
            Place(Panel, target, stage.Camera, inner.Inside(reserved));
        base.ArrangeContent(inner);
    }

    protected override void Draw(Canvas canvas)
    {
        if (Panel is null || Panel.Bounds.Contains(ringPoint))
            return;
        var knot = new Vector2(isLeft ? Panel.Bounds.Right : Panel.Bounds.X, Math.Clamp(
            ringPoint.Y - KnotDepth, Panel.Bounds.Y + KnotDepth,
            Math.Max(Panel.Bounds.Y, Panel.Bounds.Bottom - KnotDepth)));
        var bend = knot with { X = float.Lerp(knot.X, ringPoint.X, .45f) };
        canvas.Line([ringPoint, bend, knot], 1.5f, Panel.Rod.Fade(.9f));
        canvas.Diamond(ringPoint, 4.5f, Panel.Rod);
    }

    private static TargetPanel? PanelOf(object? thing) => thing switch
    {
        SpaceBase station => new UITargetStation(station),
        Character actor => new UITargetShip(actor),
        Planet { owner: OwnerType.None } planet => new UITargetPlanetDead(planet),
        Planet planet => new UITargetPlanetLive(planet),
        Star star => new UITargetStar(star),
        Asteroid asteroid => new UITargetAsteroid(asteroid),
        SpaceContainer container => new UITargetItem(container),
        BlackHole hole => new UITargetBlackHole(hole),
        TechLevelStation module => new UITargetTechLevelStation(module),
        _ => null,
    };

    private void ShowSelected()
    {
        var visual = TheMovie.Instance.FindMovieObject(SpaceSelection.Selected as ILogicObject);
        pickedAt = Clock.UnscaledTime;
        isCameraComing = visual is not null && SpaceCameraController.Instance?.Shows(visual.Place) == false;
        if (visual == target)
            return;
        Panel?.RollUp(Panel.Destroy);
        (target, isPlaced) = (visual, false);
        Panel = PanelOf(visual?.logic);
        if (Panel is null)
            return;
        Add(Panel);
        Bars.PanelTopController.Loaded?.CloseNodTabIfNeeded();
        SoundManager.Play(SFXType.Ui_Open);
    }

    private void Place(TargetPanel panel, MovieObject visual, Camera camera, Rect room)
    {
        var eye = SpaceCameraController.Instance;
        var way = eye is null ? Vector3.Zero
            : IsCameraOnItsWay ? eye.RestOn(visual.gameObject) - eye.Position
            : eye.GlideLeft;
        var rest = visual.Place - way;
        var centre = camera.ToUnits(rest);
        float ring = RingOf(visual, rest, camera);
        var size = panel.Wanted;
        float right = centre.X + ring + ThreadLength, left = centre.X - ring - ThreadLength - size.X;

        // Once it hangs, it changes sides only when it must.
        bool fitsRight = right + size.X <= room.Right, fitsLeft = left >= room.X;
        bool mustSwitch = fitsLeft != fitsRight && isLeft != fitsLeft;
        if (!isPlaced || mustSwitch)
        {
            bool[] sides = fitsLeft == fitsRight ? [false, true] : [fitsLeft];
            (drop, isLeft) = drops.SelectMany(_ => sides, (lower, atLeft) => (lower, atLeft))
                .MinBy(spot => HiddenBy(new Rect(Corner(spot.atLeft, spot.lower), size), visual, camera, way));
        }

        isPlaced = true;
        ringPoint = RingPoint(camera.ToUnits(visual.Place), RingOf(visual, visual.Place, camera));
        panel.Position = Corner(isLeft, drop);

        Vector2 RingPoint(Vector2 middle, float radius) => middle + new Vector2(isLeft ? -.97f : .97f, -.2f) * radius;

        Vector2 Corner(bool atLeft, float lower)
        {
            var corner = new Vector2(
                atLeft ? left : right, RingPoint(centre, ring).Y - 2 * KnotDepth + lower * size.Y);
            corner = Vector2.Max(room.Corner, Vector2.Min(corner, room.At(Anchor.BottomRight) - size));

            // The chart keeps its place.
            return UISpace.Instance is { Minimap.Bounds: var chart } && chart.Overlaps(new Rect(corner, size))
                ? corner with { Y = MathF.Max(room.Y, chart.Y - size.Y) } : corner;
        }
    }

    private static float RingOf(MovieObject visual, Vector3 place, Camera camera) =>
        UITargetMarker.RadiusOf(visual) * camera.View.PixelsPerUnit(place);

    /// <summary>
    /// How much a panel there would hide: the pointer, which may be about to click the target again, and then the own
    /// ship and its way.
    /// </summary>
    private static int HiddenBy(Rect panel, MovieObject target, Camera camera, Vector3 way)
    {
        int hidden = panel.Grown(8).Contains(Mouse.Position / Screen.PixelsPerUnit) ? PointerCounts : 0;
        if (TheMovie.Instance.moviePlayer is not { } own || own == target)
            return hidden;
        var ship = own.Place - way;
        var hull = Rect.Around(camera.ToUnits(ship), new Vector2(2 * RingOf(own, ship, camera)));
        var covered = hull.Within(panel);
        if (!covered.IsEmpty)
        {
            float share = covered.Width * covered.Height / (hull.Width * hull.Height);
            hidden += (int)(OwnShipCounts * (1 + share));
        }

        foreach (var place in own.ShownPath)
            hidden += panel.Contains(camera.ToUnits(place - way)) ? 1 : 0;
        return hidden;
    }
}
