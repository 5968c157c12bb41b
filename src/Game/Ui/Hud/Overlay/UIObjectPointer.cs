using Vexils.Game.Art.Flags;
using Vexils.Game.Sound;
using Vexils.Game.Space;
using Vexils.Game.Space.Viewing;
using Vexils.Game.Space.Visuals;

namespace Vexils.Game.Ui.Hud.Overlay;

/// <summary>
/// An arrow at the edge of the screen towards the player's ship or the sun, with the distance. A click goes there.
/// </summary>
public sealed class UIObjectPointer : Widget
{
    private const float Reach = 26, ArrowReach = 48, updatePeriod = .05f;

    /// <summary>Two pointers, or one and the hoop's rim, keep this far apart.</summary>
    private const float Room = 84;

    /// <summary>Pointers slide along an ellipse that keeps clear of the bars.</summary>
    private static readonly Vector2 upperMargin = new(70, 160), lowerMargin = new(70, 196);

    private static readonly TextStyle style = Fonts.Strong(TextSize.Note);

    private readonly SpaceCameraController eye;
    private readonly Func<MovieObject?> target;
    private Vector2 direction;
    private string distanceText = "";
    private double measuredAt = double.NegativeInfinity;
    private bool isPlayer;

    public UIObjectPointer(SpaceCameraController eye, Func<MovieObject?> target)
    {
        (this.eye, this.target) = (eye, target);
        (Width, Height, Floats, Pivot, IsSolid, Opacity) = (2 * Reach, 2 * Reach, true, Anchor.Centre, true, 0);
        IgnoresInput = true;
    }

    /// <summary>It steps aside for this one.</summary>
    public UIObjectPointer? Senior { get; init; }

    /// <summary>Gold, because it is the player's next step.</summary>
    public bool IsForGuide { get; init; }

    /// <summary>From the middle of the picture, in the measure of ranges.</summary>
    public int Distance { get; private set; } = -1;

    public bool IsInteractive => !IgnoresInput;

    protected override void Update()
    {
        var visual = target();
        var seen = visual is null ? default : eye.Camera.ToUnits(visual.Place);
        IgnoresInput = visual is null || new Rect(Vector2.Zero, Screen.Size).Contains(seen);
        Opacity = Opacity.FadedTo(IsInteractive);
        if (visual is null || !IsInteractive)
            return;

        var middle = Screen.Size / 2;
        (direction, isPlayer) = (Vector2.Normalize(seen - middle), visual is MoviePlayer);
        var margin = direction.Y > 0 ? lowerMargin : upperMargin;
        var place = middle + direction / (direction / (middle - margin)).Length();
        if (Senior is { IsInteractive: true })
            place = KeptFrom(Senior.Position, Room, place);
        place = KeptFrom(Minimap.Middle, Minimap.Size + Room, place);
        var corner = UISpace.TaskCorner.Grown(ArrowReach);
        Position = corner.Contains(place) ? place with { X = corner.Right } : place;
        Measure(visual);
    }

    protected override bool OnClick(Vector2 point)
    {
        if (target() is { } visual)
            eye.SetFollowTarget(visual.gameObject, stick: visual is MoviePlayer);
        SoundManager.Play(SFXType.ButtonClick);
        return true;
    }

    protected override void Draw(Canvas canvas)
    {
        var centre = Bounds.Centre;
        var colour = IsHovered ? Palette.Bone : isPlayer || IsForGuide ? Palette.Gold : Palette.Thread;
        canvas.Diamond(centre, isPlayer ? Reach + 3 : Reach - 3, Needlework.Patch(colour));
        if (isPlayer)
            canvas.DrawFlag(Owner.You, Rect.Around(centre + Vector2.UnitX, new Vector2(27, 16)));
        else
            canvas.DrawIcon(IsForGuide ? Icon.Approach : Icon.Sun, centre, 22, colour);

        float shrink = isPlayer ? 0 : 6;
        canvas.DrawArrowhead(centre + direction * (ArrowReach + 2 - shrink), direction, 18 - shrink / 2, colour);
        var side = new Vector2(0, (direction.Y > .3f ? -1 : 1) * (Reach + 16 - shrink));
        canvas.DrawOutlined(style, distanceText, centre + side, Anchor.Centre, colour);
    }

    private static Vector2 KeptFrom(Vector2 other, float room, Vector2 place)
    {
        var away = place - other;
        return away.Length() >= room ? place
            : other + Vector2.Normalize(away == Vector2.Zero ? Screen.Size / 2 - other : away) * room;
    }

    private void Measure(MovieObject visual)
    {
        if (Clock.UnscaledTime - measuredAt < updatePeriod)
            return;
        measuredAt = Clock.UnscaledTime;
        int distance = (int)MathF.Round(
            Vector2.Distance(visual.position, LayerManager.ToMapPos(eye.Position)) / Ship.RangeUnit);
        if (distance != Distance)
            (Distance, distanceText) = (distance, Numbers.Grouped(distance));
    }
}
