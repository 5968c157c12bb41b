using Vexils.Game.Sound;
using Vexils.Game.Space.Viewing;
using Vexils.Game.Space.Visuals;
using Vexils.Game.Ui.Hud.Bars;
using Vexils.Game.Ui.Hud.Shortcuts;

namespace Vexils.Game.Space.Hand;

/// <summary>Adds the things whose patches, or names, stand at a point of the interface, the top one first.</summary>
public delegate void SignFinder(Vector2 point, bool byName, List<MovieObject> found);

/// <summary>
/// What the mouse means in space. A click selects the thing on top, or the next below it if that one is selected; the
/// own ship always comes last. On empty space it drops the selection, or else sets the course. A double click gives the
/// obvious order and starts the day; of several things it means the one whose panel was open. A right click scans a
/// ship, or takes back the course.
/// </summary>
public sealed class SpaceHand(SignFinder findSigned) : Component
{
    /// <summary>
    /// Seconds. A click so soon after another was meant for what has just been under the pointer, and must not replace
    /// the order that it gave.
    /// </summary>
    private const double HastyClick = .5;

    private readonly List<MovieObject> under = [];
    private MovieObject? clicked, doubleClicked;
    private bool hasRunProgram, hasSetCourse;

    /// <summary>The player has found out what a double click on a thing does.</summary>
    public static bool HasGivenObviousOrder { get; private set; }

    /// <summary>What a click would select right now.</summary>
    public MovieObject? Hovered { get; private set; }

    private static InputController Input => InputController.Instance;

    private static TheMovie Movie => TheMovie.Instance;

    private static Player? FlyingPlayer => UIManager.Instance.SpaceUI.IsActive && !Movie.IsLeftBehind
        && GameController.Instance.player is { isAlive: true } player && !player.IsLanded() ? player : null;

    private static bool MayAct => Orders.CanSetDecision(false) && FlyingPlayer is not null;

    protected override void OnEnabled()
    {
        Input.AddGestureDelegate(InputGestureType.Tap, OnClick);
        Input.AddGestureDelegate(InputGestureType.DoubleTap, OnDoubleClick);
        Input.AddGestureDelegate(InputGestureType.RightTap, OnRightClick);
    }

    protected override void OnDisabled()
    {
        Input.RemoveGestureDelegate(InputGestureType.Tap, OnClick);
        Input.RemoveGestureDelegate(InputGestureType.DoubleTap, OnDoubleClick);
        Input.RemoveGestureDelegate(InputGestureType.RightTap, OnRightClick);
    }

    protected override void Update() => Hovered = Mouse.IsOnWidget || !MayAct ? null : Pick(Mouse.Position);

    private void OnClick(Vector2 pixel, Vector2 way)
    {
        // A double click is about what its first click has hit, whatever lies there by now.
        if (Input.TapCount > 1 && (clicked is not null || hasSetCourse))
            return;
        (clicked, doubleClicked, hasRunProgram, hasSetCourse) = (null, null, false, false);
        if (!MayAct || PanelBottomController.Loaded?.MessageGroups.HideMessageGroup() == true)
            return;

        clicked = Pick(pixel);
        doubleClicked = under.Find(thing => thing.logic == SpaceSelection.Selected) ?? clicked;
        if (clicked is null)
        {
            OnEmptySpaceClick(pixel);
        }
        else if (ShortcutPanelController.Instance is { propActiveProgram: not null } shortcuts)
        {
            hasRunProgram = true;
            shortcuts.TryToRunProgram(clicked.logic);
        }
        else
        {
            SpaceSelection.Select(clicked.logic);
        }
    }

    private void OnDoubleClick(Vector2 pixel, Vector2 way)
    {
        if (Movie.IsDoubleTapBlocked || hasRunProgram || FlyingPlayer is null)
            return;
        bool isObeyed = doubleClicked is { alive: true } && MayAct && doubleClicked.GiveObviousOrder();
        HasGivenObviousOrder |= isObeyed;
        if (isObeyed || hasSetCourse)
            Orders.StartMovie();
    }

    private void OnRightClick(Vector2 pixel, Vector2 way)
    {
        if (!MayAct || GameController.Instance.IsStaged)
            return;
        var thing = Pick(pixel);
        if (thing is MovieActor and not (MoviePlayer or MovieStation))
            Orders.SetOrderScanCharacter((Character)thing.logic);
        else if (thing is null && Orders.TakeBackCourse())
            SoundManager.Play(SFXType.Ui_Close);
    }

    private void OnEmptySpaceClick(Vector2 pixel)
    {
        if (SpaceSelection.Selected is not null)
        {
            SpaceSelection.HideSelection();
            return;
        }

        hasSetCourse = Mouse.PressGap > HastyClick && !IsOnToast(pixel)
            && SpaceCameraController.Instance is { } eye && !IsTurningAway(eye)
            && Orders.SetOrderMoveTo(eye.ProjectPointOnSpaceLayer(pixel));
        if (hasSetCourse)
            SoundManager.Play(SFXType.Ui_Tick);
    }

    /// <summary>Names have made way for it, and one of them was meant.</summary>
    private static bool IsOnToast(Vector2 pixel) =>
        UIManager.Instance.ToastArea.Contains(pixel / Screen.PixelsPerUnit);

    /// <summary>The view is on its way to a thing, and has taken from under the hand what it was aimed at.</summary>
    private static bool IsTurningAway(SpaceCameraController eye) =>
        eye.FollowTarget is { } target && target != Movie.moviePlayer?.gameObject && eye.GlideLeft.Length() > 1;

    private MovieObject? Pick(Vector2 pixel)
    {
        under.Clear();
        findSigned(pixel / Screen.PixelsPerUnit, byName: false, under);
        Input.CollectTouchables(pixel, under);
        for (int i = under.Count - 1; i > 0; i--)
        {
            if (under.IndexOf(under[i]) < i)
                under.RemoveAt(i);
        }

        if (under.Count == 0)
            findSigned(pixel / Screen.PixelsPerUnit, byName: true, under);

        // The own ship hides whatever it has flown to.
        if (Movie.moviePlayer is { } own && under.Remove(own))
            under.Add(own);

        var selected = Movie.FindMovieObject(SpaceSelection.Selected as ILogicObject);
        int next = selected is null ? 0 : under.IndexOf(selected) + 1;
        return under.Count == 0 ? null : under[next % under.Count];
    }
}
