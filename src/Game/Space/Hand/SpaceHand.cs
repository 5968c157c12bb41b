using Vexils.Game.Sound;
using Vexils.Game.Space.Viewing;
using Vexils.Game.Space.Visuals;
using Vexils.Game.Ui.Hud.Shortcuts;

namespace Vexils.Game.Space.Hand;

/// <summary>
/// What the mouse means in space. A click selects a thing; on empty space it drops the selection, or else sets the
/// course, and a double click there starts the day.
/// </summary>
/// <param name="signedAt">The thing whose badge or name stands at a point of the interface.</param>
public sealed class SpaceHand(Func<Vector2, MovieObject?> signedAt) : Component
{
    /// <summary>What a click would select right now.</summary>
    public MovieObject? Hovered { get; private set; }

    private static TheMovie Movie => TheMovie.Instance;

    private static IPlayerControllerService Orders => ServiceLocator.Get<IPlayerControllerService>();

    private static Player? LivingPlayer =>
        GameController.Instance.player is { isAlive: true } player && !Movie.IsLeftBehind ? player : null;

    private static bool MayAct => Orders.CanSetDecision(false) && LivingPlayer is not null;

    protected override void OnEnabled()
    {
        InputController.Instance.SetFallThroughHandler(OnLayerClick);
        Movie.Clicked += OnLogicObjectClick;
    }

    protected override void OnDisabled()
    {
        InputController.Instance.ClearFallThroughHandler();
        Movie.Clicked -= OnLogicObjectClick;
    }

    protected override void Update() => Hovered = Mouse.IsOnWidget || !MayAct
        ? null
        : InputController.Instance.TouchableAt(Mouse.Position) as MovieObject ?? Beside(Mouse.Position);

    private static void OnLogicObjectClick(MovieObject visual)
    {
        if (!MayAct)
            return;
        if (ShortcutPanelController.Instance is { propActiveProgram: not null } shortcuts)
            shortcuts.TryToRunProgram(visual.logic);
        else
            SpaceSelection.Select(visual.logic);
    }

    private static void OnEmptySpaceClick(Vector2 pixel)
    {
        if (SpaceSelection.Selected is not null)
            SpaceSelection.HideSelection();
        else if (SpaceCameraController.Instance is { } eye
            && Orders.SetOrderMoveTo(eye.ProjectPointOnSpaceLayer(pixel)))
            SoundManager.Play(SFXType.Ui_Tick);
    }

    private MovieObject? Beside(Vector2 pixel) => signedAt(pixel / Screen.PixelsPerUnit);

    private void OnLayerClick(InputGestureType kind, Vector2 pixel, Vector2 direction)
    {
        if (kind is not (InputGestureType.Tap or InputGestureType.DoubleTap) || !UIManager.Instance.SpaceUI.IsActive)
            return;
        if (LivingPlayer is not { } player || player.IsLanded())
            return;

        if (MayAct && Beside(pixel) is { } visual)
            visual.OnGesture(kind, pixel, direction);
        else if (kind == InputGestureType.Tap && MayAct)
            OnEmptySpaceClick(pixel);
        else if (kind == InputGestureType.DoubleTap && !Movie.IsDoubleTapBlocked && HasCourse(player))
            Orders.StartMovie();
    }

    private static bool HasCourse(Player player) => player.ship.GetTodayPath().HasPathPoints;
}
