using Vexils.Game.Space;
using Vexils.Game.Space.Viewing;
using Vexils.Game.Space.Visuals;

namespace Vexils.Game.Ui.Hud.Overlay;

/// <summary>
/// The whole system in a hoop, with a frame around what the screen shows. A click or a drag looks there.
/// </summary>
public sealed class Minimap : Hoop, IHintedAtRight
{
    public const float Size = 116;

    private const float ClothRadius = Size - 11, ShipCatches = 7;
    private const int FramePieces = 24, PathPieces = 64;

    private static readonly Vector2[] screenCorners = [new(0, 0), new(1, 0), new(1, 1), new(0, 1), new(0, 0)];

    private readonly SpaceCameraController eye;
    private readonly IReadOnlyList<Sign> signs;
    private readonly float rim;

    /// <param name="rim">The radius of the system in the scene.</param>
    public Minimap(SpaceCameraController eye, IReadOnlyList<Sign> signs, float rim) : base(Size)
    {
        (this.eye, this.signs, this.rim) = (eye, signs, rim);
        (Floats, Pivot, Hint) = (true, Anchor.Centre, "UI_Minimap_Hint".Translate());
    }

    public static Vector2 Middle => new(146, Screen.Height - 158);

    private float Scale => ClothRadius / (rim * 1.08f);

    public Vector2 OnMap(Vector3 place) => Bounds.Centre + new Vector2(place.X, place.Z) * Scale;

    protected override void Update() => Position = Middle;

    protected override void OnPress(Vector2 point)
    {
        if (TheMovie.Instance.moviePlayer is { } own && Vector2.Distance(point, AtMostOnRim(own.Place)) < ShipCatches)
            eye.SetFollowTarget(own.gameObject, stick: true);
        else
            LookAt(point);
    }

    protected override bool TakesDrag(Vector2 way) => true;

    protected override void OnDrag(Vector2 point, Vector2 step) => LookAt(point);

    protected override void Draw(Canvas canvas)
    {
        base.Draw(canvas);
        for (int i = 0; i < signs.Count; i++)
        {
            if (signs[i].Visual is MoviePlanet planet)
                canvas.Ring(Bounds.Centre, planet.Place.Length() * Scale, .9f, Palette.Thread.Fade(.28f));
        }

        DrawFrame(canvas);
        var own = TheMovie.Instance.moviePlayer;
        if (own is not null)
            DrawPath(canvas, own.ShownPath);
        for (int i = 0; i < signs.Count; i++)
            DrawThing(canvas, signs[i]);
        if (own is not null)
            DrawShip(canvas, own, 13, Palette.Gold);
    }

    private void LookAt(Vector2 point)
    {
        var offset = (point - Bounds.Centre) / Scale;
        eye.LookAt(new Vector3(offset.X, 0, offset.Y));
    }

    /// <summary>What is out beyond the system waits at the rim, on the side where it is.</summary>
    private Vector2 AtMostOnRim(Vector3 place) =>
        OnMap(place * MathF.Min(1, (ClothRadius - 3) / Scale / place.Length()));

    private void DrawThing(Canvas canvas, Sign sign)
    {
        var point = AtMostOnRim(sign.Visual.Place);
        switch (sign.Visual)
        {
            case MovieStar:
                canvas.Disc(point, 5.5f, new Paint(Palette.Credits.Mix(Palette.Warning, .4f)));
                break;
            case MoviePlanet:
                var uninhabited = sign.Mood == UIInfoType.WARNING ? Palette.Hostile : Palette.Faint;
                canvas.Disc(point, 4, new Paint(sign.Holder is { } owner ? Palette.Of(owner) : uninhabited));
                break;
            case MovieStation or MovieTechLevelStation:
                canvas.Fill(Rect.Around(point, new Vector2(5)), sign.Visual is MovieStation ? Palette.Bone
                    : Palette.Faint);
                break;
            case MovieActor and not MoviePlayer:
                DrawShip(canvas, sign.Visual, sign.IsBoss ? 13 : 7, sign.Colour);
                break;
            case MovieBlackHole:
                canvas.Ring(point, 3.5f, 1.2f, Palette.Nodes);
                break;
            case MovieSpaceContainer:
                canvas.Diamond(point, 1.8f, new Paint(Palette.Credits));
                break;
        }

        if (sign.IsSelected || sign.Visual.IsMarked)
            canvas.Ring(point, 7.5f, 1.2f, sign.Visual.IsMarked ? Palette.Hostile : Palette.Bone);
    }

    private void DrawShip(Canvas canvas, MovieObject ship, float length, Colour colour) =>
        canvas.DrawArrowhead(AtMostOnRim(ship.Place) + ship.Heading * length * .55f, ship.Heading, length, colour);

    private void DrawPath(Canvas canvas, IReadOnlyList<Vector3> path)
    {
        if (path.Count < 2)
            return;
        Span<Vector2> points = stackalloc Vector2[Math.Min(path.Count, PathPieces)];
        for (int i = 0; i < points.Length; i++)
            points[i] = OnMap(path[i * (path.Count - 1) / (points.Length - 1)]);
        DrawWithinCloth(canvas, points, Palette.Gold, new Dash(5, .6f));
    }

    private void DrawFrame(Canvas canvas)
    {
        Span<Vector2> points = stackalloc Vector2[FramePieces + 1];
        for (int side = 0; side < 4; side++)
        {
            var (from, to) = (Seen(screenCorners[side]), Seen(screenCorners[side + 1]));
            for (int i = 0; i <= FramePieces; i++)
                points[i] = Vector2.Lerp(from, to, i / (float)FramePieces);
            DrawWithinCloth(canvas, points, Palette.Bone.Fade(.55f), default);
        }
    }

    private Vector2 Seen(Vector2 corner) =>
        OnMap(eye.Camera.RayThroughUnits(corner * Screen.Size).MeetGround() ?? eye.Position);

    private void DrawWithinCloth(Canvas canvas, ReadOnlySpan<Vector2> points, Colour colour, Dash dash)
    {
        int start = 0;
        for (int i = 0; i <= points.Length; i++)
        {
            if (i < points.Length && Vector2.Distance(points[i], Bounds.Centre) < ClothRadius + 2)
                continue;
            canvas.Line(points[start..i], 1.2f, colour, dash);
            start = i + 1;
        }
    }
}
