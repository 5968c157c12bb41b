using Vexils.Game.Ui.Guidance;
using Vexils.Game.Ui.Talks;

namespace Vexils.Game.Intro;

// What the player may use: one lit thing at a time, and nothing else.
public sealed partial class IntroView
{
    /// <summary>A talk that has not opened by then won't.</summary>
    private const float PatienceWithTalk = 2;

    private Lesson? lit;
    private Action? clicked;
    private float talkIsLate;

    private bool IsAsked => lit?.Spot.Name == SpotName.Answer;

    public void Light(Spot spot, string label, Action clicked)
    {
        lit = new Lesson(spot)
        {
            LabelOf = _ => label == "" ? "" : label.Translate(),
            IsVeiled = true,
            WayOut = $"Esc: {"Intro_SkipHint".Translate()}",
            Escape = frame.Leave,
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

    private void CloseHands()
    {
        Eye!.SetScrollBlocked(true);
        InputController.Instance.IsZoomBlocked = Movie.IsDoubleTapBlocked = true;
        Guide.Instance.Leader = () => lit;
        Button.Noticed += OnButton;
        EventManager.AddListener<SpaceObjectSelectedEvent>(OnSelected);
    }

    private void OpenHands()
    {
        InputController.Instance.IsZoomBlocked = false;
        Guide.Instance.Leader = null;
        Button.Noticed -= OnButton;
        EventManager.RemoveListener<SpaceObjectSelectedEvent>(OnSelected);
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

    private void WaitForTalk()
    {
        bool isMissing = IsAsked && GameScreens.Instance.Find<SpaceTalk>() is null;
        talkIsLate = isMissing ? talkIsLate + Clock.UnscaledDelta : 0;
        if (talkIsLate > PatienceWithTalk)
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
