namespace Vexils.World.Intro.Clips;

/// <summary>When something happens in the film, and what: one of its members, named like the clip.</summary>
public sealed class ClipRow
{
    /// <summary>Seconds of the film, which stand while it waits.</summary>
    public float At;

    /// <summary>The end of a clip that lasts.</summary>
    public float Until;

    public ActorSpawnClip? ActorSpawn;
    public ActorMoveClip? ActorMove;
    public ActorAttackClip? ActorAttack;
    public ActorMoveAndAttackClip? ActorMoveAndAttack;
    public ActorDestroyClip? ActorDestroy;
    public WaitActorDieClip? WaitActorDie;
    public WaitTaskClip? WaitTask;
    public CameraAnimatedClip? CameraAnimated;
    public CameraFollowClip? CameraFollow;
    public FadeClip? Fade;
    public AudioClip? Audio;
    public SilenceClip? Silence;
    public MusicClip? Music;
    public SubtitlesClip? Subtitles;
    public HighlightButtonClip? HighlightButton;
    public HighlightObjectClip? HighlightObject;
    public ShowDialogClip? ShowDialog;
    public ShowBottomPanelClip? ShowBottomPanel;
    public ShowShortcutsPanelClip? ShowShortcutsPanel;
    public ExecuteSceneClip? ExecuteScene;

    public IntroClip[] Clips =>
    [
        .. new IntroClip?[]
        {
            ActorSpawn, ActorMove, ActorAttack, ActorMoveAndAttack, ActorDestroy, WaitActorDie, WaitTask,
            CameraAnimated, CameraFollow, Fade, Audio, Silence, Music, Subtitles, HighlightButton, HighlightObject,
            ShowDialog, ShowBottomPanel, ShowShortcutsPanel, ExecuteScene,
        }.OfType<IntroClip>(),
    ];
}
