using Vexils.Game.Sound;
using Vexils.Game.Space.Viewing;
using Vexils.Game.Ui.Hud.Overlay;
using Vexils.Game.Ui.Hud.Targets;
using Vexils.Game.Ui.Talks;

namespace Vexils.Game.Ui.Guidance;

/// <summary>
/// The guiding hand. It lies over everything but the curtain, and shows where the next thing is that counts. What that
/// is says whoever leads: the battle of the beginning, the first hour or a small task.
/// </summary>
public sealed class Guide : Menu
{
    /// <summary>So long the eye sees what a click did, before the next seam is sewn.</summary>
    private const float Rests = .25f;

    /// <summary>What can't be found for so long is away, and nobody is shut in meanwhile.</summary>
    private const float Patience = .6f;

    /// <summary>A new captain's first sight of space is left alone for so long.</summary>
    private const float FirstSight = 2;

    /// <summary>Of the veil: space stays worth a look behind it.</summary>
    private const float StrengthInSpace = .7f;

    private const float SeamLoudness = .5f, BarsInFilm = .4f, BeatsAfter = 15;
    private const int MissesBeforeWayOut = 3;

    /// <summary>Where whoever speaks stands in a port's hall.</summary>
    private static readonly (Vector2, float) speaker = (new Vector2(568, 500), 330);

    private readonly Veil veil;
    private readonly FurtherMark further = new();
    private readonly Pointer pointer = new();
    private float strength, absence, bars = 1;
    private int misses;
    private Spot? awaited;

    public Guide()
    {
        veil = new Veil { Missed = Miss };
        Add(veil, further, pointer);
    }

    public static Guide Instance => UIManager.Instance.Guide;

    /// <summary>Asked in every frame in which the galaxy rests.</summary>
    public Func<Lesson?>? Leader { get; set; }

    public Lesson? Lesson { get; private set; }

    /// <summary>What is pointed at; none while it can't be seen.</summary>
    public Place? Place { get; private set; }

    /// <summary>What is to be clicked, also while the needle gives the player time to find it.</summary>
    public Place? Found { get; private set; }

    /// <summary>Seconds since the present place was pointed at, or since the player could find it.</summary>
    public float Waited { get; private set; }

    /// <summary>The thing in space that the player is led to, be it out of the picture.</summary>
    public ILogicObject? Sought => Lesson?.Spot.About as ILogicObject;

    private static UIManager Ui => UIManager.Instance;

    private static bool IsDayRunning => GameTimeController.Instance.IsDayRunning;

    /// <summary>The foremost widget at a point, as if nothing were pointed at.</summary>
    public static Widget? WidgetBelow(Vector2 point)
    {
        var layers = Ui.Root.Children;
        for (int i = layers.Length - 1; i >= 0; i--)
        {
            if (layers[i] is Widget { IsActive: true } layer and not Guide && layer.WidgetAt(point) is { } found)
                return found;
        }

        return null;
    }

    protected override void Update()
    {
        if (GameController.Instance.IsGalaxyAtRest())
            Lesson = Leader?.Invoke();
        var found = Found = Lesson is null || IsDayRunning ? null : Spots.Find(Lesson.Spot);
        Waited = SpaceCameraController.Instance is { IsDiving: true } ? -FirstSight
            : IsDayRunning ? 0
            : Waited + Clock.UnscaledDelta;
        if (Place is null && found is not null && found.Spot != awaited)
            (awaited, Waited) = (found.Spot, MathF.Min(0, Waited));
        if (Place?.IsSame(found) == true)
            Stay(found!);
        else if (Place is not null)
            Leave();
        else if (found is not null && Waited >= MathF.Max(Rests, Lesson!.After))
            Come(found, Lesson);
        absence = found is null ? absence + Clock.UnscaledDelta : 0;
        Close(found);
    }

    /// <summary>The keys that do the same as a click there; the first one stands on the label.</summary>
    private static Key[] KeysOf(Widget widget) => widget switch
    {
        AnswerButton { Answer.IsMain: true } answer => [answer.Shortcut, Key.Enter],
        Button { Shortcut: not Key.None } button => [button.Shortcut],
        PennantButton order when order.GetAbove<UITargetActions>() is not null => [Key.Enter],
        _ => [],
    };

    /// <summary>The words that one needs besides the thing itself.</summary>
    private static IEnumerable<Hole> SeenWith(Place place) =>
        (place.Widget.GetAbove<Panel>() ?? TalkPage.Current) is { } panel ? [new Hole(panel.Bounds.Grown(1), 1)] : [];

    private static IEnumerable<(Vector2, float)> Lit() =>
        UISpace.Instance is { } space && Ui.SpaceUI.IsActive
            ? [.. space.Signs.Where(sign => sign.Visual.logic is Player).Select(own => (own.Centre, 130f))]
            : TalkPage.Current is not null ? [speaker] : [];

    private void Come(Place place, Lesson lesson)
    {
        (Place, Waited, misses) = (place, 0, 0);
        further.IsActive = place.List is not null;
        pointer.IsActive = place.List is null;
        pointer.Begin(place, lesson.LabelOf(place.Spot.Name), KeysOf(place.Widget).FirstOrDefault());
        SoundManager.Play(SFXType.Ui_Open, volume: SeamLoudness);
        Stay(place);
    }

    private void Stay(Place place)
    {
        Place = place;
        strength = MathF.Min(1, strength + Clock.UnscaledDelta / Pace.PanelUnrolls);
        pointer.Follow(place);
        (pointer.Spool, pointer.Beats) = (Lesson!.Spool, Lesson.IsVeiled && Waited > BeatsAfter);
        pointer.IsSeamOnly = GameScreens.Instance.Current is { } screen && !Ui.HasOpenWindow
            && !place.Widget.IsWithin(screen);
        if (place.List is not null)
            further.Show(place);
        pointer.Opacity = further.Opacity = strength;
    }

    private void Leave()
    {
        strength = MathF.Max(0, strength - Clock.UnscaledDelta / Pace.PanelRollsUp);
        pointer.Opacity = further.Opacity = strength;
        if (strength > 0)
            return;
        (Place, Waited, further.IsActive, pointer.IsActive) = (null, 0, false, false);
    }

    private void Miss()
    {
        pointer.Prick();
        if (++misses == MissesBeforeWayOut)
            pointer.WayOut = Lesson?.WayOut ?? "";
    }

    /// <summary>Leaves them alone otherwise: others hide them too.</summary>
    private void ShowBars(float wanted)
    {
        if (bars == wanted)
            return;
        float change = Clock.UnscaledDelta / Pace.Fade;
        Ui.UIRoot.Opacity = bars = Math.Clamp(wanted, bars - change, bars + change);
    }

    /// <summary>Closes whatever isn't lit, and while days run all orders.</summary>
    private void Close(Place? found)
    {
        bool isLed = Lesson?.IsVeiled == true, isFilm = isLed && IsDayRunning;
        ShowBars(isFilm ? BarsInFilm : 1);

        // Somebody has asked the player something, or there is nothing to be done here.
        bool isAway = found is null && (Ui.HasOpenWindow || (absence > Patience && !isFilm));
        veil.IsActive = isLed && !isAway;
        if (!veil.IsActive)
            return;
        bool isInSpace = Ui.SpaceUI.IsActive && GameScreens.Instance.Current is null;
        (veil.IsFilm, veil.Escape) = (isFilm, Lesson!.Escape);
        veil.Opacity = strength * (isInSpace ? StrengthInSpace : 1);
        veil.Keys = found is null ? [] : KeysOf(found.Widget);
        if (Place is null || !Place.IsSame(found))
        {
            veil.Shut(found?.Hole ?? default);
            return;
        }

        veil.Openness = strength;
        veil.Open(Place.Hole, SeenWith(Place), Lit());
        if (Root!.Selected is not null)
            Root.Select(null);
    }
}
