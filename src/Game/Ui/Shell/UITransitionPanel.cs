namespace Vexils.Game.Ui.Shell;

/// <summary>Fades the screen out while the place changes. Transitions nest.</summary>
public sealed class UITransitionPanel : Plate
{
    /// <summary>From covered back to clear.</summary>
    public const float FadeInTime = 1 / 3f;
    public const float FadeOutTime = 2 / 15f;

    /// <summary>Seconds in the dark until there is something to look at, and for most of its thread.</summary>
    private const float Patience = .8f, Sewing = 5;

    private readonly Horizon horizon = new() { Opacity = 0 };
    private Action? covered;
    private float darkFor;

    public UITransitionPanel() : base(Palette.Dusk)
    {
        (Width, Height, Opacity, IsActive) = (Length.Fill, Length.Fill, 0, false);
        Add(horizon);
    }

    /// <summary>The screen has become clear again.</summary>
    public event Action? TransitionComplete;

    public int Depth { get; private set; }

    /// <summary>From 0, clear, to 1, covered.</summary>
    public float Factor => Opacity;

    /// <param name="whenCovered">Told once nothing of the game can be seen, or the transition is called off.</param>
    public void Show(Action? whenCovered = null) =>
        (Depth, IsActive, covered) = (Depth + 1, true, covered + whenCovered);

    public void Hide()
    {
        if (Depth == 0)
            return;
        Depth--;
        UIManager.Instance.ShowInSpaceUI(true);
    }

    public void HideForce() => Depth = 0;

    protected override void Update()
    {
        IsSolid = IsModal = Depth > 0;
        // Whoever waits for the cover may block the next frame, so the covered picture is drawn before they hear of it.
        bool wasCovered = Opacity >= 1;
        Opacity = Math.Clamp(Opacity + Clock.UnscaledDelta / (Depth > 0 ? FadeOutTime : -FadeInTime), 0, 1);
        darkFor = Opacity == 0 ? 0 : Opacity < 1 ? darkFor : darkFor + Clock.UnscaledDelta;
        horizon.Opacity = Ease.Share(darkFor, Patience, FadeInTime);
        horizon.Sewn = 1 - MathF.Exp(-MathF.Max(0, darkFor - Patience) / Sewing);
        if (Depth == 0 && Opacity == 0)
        {
            IsActive = false;
            Frame.Once(() => TransitionComplete?.Invoke());
        }
        if (!wasCovered && Depth > 0)
            return;
        var waiting = covered;
        covered = null;
        Problems.GuardEach(waiting);
    }

    /// <summary>The flight goes on behind it after a jump, and so the pause has to be within reach.</summary>
    protected override bool OnKey(Key key)
    {
        bool stops = Depth > 0 && key == GameKeys.NextDay && GameController.Instance.player is { inWarp: true };
        if (stops)
            Orders.NextTurnStop();
        return stops;
    }
}
