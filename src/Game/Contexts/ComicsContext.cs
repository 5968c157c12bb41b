using Vexils.Game.Intro;
using Vexils.Game.Sound;
using Vexils.Game.Ui.Comics;

namespace Vexils.Game.Contexts;

/// <summary>A comic, and where the player is taken after it: as a rule back to where it began.</summary>
public sealed class ComicsContext(GameContext comic) : IGameContext
{
    private const float EyesOpenIn = .9f;

    private UIComicsPlayer? player;
    private Eyelids? lids;

    /// <summary>Until then nothing takes the player away.</summary>
    public bool IsOver { get; private set; }

    private static UIManager Ui => UIManager.Instance;

    public void OnLoad()
    {
        Ui.DisablePopupMessages(this);
        MusicPlayer.Play(comic switch
        {
            GameContext.COMICS_REGEN_FIRST or GameContext.COMICS_REGEN_SECOND => MusicTrack.WARD,
            GameContext.COMICS_MAIN => MusicTrack.INTRO,
            GameContext.COMICS_FINAL => MusicTrack.FINALE,
            _ => MusicTrack.ENDING,
        });
        player = new UIComicsPlayer(ComicTable.FramesOf(comic)) { Finished = Leave };
        Ui.LoadMenu(UIManager.comicsKey, player);
        if (comic == GameContext.COMICS_REGEN_FIRST)
            player.Add(lids = new Eyelids { Bands = 0, IgnoresInput = true });
    }

    public void OnShown()
    {
        player?.Play();
        lids?.Move(opens: true, EyesOpenIn);
    }

    public void OnUnload()
    {
        Ui.UnloadMenu(UIManager.comicsKey);
        Ui.EnablePopupMessages(this);
    }

    private void Leave()
    {
        IsOver = true;
        switch (comic)
        {
            case GameContext.COMICS_REGEN_FIRST:
                ContextManager.Instance.SwitchTo(GameContext.CREATE_PLAYER);
                break;
            case GameContext.COMICS_REGEN_SECOND:
                ContextManager.Instance.SwitchTo(GameContext.STATION, _ => GameController.Instance.AutoSave(true));
                break;

            // The first port comes by itself, as soon as there is a galaxy.
            case GameContext.COMICS_MAIN:
                Front.Telemetry.LogEvent("FUNNELS_TUTOR2_STEP2990_SIMULATIONFINISHED");
                if (ThreadRoutine.Instance.IsWorking())
                    Ui.LoadingPanel.Play();
                break;
            case GameContext.COMICS_FINAL when GameController.Instance.player is { } captain:
                Ui.ShowWindow(new WarIsOverPage(captain), ContextManager.Instance.GoOnAfterComic);
                break;
            default:
                ContextManager.Instance.GoOnAfterComic();
                break;
        }
    }
}
