using Vexils.Game.Contexts;
using Vexils.Game.Sound;
using Vexils.Game.Space;
using Vexils.Game.Ui.Hud.Overlay;
using Vexils.Game.Ui.Hud.Targets;

namespace Vexils.Game.Intro;

/// <summary>The battle of the beginning. However it is left, nothing of it stays.</summary>
public sealed class IntroContext : IGameContext
{
    private const float MusicFades = .5f, LidsFall = .4f;

    private readonly FilmFrame frame;
    private readonly IntroView view;
    private IntroScene? film;
    private bool isLeaving;

    public IntroContext()
    {
        frame = new FilmFrame { Leave = AskToSkip };
        view = new IntroView(frame);
    }

    private static UIManager Ui => UIManager.Instance;

    public void OnLoad() => Guard(() =>
    {
        MusicPlayer.Stop(MusicFades);
        Ui.DisablePopupMessages(this);

        // Over the veil, or the words would lie in the dusk with all that can't be used.
        Ui.Root.AddChild(frame).SiblingIndex = Ui.Guide.SiblingIndex + 1;
        Ui.Root.AddChild(frame.Shade).SiblingIndex = Ui.UIRoot.SiblingIndex;
        film = new IntroScene(view);
        TheMovie.Instance.Init(GameController.Instance.player!, film.Star);
        UISpace.Init(GameController.Instance.player!);
        Ui.LoadMenu(TargetMenu.MenuName, new TargetMenu());
        view.Begin();
        film.Update(0);
    });

    public void Tick()
    {
        if (film is not { IsFinished: false } || isLeaving)
            return;
        Guard(() =>
        {
            film.Update(Clock.Delta);
            view.Advance(film.WaitsForPlayer ? 0 : Clock.Delta);
        });
    }

    public void OnUnload()
    {
        Clock.TimeScale = 1;
        Ui.ForgetPopupMessages();
        Ui.EnablePopupMessages(this);
        try
        {
            view.End();
            frame.Destroy();
            frame.Shade.Destroy();
            UISpace.DeInit();
            TheMovie.Instance.DeInit();
        }
        finally
        {
            film?.Dispose();
        }
    }

    /// <summary>Film and day stand still meanwhile.</summary>
    private void AskToSkip()
    {
        if (isLeaving || film is not { IsFinished: false } || Ui.HasOpenWindow)
            return;
        Clock.TimeScale = 0;
        Ui.ShowYesNoWindow(null, "Intro_Skip".Translate(), skips =>
        {
            if (skips)
                Routines.Start(Skip());
            else
                Clock.TimeScale = 1;
        }, "Intro_SkipYes".Translate(), "Intro_SkipNo".Translate());
    }

    private IEnumerator<Wait> Skip()
    {
        isLeaving = frame.IsClosed = true;
        frame.Lids.Move(opens: false, LidsFall);
        yield return Wait.Until(() => frame.IsDestroyed || frame.Lids.Closed == 1);
        film!.Finish();
    }

    /// <summary>Whatever goes wrong in the film, the story goes on after it.</summary>
    private void Guard(Action act)
    {
        try
        {
            act();
        }
        catch (Exception error)
        {
            Problems.Report("The battle of the beginning broke off", error);
            isLeaving = true;
            if (film is not null)
                film.Finish();
            else
                ContextManager.Instance.SwitchTo(GameContext.COMICS_REGEN_FIRST);
        }
    }
}
