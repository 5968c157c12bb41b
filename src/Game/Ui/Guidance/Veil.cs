using Vexils.Game.Space.Viewing;

namespace Vexils.Game.Ui.Guidance;

/// <summary>
/// The one place that closes what isn't lit. It lies over the whole window and takes clicks, keys and wheel; through
/// its hole a hand reaches the next thing. Dragging still looks around in space, and Escape is always open.
/// </summary>
internal sealed class Veil : Widget
{
    private const int MostSeen = 4, MostLights = 2;

    /// <summary>What is left of the veil in the middle of a light.</summary>
    private const float Remains = .12f;

    private readonly Vector4[] holes = new Vector4[MostSeen], lights = new Vector4[MostLights];
    private Hole target;
    private Vector4 corners;

    public Veil() => (Width, Height, IsSolid, IsActive) = (Length.Fill, Length.Fill, true, false);

    /// <summary>The thing's own keys. All others end here, but for Escape and the function keys.</summary>
    public Key[] Keys { get; set; } = [];

    /// <summary>Days go by: the wheel looks around as well.</summary>
    public bool IsFilm { get; set; }

    public Action? Escape { get; set; }

    /// <summary>A click that hit nothing.</summary>
    public Action? Missed { get; init; }

    /// <summary>From 0, while its hole is still sewn up, to 1.</summary>
    public float Openness { get; set; }

    private static SpaceCameraController? Eye =>
        SpaceCameraController.Instance is { IsRunning: true } eye && UIManager.Instance.SpaceUI.IsActive ? eye : null;

    /// <param name="seen">Holes for the eye only: words that one needs, and no hand reaches.</param>
    /// <param name="lit">Whoever speaks, or the player's own ship: a middle and a radius.</param>
    public void Open(Hole hole, IEnumerable<Hole> seen, IEnumerable<(Vector2 Middle, float Radius)> lit)
    {
        target = hole;
        corners = new Vector4(-1);
        foreach (var (i, next) in seen.Prepend(hole).Take(MostSeen).Index())
        {
            holes[i] = new Vector4(next.Box.Centre, next.Box.Width / 2, next.Box.Height / 2);
            corners[i] = next.Corner;
        }

        Array.Fill(lights, new Vector4(0, 0, 0, 1));
        foreach (var (i, (middle, radius)) in lit.Take(MostLights).Index())
            lights[i] = new Vector4(middle, radius, Remains);
    }

    /// <summary>
    /// Closes the window without a sign of it, but for what comes next: a quick hand needn't wait for the needle.
    /// </summary>
    public void Shut(Hole next) => (target, Openness) = (next, 0);

    protected override bool Covers(Vector2 point)
    {
        // The hoop only looks around.
        if (IsFilm && UIManager.Instance.MinimapUI is { IsActive: true } hoops && hoops.WidgetAt(point) is not null)
            return false;
        return target.IsRound
            ? Vector2.Distance(point, target.Box.Centre) > target.Corner
            : !target.Box.Contains(point);
    }

    protected override bool OnKey(Key key)
    {
        if (key != Key.Escape || Escape is null)
            return !Keys.Contains(key) && key != Key.Escape && key is < Key.F1 or > Key.F12;
        Escape();
        return true;
    }

    protected override bool OnClick(Vector2 point)
    {
        Missed?.Invoke();
        return true;
    }

    protected override bool OnRightClick(Vector2 point) => true;

    protected override bool OnWheel(float notches)
    {
        if (IsFilm)
            Eye?.TurnWheel(Mouse.Position, notches);
        return true;
    }

    protected override bool TakesDrag(Vector2 way) => Eye is not null;

    protected override void OnDrag(Vector2 point, Vector2 step) =>
        Eye?.Pan((point - step) * Screen.PixelsPerUnit, step * Screen.PixelsPerUnit);

    protected override void OnDragEnd() => Eye?.EndPan();

    protected override void Draw(Canvas canvas)
    {
        if (Openness == 0)
            return;
        var shader = ShaderProgram.Flat("guide-veil");
        shader.Set("lights", lights);
        shader.Set("size", Bounds.Size);
        shader.Set("holes", holes);
        shader.Set("corners", corners);
        shader.Set("openness", Ease.Out(Openness));
        using var _ = canvas.Directly();
        Quad.Draw(shader, 0, 0, Bounds.Width, Bounds.Height, Palette.Ink.Fade(canvas.Opacity));
    }
}
