using Vexils.Game.Art.Stages;
using Vexils.Game.Contexts;
using Vexils.Game.Sound;
using Vexils.Game.Space.Hand;
using Vexils.Game.Ui.Hud.Bars;

namespace Vexils.Game.Ui.Shell;

/// <summary>
/// Which screens lie over the game. Those of the bar replace each other; what a screen itself opens lies on top of it
/// and leads back to it. Behind them, the place where the player is stays as it was.
/// </summary>
public sealed class GameScreens : Component
{
    private readonly Stack<GameScreen> open = [];
    private readonly SceneCover cover = new();
    private Stage? stage;

    public static GameScreens Instance => Ui.Object.Get<GameScreens>() ?? Ui.Object.AddComponent(new GameScreens());

    public GameScreen? Current => open.TryPeek(out var top) ? top : null;

    /// <summary>An open screen of that kind, be it under others.</summary>
    public T? Find<T>() where T : GameScreen => open.OfType<T>().FirstOrDefault();

    private static UIManager Ui => UIManager.Instance;

    /// <summary>
    /// A screen of the bar takes the place of what is open, any other lies on top of it. The one that is open is
    /// closed, unless it is asked for with another subject.
    /// </summary>
    public bool Toggle(ScreenType type, object? subject = null)
    {
        if (Current?.Type == type && subject is null)
            return CloseAll();
        if (ScreenTable.Find(type) is not { } entry)
            return false;
        if (entry.WhyNot?.Invoke() is { } reason)
        {
            Ui.ShowPopupMessage(MessagePopup.NEGATIVE, reason);
            return false;
        }

        var screen = entry.Create(subject);
        if (entry.Bars.Length > 0 || Current is null)
            return Show(screen);
        ShowOver(screen);
        return true;
    }

    /// <summary>Takes the place of what is open.</summary>
    public bool Show(GameScreen screen)
    {
        if (!CloseAll())
        {
            screen.Destroy();
            return false;
        }

        Push(screen);
        return true;
    }

    /// <summary>Lies on top of the present screen and leads back to it.</summary>
    public void ShowOver(GameScreen screen)
    {
        Current?.IsActive = false;
        Push(screen);
    }

    /// <summary>
    /// One step out: within the screen, or from it to what lies below. False where there is none, so that the settings
    /// can always be reached.
    /// </summary>
    public bool StepOut()
    {
        if (Current is not { } screen || screen.StepOut())
            return Current is not null;
        if (screen.MayLeave)
            Pop();
        return screen.MayLeave;
    }

    /// <summary>Closes it, with all that lies on top of it, and leads back to what is below.</summary>
    public void Close(GameScreen screen)
    {
        while (open.Contains(screen))
            Pop();
    }

    /// <summary>False if the player owes an answer.</summary>
    public bool CloseAll()
    {
        if (Current is { } screen && !MayLeave(screen))
            return false;
        while (open.Count > 0)
            Pop();
        return true;
    }

    /// <summary>Forgets the screens without asking, as when the player is taken to another place.</summary>
    public void Discard()
    {
        while (open.Count > 0)
            open.Pop().Destroy();
        ShowTop();
    }

    protected override void OnCreated() => EventManager.AddListener<ContextLoadedEvent>(OnArrival);

    protected override void OnDestroyed() => EventManager.RemoveListener<ContextLoadedEvent>(OnArrival);

    private static bool MayLeave(GameScreen screen)
    {
        if (!screen.MayLeave)
            Ui.ShowPopupMessage(MessagePopup.NEGATIVE, "UI_TopPanel_MandatoryDialog".Translate());
        return screen.MayLeave;
    }

    private void Push(GameScreen screen)
    {
        using var _ = Ui.GuardScreen();
        // Nobody should come back from a screen to find that days have gone by.
        if (!screen.StaysInFlight)
            Orders.StopFlight();
        if (open.Count == 0)
        {
            SpaceSelection.HideSelection();
            PanelTopController.Loaded?.CloseNodTabIfNeeded();
            cover.Spread();
        }

        SoundManager.Play(SFXType.Ui_Open);
        open.Push(screen);
        Ui.ScreenUI.Add(screen);
        SetStage(screen.CreateStage());
    }

    private void Pop()
    {
        using var _ = Ui.GuardScreen();
        SoundManager.Play(SFXType.Ui_Close);
        open.Pop().Destroy();
        ShowTop();
    }

    private void ShowTop()
    {
        SetStage(Current?.CreateStage());
        if (Current is { } top)
        {
            top.IsActive = true;
            top.RefreshSoon();
        }
        else
        {
            cover.Lift();
        }
    }

    /// <summary>A screen that outlasted the jump covers the new place too.</summary>
    private void OnArrival(ContextLoadedEvent loaded)
    {
        if (Current is not { } screen)
            return;
        cover.Spread();
        screen.RefreshSoon();
    }

    private void SetStage(Stage? next)
    {
        stage?.Destroy();
        stage = next;
        if (next is not null)
            (next.Camera.Order, next.Camera.HidesOthers) = (1, true);
    }
}
