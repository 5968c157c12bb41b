using Vexils.Game.Art.Sky;
using Vexils.Game.Art.Stages;
using Vexils.Game.Contexts;
using Vexils.Game.Space.Hand;

namespace Vexils.Game.Ui.Hud.GalaxyMap;

/// <summary>
/// Puts the galaxy map in the place of space or of a port, between the two bars. What it covers goes on unseen, so it
/// may stay open for a whole journey.
/// </summary>
public sealed class UIGalaxyMap : Component, IRoflPriority
{
    private static readonly Nebula sky = Nebula.Quiet(seed: 12.4f, density: .9f, starDensity: .3f) with
    {
        GlowPlace = new(-.2f, .05f),
    };

    private readonly SceneCover cover = new();
    private Stage? stage;

    public static UIGalaxyMap Instance => Ui.Object.Get<UIGalaxyMap>() ?? Ui.Object.AddComponent(new UIGalaxyMap());

    /// <summary>Made when the map is first opened, and kept so that its cloth need not be baked again.</summary>
    public MapScreen? Screen { get; private set; }

    private static UIManager Ui => UIManager.Instance;

    public bool IsVisible() => stage is not null;

    public void Show(bool show)
    {
        if (show == IsVisible())
            return;

        if (show)
            Open();
        else
            Close();
        Ui.ShowGMUI(show);
    }

    public void Discard()
    {
        Show(false);
        Screen?.Destroy();
        Screen = null;
    }

    public void OnPlayerTurnStart(int turn)
    {
        Screen?.RefreshSoon();
        Show(GameController.Instance.player!.isAlive && IsVisible());
    }

    public void OnPlayerTurnEnd()
    {
    }

    protected override void OnDestroyed() => StopListening();

    private void Open()
    {
        GameController.Instance.WaitForOtherStars();
        Screen ??= Ui.GalaxyMapUI.AddChild(new MapScreen(GameController.Instance.player!));
        Screen.Open();

        stage = new Stage("Galaxy map") { Camera = { Order = 1, HidesOthers = true } };
        stage.Spawn(new NebulaLook(sky));
        SpaceSelection.HideSelection();
        cover.Spread();

        GameTimeController.Subscribe(this);
        EventManager.AddListener<ContextLoadedEvent>(OnArrival);
        EventManager.AddListener<JammerActivateEvent>(_ => Screen?.RefreshSoon());
    }

    private void Close()
    {
        StopListening();
        Screen?.Deselect();
        stage?.Destroy();
        stage = null;
        cover.Lift();
    }

    private void StopListening()
    {
        GameTimeController.Unsubscribe(this);
        EventManager.RemoveListenersByTarget(this);
    }

    private void OnArrival(ContextLoadedEvent loaded)
    {
        cover.Spread();
        Screen?.RefreshSoon();
    }
}
