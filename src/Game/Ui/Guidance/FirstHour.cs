using Vexils.Game.Space;
using Vexils.Game.Space.Viewing;
using Vexils.Game.Ui.Hud.Bars;
using static Vexils.World.Tutorial.TutorialScenarioStates;

namespace Vexils.Game.Ui.Guidance;

/// <summary>
/// Leads a new captain through the first hour. The world says what comes next. The first time it is shown with words
/// and veil; from then on the needle only helps those who hesitate.
/// </summary>
public sealed partial class FirstHour : Component
{
    /// <summary>Seconds in which a captain may find by himself what was shown once, or twice.</summary>
    private const float SecondTime = 4, ThirdTime = 8;

    /// <summary>The camera finds the pirate before the needle does.</summary>
    private const float LooksFor = .6f;

    private const float AmbushSpeed = .5f;

    private bool isSlow;

    private static ITutorialService Tutorial => ServiceLocator.Get<ITutorialService>();

    private static Player Player => GameController.Instance.player!;

    private static TutorialScenarioStates State => Tutorial.GetTutorialState();

    protected override void OnEnabled()
    {
        Button.Noticed += OnButton;
        EventManager.AddListener<SpaceObjectSelectedEvent>(OnSelected);
    }

    protected override void OnDisabled()
    {
        Button.Noticed -= OnButton;
        EventManager.RemoveListener<SpaceObjectSelectedEvent>(OnSelected);
    }

    protected override void Update()
    {
        if (Tutorial.IsTutorialActive() && GameController.Instance.IsGameStarted())
            Guide.Instance.Leader = Lead;
        else if (Guide.Instance.Leader == Lead)
            Guide.Instance.Leader = null;
        SlowDown();
        FramePirate();
        CountMoments();
    }

    private static Lesson? Lead()
    {
        if (Tutorial.Next is not { } spot)
            return null;
        float after = State switch
        {
            _ when !Player.isAlive => 0,
            StateResurrection or StateLayRouteSecond => SecondTime,
            StateAttack => LooksFor,
            StateLayRouteReward => ThirdTime,
            _ => 0,
        };

        bool isNew = after <= LooksFor;
        return new Lesson(spot)
        {
            After = after,
            IsVeiled = isNew,
            LabelOf = isNew ? LabelOf : static _ => "",
            WayOut = "UI_Tutorial_WayOut".Translate(),

            // A window has a use of its own for the key.
            Escape = isNew && Player.isAlive ? static () => PanelTopController.OpenSettings() : null,
        };
    }

    private static string LabelOf(SpotName name) => name switch
    {
        SpotName.Answer => "UI_Tutorial_TopAnswer".Translate(),
        SpotName.TakeOff => "UI_Tutorial_TakeOff".Translate(),
        SpotName.Messages => "UI_Tutorial_PointToQuestMessageGroup".Translate(),
        SpotName.QuestRoute => "UI_Tutorial_DrawPath".Translate(),
        SpotName.NextDay => "UI_Tutorial_NextDay".Translate(),
        SpotName.InSpace => "UI_NewTutor_Attack".Translate(),
        SpotName.AutoAttack => "UI_Tutorial_AutoAttack".Translate(),
        _ => "",
    };

    /// <summary>Whoever dies within a second should at least see of what.</summary>
    private void SlowDown()
    {
        bool isAmbush = GameTimeController.Instance.IsDayRunning
            && (isSlow || TheMovie.Instance.moviePlayer?.Ambusher is not null);
        if (isSlow == isAmbush)
            return;
        isSlow = isAmbush;
        Clock.TimeScale = isSlow ? AmbushSpeed : 1;
    }

    private static void FramePirate()
    {
        if (State == StateAttack && !GameTimeController.Instance.IsDayRunning
            && TheMovie.Instance.moviePlayer is { } own && Guide.Instance.Sought is { } pirate
            && TheMovie.Instance.FindMovieObject(pirate) is { } seen)
            SpaceCameraController.Instance?.MakeRoom(seen.Place - own.Place, isHunt: true);
    }
}
