using System.Collections.Concurrent;
using Vexils.Game.Space;

namespace Vexils.Game.Contexts;

/// <summary>
/// Takes the player from place to place, one change at a time. Each happens behind the curtain and over as many frames
/// as it needs, so the window keeps answering. A switch to the place where the player is loads it anew.
/// </summary>
public sealed partial class ContextManager : Component
{
    private const float SecondsBeforeWaitPanel = 1;

    /// <summary>A place that still makes its pictures looks ready, but would answer a click seconds later.</summary>
    private const float LongestWaitForPictures = 20;

    // Peeking into a concurrent queue makes it keep all that has passed through it, old screens included.
    private readonly ConcurrentQueue<Request> incoming = [];
    private readonly Queue<Request> switchRequests = [];
    private IGameContext? currentContext;
    private Routine? switching;

    public static ContextManager Instance =>
        field = field.OrNull() ?? new SceneObject("Contexts").AddComponent<ContextManager>();

    public GameContext Current { get; private set; }

    public GameContext Previous { get; private set; }

    /// <summary>Nothing is being changed, and nothing waits to be.</summary>
    public bool IsAtRest => incoming.IsEmpty && switchRequests.Count == 0 && switching is not { IsRunning: true };

    /// <summary>The player sees the place where he is. On the way there and in a comic he can answer nobody.</summary>
    public bool HasArrived => IsAtRest && currentContext is not ComicsContext && !TheMovie.Instance.IsLeftBehind;

    private static UIManager Ui => UIManager.Instance;

    private static bool IsGameOn => GameController.Instance.IsGameStarted() && !GameController.Instance.IsAbandoned;

    /// <summary>
    /// A change closes all windows. A landing or a jump must not take one from under the player's hand, nor lose the
    /// answer that somebody waits for. The last comic ends with a window that is never shown again.
    /// </summary>
    private bool WaitsForWindow => Ui.HasOpenWindow && (IsInGame(Current) || Current == GameContext.COMICS_FINAL)
        && switchRequests.TryPeek(out var next) && IsInGame(next.Context);

    /// <summary>
    /// A screen that was opened in flight is filled when the day is over, and wants to be read even if that day has led
    /// into a port. An arrest doesn't wait, or the ship could be emptied first. Nor does the map: whoever watches the
    /// flight on it would never see that the ship has landed. Jumps leave all screens open.
    /// </summary>
    private bool WaitsForScreen => Current == GameContext.SPACE && IsGameOn
        && GameScreens.Instance.Current is { StaysInFlight: false }
        && switchRequests.TryPeek(out var next) && IsInGame(next.Context) && next.Context != GameContext.SPACE
        && GameController.Instance.player is { } player && !(player.port is { } port && player.IsWantedAt(port));

    /// <summary>A landing may be under way when a comic begins; the player comes there after it.</summary>
    private bool WaitsForComic => currentContext is ComicsContext { IsOver: false }
        && switchRequests.TryPeek(out var next) && IsInGame(next.Context);

    /// <summary>Any thread may ask. The callback comes on the main thread, when the place can be seen.</summary>
    public void SwitchTo(GameContext context, Action<bool>? done = null) => incoming.Enqueue(new(context, done));

    public void SwitchToPrevious() => SwitchTo(Previous);

    /// <summary>Back to where the player was, unless something else has come up.</summary>
    public void GoOnAfterComic()
    {
        if (incoming.IsEmpty && switchRequests.Count == 0)
            SwitchToPrevious();
    }

    protected override void Update()
    {
        while (incoming.TryDequeue(out var asked))
            switchRequests.Enqueue(asked);
        if (switching is { IsRunning: true })
            return;

        if (!WaitsForWindow && !WaitsForScreen && !WaitsForComic && switchRequests.TryDequeue(out var request))
            Begin(request);
        else
            currentContext?.Tick();
    }

    protected override void OnDestroyed() => Unload();

    private static bool IsInGame(GameContext context) =>
        context is GameContext.SPACE or GameContext.PLANET or GameContext.STATION or GameContext.PLANET_EXPLORATION;

    private void Begin(Request request)
    {
        // Asked for twice in a burst is asked for once.
        while (switchRequests.TryPeek(out var next) && next.Context == request.Context
            && switchRequests.TryDequeue(out _))
            request = request with { Done = request.Done + next.Done };

        // It may have been on its way when the game was left.
        if (IsInGame(request.Context) && !IsGameOn)
        {
            request.Done?.Invoke(false);
            return;
        }

        // The port may have been destroyed while the change waited for a window.
        if (IsInGame(request.Context) && GameController.Instance.player!.port is null)
            request = request with { Context = GameContext.SPACE };

        if (Create(request.Context) is { } context)
        {
            switching = StartRoutine(Switch(request, context));
            return;
        }

        Log.Error(LogCategoryType.Auxilary, "Missed game context object '{0}'", request.Context);
        request.Done?.Invoke(false);
    }

    private IEnumerator<Wait> Switch(Request request, IGameContext context)
    {
        Log.Important(LogCategoryType.Auxilary, "Start switch context {0}->{1}", Current, request.Context);
        var curtain = Ui.TransitionPanel;

        // The very first place has nothing to be hidden from, and should be there in the first frame.
        bool isCovered = currentContext is not null;
        Ui.DisablePopupMessages(this);

        // The first sight of a game takes longest to make, so the loading panel stays until it is there.
        bool entersGame = request.Context == GameContext.INTRO
            || Current is GameContext.MAIN_MENU or GameContext.CREATE_PLAYER or GameContext.COMICS_MAIN
            && GameController.Instance.IsGameStarted();
        if (entersGame)
        {
            Ui.LoadingPanel.Play();
            yield return Wait.Until(() => Ui.LoadingPanel.CoversAll);
        }

        if (isCovered)
        {
            bool isDark = false;
            curtain.Show(() => isDark = true);
            yield return Wait.Until(() => isDark && GameController.Instance.IsGalaxyAtRest());
        }

        bool loaded = TryLoad(request.Context, context);
        if (loaded && isCovered)
            yield return Wait.For(Pictures(withWaitPanel: !entersGame));

        if (entersGame)
            Ui.LoadingPanel.Stop();
        Ui.EnablePopupMessages(this);
        if (!IsInGame(request.Context) || !switchRequests.TryPeek(out var following) || !IsInGame(following.Context)
            || WaitsForComic)
        {
            // Changes in a row share one curtain.
            curtain.Hide();
            curtain.HideForce();
        }

        if (loaded)
        {
            Problems.Guard(context.OnShown);
            Problems.Guard(() => EventManager.FireEvent(new ContextLoadedEvent(Current)));
        }

        request.Done?.Invoke(loaded);
    }

    /// <summary>Models are asked for by being drawn, so the first frame of a place only sets them going.</summary>
    private static IEnumerator<Wait> Pictures(bool withWaitPanel)
    {
        double patience = Clock.UnscaledTime + LongestWaitForPictures;
        if (withWaitPanel)
            Ui.WaitPanel.Play(2 * LongestWaitForPictures, SecondsBeforeWaitPanel);
        yield return Wait.NextFrame;
        yield return Wait.NextFrame;
        while (Baking.IsBusy && Clock.UnscaledTime < patience)
        {
            Baking.Hurry();
            yield return Wait.NextFrame;
        }

        if (withWaitPanel)
            Ui.WaitPanel.Stop();
    }

    private bool TryLoad(GameContext kind, IGameContext context)
    {
        if ((Current, kind) != (GameContext.SPACE, GameContext.SPACE))
            GameScreens.Instance.Discard();
        Unload();
        Ui.CloseAll();
        Ui.ClearAllLayers();
        (Previous, Current, currentContext) = (Current, kind, context);
        try
        {
            context.OnLoad();
            return true;
        }
        catch (Exception error)
        {
            Problems.Report($"Could not load {kind}", error);
            return false;
        }
    }

    private void Unload()
    {
        if (currentContext is { } leaving)
            Problems.Guard(leaving.OnUnload);
        currentContext = null;
    }

    private sealed record Request(GameContext Context, Action<bool>? Done);
}
