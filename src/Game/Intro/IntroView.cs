using Vexils.Engine.Sound;
using Vexils.Game.Sound;
using Vexils.Game.Space;
using Vexils.Game.Space.Viewing;
using Vexils.Game.Ui.Guidance;
using Vexils.Game.Ui.Talks;
using Vexils.World.Intro.Cast;

namespace Vexils.Game.Intro;

/// <summary>
/// Shows the battle of the beginning. What is only watched are pictures of their own; while the player has the turn, it
/// is the usual view of space, in which nothing but the lit thing can be used.
/// </summary>
public sealed class IntroView(FilmFrame frame) : IIntroView
{
    /// <summary>The distance from which the film's places were chosen.</summary>
    private const float Distance = 25.5f;

    /// <summary>Units of the scene by which the middle of the picture lies below what is looked at: the words need room.</summary>
    private const float RoomForWords = 1.4f;

    /// <summary>A talk that has not opened by then won't.</summary>
    private const float PatienceWithTalk = 2;

    private readonly ShotReel reel = new();
    private readonly SceneObject sounds = new("Film sounds");
    private readonly Dictionary<SFXType, AudioSource> loops = [];
    private float usualDistance;
    private Lesson? lit;
    private Action? clicked;
    private ILogicObject? followed;
    private float talkIsLate;
    private bool hasBar;

    private static UIManager Ui => UIManager.Instance;

    private static bool IsTalking => GameScreens.Instance.Find<SpaceTalk>() != null;

    /// <summary>The star is there: the film may begin.</summary>
    public void Begin()
    {
        reel.Prepare();
        var eye = SpaceCameraController.Instance!;
        usualDistance = eye.zoomDistance;
        eye.Zoom(Distance);
        eye.SetScrollBlocked(true);
        InputController.Instance.IsZoomBlocked = TheMovie.Instance.IsDoubleTapBlocked = true;
        Guide.Instance.Leader = () => lit;
        Button.Noticed += OnButton;
        EventManager.AddListener<SpaceObjectSelectedEvent>(OnSelected);
        foreach (var row in IntroConfig.Instance.Film)
        {
            if (row.Music is { Track: not MusicTrack.NONE and var track })
                MusicPlayer.Prepare(track);
        }
    }

    /// <summary>Puts back all that outlives a game.</summary>
    public void End()
    {
        Button.Noticed -= OnButton;
        EventManager.RemoveListener<SpaceObjectSelectedEvent>(OnSelected);
        Guide.Instance.Leader = null;
        InputController.Instance.IsZoomBlocked = false;
        Ui.ShowMinimapUI(true);
        if (usualDistance > 0)
            SpaceCameraController.Instance?.Zoom(usualDistance);
        reel.Clear();
        sounds.Destroy();
        SoundManager.Silence(false);
        MusicPlayer.Sink(1, MusicPlayer.CrossFade);
    }

    /// <param name="seconds">Of the film; 0 while it waits for the player.</param>
    public void Advance(float seconds)
    {
        reel.Advance(seconds);
        bool isAsked = lit?.Spot.Name == SpotName.Answer;
        (frame.IsTurn, frame.IsClosed) = (hasBar || isAsked, lit == null && !Ui.HasOpenWindow);
        Ui.ShowInSpaceUI(hasBar && !reel.IsShown);
        Ui.ShowMinimapUI(false);
        LookAtFollowed();
        talkIsLate = isAsked && !IsTalking ? talkIsLate + Clock.UnscaledDelta : 0;
        if (talkIsLate > PatienceWithTalk)
            Click();
    }

    public void ShowShot(ShotName shot) => reel.Show(shot);

    public void HideShot(ShotName shot) => reel.Hide(shot);

    public void Tell(Happening what, string who) => reel.Tell(what, who);

    /// <summary>Whoever has just come in is seen a frame later.</summary>
    public void Follow(ILogicObject thing) => followed = thing;

    public void Say(ActorSpawn speaker, Character? actor, string text)
    {
        var voice = speaker is RurerSpawn kling ? IconResolver.GetFlag(kling.Series) : (Owner)((NormalSpawn)speaker).Race;
        var face = actor == null ? Pictures.Face("No_Video") : Pictures.Of(actor);
        frame.Say(speaker.Name.Translate(), Palette.Of(voice), face, text.Translate());
        SoundManager.Greet(voice);
    }

    public void Hush() => frame.Hush();

    public void Light(Spot spot, string label, Action clicked)
    {
        lit = new Lesson(spot)
        {
            Text = label.Translate(), IsVeiled = true, WayOut = $"Esc: {"Intro_SkipHint".Translate()}", Escape = frame.Leave,
        };
        this.clicked = clicked;
    }

    public void Talk(Character other, string text, string answer, Action answered)
    {
        Light(new Spot(SpotName.Answer, answer), "", answered);
        Orders.CustomTalksToPlayer(other, talk =>
        {
            talk.SetText(text.Translate());
            talk.Answers.Add(answer, talk.SetFinished).IsMain = true;
            talk.DialogClosed += Click;
        });
    }

    public void ShowBottomPanel(bool show)
    {
        hasBar = show;
        if (show)
            Ui.LoadMenu(UIManager.bottomPanelKey, new TurnBar());
        else
            Ui.UnloadMenu(UIManager.bottomPanelKey);
    }

    public void ShowShortcutsPanel() => Ui.LoadMenu(UIManager.shortcutKey);

    public void Fade(bool opens, float seconds) => frame.Lids.Move(opens, seconds);

    public void PlayMusic(MusicTrack track, float volume, float fade)
    {
        if (track == MusicTrack.NONE)
            MusicPlayer.Stop(fade);
        else
            MusicPlayer.Play(track, fade);
        MusicPlayer.Sink(volume, fade);
    }

    public void PlaySound(SFXType sound, float volume, bool isLoop)
    {
        if (!isLoop)
        {
            SoundManager.Play(sound, volume: volume);
        }
        else if (SoundManager.ClipOf(sound) is { } clip)
        {
            loops[sound] = sounds.AddComponent(new AudioSource(SoundManager.Effects) { Volume = volume, Loops = true });
            loops[sound].Play(clip);
        }
    }

    public void StopSound(SFXType sound)
    {
        if (loops.Remove(sound, out var source))
            source.Stop();
    }

    public void Silence(bool isSilent) => SoundManager.Silence(isSilent);

    /// <summary>While the player has the turn, the picture rests, whatever is clicked.</summary>
    private void LookAtFollowed()
    {
        if (TheMovie.Instance.FindMovieObject(followed) is not { } seen || SpaceCameraController.Instance is not { } eye)
            return;
        followed = null;
        eye.SetForceFollow(false);
        eye.SetFollowTarget(seen.gameObject, stick: true);
        if (hasBar)
            eye.LookAt(seen.Place + new Vector3(0, 0, RoomForWords));
        eye.SetForceFollow(hasBar);
    }

    private void OnSelected(SpaceObjectSelectedEvent selected)
    {
        if (lit?.Spot is { Name: SpotName.InSpace } spot && spot.About == selected.Object)
            Click();
    }

    private void OnButton(Button button, ButtonNotice notice)
    {
        if (notice == ButtonNotice.Clicked && Guide.Instance.Place is { } place && place.Spot == lit?.Spot
            && place.Widget == button)
            Click();
    }

    /// <summary>The lit thing has been used, and the film goes on.</summary>
    private void Click()
    {
        var then = clicked;
        (lit, clicked) = (null, null);
        then?.Invoke();
    }
}
