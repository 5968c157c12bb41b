using Vexils.Game.Art.Models;
using Vexils.Game.Art.Stages;
using Vexils.Game.Sound;
using Vexils.Game.Space;
using Vexils.Game.Space.Viewing;
using Vexils.Game.Space.Visuals;
using Vexils.World.Intro.Cast;

namespace Vexils.Game.Intro;

/// <summary>
/// Shows the battle of the beginning. What is only watched are pictures of their own; while the player has the turn, it
/// is the usual view of space.
/// </summary>
public sealed partial class IntroView(FilmFrame frame) : IIntroView
{
    /// <summary>The distance from which the film's places were chosen.</summary>
    private const float Distance = 25.5f;

    /// <summary>The words need room, so the middle of the picture lies a little below what is looked at.</summary>
    private const float RoomForWords = 1.4f;

    /// <summary>Seconds into the film.</summary>
    private const float SpaceIsDrawnAfter = 2;

    private readonly ShotReel reel = new();
    private ILogicObject? followed;
    private float usualDistance, watched;
    private bool hasBar;

    private static UIManager Ui => UIManager.Instance;

    private static TheMovie Movie => TheMovie.Instance;

    private static SpaceCameraController? Eye => SpaceCameraController.Instance;

    /// <summary>The star is there: the film may begin.</summary>
    public void Begin()
    {
        usualDistance = Eye!.zoomDistance;
        Eye.Zoom(Distance);
        Eye.Position = LayerManager.ToWorldPos(Movie.visibleStar!.logic.planetList[0].Position);
        CloseHands();

        var config = IntroConfig.Instance;
        var speakers = config.Film.Select(row => row.Subtitles?.Who).OfType<string>().Distinct();
        frame.Stock([.. speakers.Select(config.Part).OfType<ActorSpawn>().Select(FaceOf)]);
        PrepareMusic();
    }

    /// <summary>Puts back all that outlives a game.</summary>
    public void End()
    {
        OpenHands();
        Ui.ShowMinimapUI(true);
        if (usualDistance > 0)
            Eye?.Zoom(usualDistance);
        reel.Clear();
        EndSounds();
    }

    /// <param name="seconds">Of the film; 0 while it waits for the player.</param>
    public void Advance(float seconds)
    {
        reel.Advance(seconds);
        frame.IsTurn = hasBar || IsAsked;
        frame.IsClosed = lit is null && !Ui.HasOpenWindow;
        Ui.ShowInSpaceUI(hasBar && !reel.IsShown);
        Ui.ShowMinimapUI(false);
        LookAtFollowed();
        PrepareSpace(seconds);
        WaitForTalk();
    }

    public void ShowShot(ShotName shot) => reel.Show(shot);

    public void HideShot(ShotName shot) => reel.Hide(shot);

    public void Tell(Happening what, string who) => reel.Tell(what, who);

    /// <summary>Whoever has just come in is seen a frame later.</summary>
    public void Follow(ILogicObject thing) => followed = thing;

    public void Say(ActorSpawn speaker, string text)
    {
        var voice = speaker switch
        {
            RurerSpawn kling => IconResolver.GetFlag(kling.Series),
            NormalSpawn pilot => (Owner)pilot.Race,
            _ => Owner.You,
        };
        frame.Say(speaker.Name.Translate(), Palette.Of(voice), FaceOf(speaker), text.Translate());
        SoundManager.Greet(voice);
    }

    public void Hush() => frame.Hush();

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

    private static Still FaceOf(ActorSpawn speaker) => Pictures.Face(speaker switch
    {
        RurerSpawn kling => $"Dominator_{kling.Series}",
        { Avatar: not "" } pilot => pilot.Avatar,
        _ => "No_Video",
    });

    /// <summary>
    /// The player's turn begins with a cut, and then the picture rests, whatever is clicked. Otherwise it glides along.
    /// </summary>
    private void LookAtFollowed()
    {
        if (Eye is not { } eye || Movie.FindMovieObject(followed) is not { } seen)
            return;
        followed = null;
        eye.SetForceFollow(false);
        if (!hasBar)
        {
            eye.SetFollowTarget(seen.gameObject, stick: true);
            return;
        }

        eye.UnsetFollow();
        eye.Position = seen.Place + new Vector3(0, 0, RoomForWords);
        eye.SetForceFollow(true);
    }

    /// <summary>
    /// Things are asked for by being drawn. What the film's pictures still hide has to be there when they are gone.
    /// </summary>
    private void PrepareSpace(float seconds)
    {
        foreach (var visual in Movie.Visuals)
            (visual as MovieActor)?.Look.Model.Prepare(Grade.Flight);
        bool isDue = watched < SpaceIsDrawnAfter && watched + seconds >= SpaceIsDrawnAfter;
        watched += seconds;
        if (!isDue || Movie.Stage is not { } stage)
            return;
        using var dark = RenderTarget.ForColour(1, 1);
        using (dark.Draw())
            stage.Camera.Draw(new Rect(0, 0, Screen.PixelWidth, Screen.PixelHeight));
    }
}
