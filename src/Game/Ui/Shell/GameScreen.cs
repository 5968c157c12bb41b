using Vexils.Game.Art.Sky;
using Vexils.Game.Art.Stages;

namespace Vexils.Game.Ui.Shell;

/// <summary>
/// A screen over the game, between the two bars. It fills itself in <see cref="Refresh"/>, which comes whenever
/// something may have changed and the galaxy rests. <see cref="GameScreens"/> opens and closes it.
/// </summary>
public abstract class GameScreen : Menu
{
    private static readonly Nebula quietSky = Nebula.Quiet(seed: 12.4f, density: .45f, starDensity: .12f);

    private volatile bool isStale = true;
    private int shownDay;

    protected GameScreen(ScreenType type)
    {
        // Opened in flight it has nothing true to show until the day is over.
        (Type, Opacity, IgnoresInput) = (type, 0, true);
        EventManager.AddListener<DeedDoneEvent>(OnDeedDone);
    }

    /// <summary>
    /// A screen of several parts may count as several. Change it within <see cref="UIManager.GuardScreen"/>.
    /// </summary>
    public ScreenType Type { get; protected set; }

    /// <summary>False while the player owes an answer.</summary>
    public virtual bool MayLeave => true;

    /// <summary>Whether one day may follow the other while it is open. All others end the flight.</summary>
    public virtual bool StaysInFlight => false;

    protected static Player Player => GameController.Instance.player!;

    /// <summary>May be called from any thread.</summary>
    public void RefreshSoon() => isStale = true;

    /// <summary>
    /// One step out within the screen: closes an open list, or goes back from its second page. False if there is none,
    /// and the screen itself closes.
    /// </summary>
    public virtual bool StepOut() => false;

    /// <summary>What stands behind the panels, in the place of all other scenes: by default a dark sky.</summary>
    protected internal virtual Stage CreateStage()
    {
        var stage = new Stage($"{Type}");
        stage.Spawn(new NebulaLook(quietSky));
        return stage;
    }

    protected abstract void Refresh();

    protected override void Update()
    {
        // What became of the ship can be seen in space, and the way back into the game leads elsewhere.
        if (!Player.isAlive)
        {
            GameScreens.Instance.Close(this);
            return;
        }

        bool isInFlight = GameTimeController.Instance.IsDayRunning && !StaysInFlight;
        if (isInFlight || !GameController.Instance.IsGalaxyAtRest())
            return;
        int day = GameTimeController.Instance.PlayerDay;
        if (!isStale && day == shownDay)
            return;
        (isStale, shownDay) = (false, day);
        (Opacity, IgnoresInput) = (1, false);
        Refresh();
    }

    protected override void OnDestroyed() => EventManager.RemoveListener<DeedDoneEvent>(OnDeedDone);

    private void OnDeedDone(DeedDoneEvent done) => RefreshSoon();
}
