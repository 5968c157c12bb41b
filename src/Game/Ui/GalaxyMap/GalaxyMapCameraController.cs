namespace Vexils.Game.Ui.GalaxyMap;

/// <summary>
/// Which part of the map is seen, and how large. It glides to where it is sent, and a drag may pull it a little beyond
/// the map's edge, from where it springs back.
/// </summary>
/// <param name="map">All that there is to see, in the map's units.</param>
public sealed class GalaxyMapCameraController(Rect map)
{
    public const float SmallestZoom = .86f, UsualZoom = 1.25f, LargestZoom = 1.9f;

    private const float ZoomPerNotch = 1.14f;
    private const float Overstretch = 220, EdgeRoom = 400;

    /// <summary>Per second: this many times the way that is left.</summary>
    private const float Eagerness = 9;

    /// <summary>The map's edges can be brought this far into the window, clear of bars and panels.</summary>
    private static readonly Edges frame = (60, 120, 440, 150);

    private Vector2 goal;
    private float zoomGoal = UsualZoom;
    private bool isHeld;

    /// <summary>The place of the map in the middle of the window.</summary>
    public Vector2 Position { get; private set; }

    /// <summary>Units of the interface for one of the map.</summary>
    public float Zoom { get; private set; } = UsualZoom;

    public Vector2 ToScreen(Vector2 place) => Screen.Size / 2 + (place - Position) * Zoom;

    public Vector2 ToMap(Vector2 point) => Position + (point - Screen.Size / 2) / Zoom;

    public void SetPosition(Vector2 place) => (Position, Zoom) = (goal = Bounded(place), zoomGoal);

    /// <summary>Shows an area as a whole, or its heart from as far away as can be.</summary>
    public void Show(Rect area, Vector2 heart)
    {
        var room = new Rect(Vector2.Zero, Screen.Size).Inside(frame);
        float fit = MathF.Min(room.Width / MathF.Max(area.Width, 1), room.Height / MathF.Max(area.Height, 1));
        zoomGoal = Math.Clamp(fit, SmallestZoom, UsualZoom);
        SetPosition((fit < SmallestZoom ? heart : area.Centre) - (room.Centre - Screen.Size / 2) / zoomGoal);
    }

    public void SetFocusOnWorldPosition(Vector2 place) => goal = place;

    public void Pan(Vector2 way)
    {
        isHeld = true;
        Position = goal = Bounded(Position - way / Zoom, Overstretch);
    }

    public void GestureEnd() => isHeld = false;

    /// <summary>What lies under the pointer stays there.</summary>
    public void TurnWheel(float notches, Vector2 pointer)
    {
        zoomGoal = Math.Clamp(zoomGoal * MathF.Pow(ZoomPerNotch, notches), SmallestZoom, LargestZoom);
        goal = ToMap(pointer) - (pointer - Screen.Size / 2) / zoomGoal;
    }

    public void Follow(float seconds)
    {
        if (!isHeld)
            goal = Bounded(goal);

        // The width of the view goes at the same pace as its middle, or the place under the pointer would swim.
        float share = 1 - MathF.Exp(-Eagerness * seconds);
        Position = Vector2.Lerp(Position, goal, share);
        Zoom = 1 / float.Lerp(1 / Zoom, 1 / zoomGoal, share);
    }

    private Vector2 Bounded(Vector2 place, float slack = 0)
    {
        var low = map.Corner + (Screen.Size / 2 - new Vector2(frame.Left, frame.Top)) / zoomGoal;
        var high = map.Corner + map.Size - (Screen.Size / 2 - new Vector2(frame.Right, frame.Bottom)) / zoomGoal;

        // Where the view is larger than the map, the map stands in its middle.
        var middle = (low + high) / 2;

        // From near by the edge comes farther in: home lies in a corner, and should not have to be looked for there.
        var give = new Vector2((slack + EdgeRoom * (zoomGoal - SmallestZoom)) / zoomGoal);
        return Vector2.Clamp(place, Vector2.Min(low, middle) - give, Vector2.Max(high, middle) + give);
    }
}
