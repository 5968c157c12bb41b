using Vexils.Game.Contexts;
using Vexils.Game.Space.Viewing;
using Vexils.Game.Ui.Guidance;

namespace Vexils.Game.Tests.Ui.Guidance;

/// <summary>
/// A player who knows nothing and clicks only what the needle points at. Throws where it points at nothing or at
/// something that can't be reached, leads in a circle or waits for ever.
/// </summary>
public sealed class LedCaptain
{
    private const float FrameTime = 1 / 60f;

    /// <summary>Seconds in which the needle has to come, and in which a film, a curtain or a save has to end.</summary>
    private const float Patience = 3, LongestFilm = 120;

    /// <summary>How often a day may lead to the same thing. Lists are scrolled in many clicks.</summary>
    private const int MostRepeats = 3, MostTurnsOfList = 30;

    private static readonly TimeSpan workersEnd = TimeSpan.FromMinutes(2);

    private readonly Dictionary<(Spot Spot, bool IsFurther, int Day), int> visits = [];

    /// <summary>Hears of each thing before it is clicked.</summary>
    public Action<Place>? Sees { get; init; }

    private static UIManager Ui => UIManager.Instance;

    private static ScriptedHand Hands => (ScriptedHand)Hand.Current;

    private static bool IsComic => ContextManager.Instance.Current
        is >= GameContext.COMICS_REGEN_FIRST and <= GameContext.COMICS_FINAL;

    /// <summary>A film, a comic, a curtain or a save, during which nobody expects to be led.</summary>
    private static bool IsBusy =>
        IsComic || !ContextManager.Instance.IsAtRest || GameTimeController.Instance.IsDayRunning
        || Session.Instance.IsSavePending || Ui.TransitionPanel.IsActive
        || GameController.Instance.player is { inWarp: true } || SpaceCameraController.Instance is { IsDiving: true };

    /// <summary>Somebody has called and waits for an answer, for which nobody leads.</summary>
    private static bool IsCalled => Guide.Instance.Lesson is null
        && ServiceLocator.Get<IDialogService>().GetDialog() is { computerTalk: true, finished: false };

    /// <summary>
    /// Clicks on until something is true. Returns the way there. Whoever calls meanwhile hears a no.
    /// </summary>
    public List<SpotName> Follow(Func<bool> isThere)
    {
        visits.Clear();
        List<SpotName> way = [];
        while (true)
        {
            StepUntil(() => !IsBusy || isThere());
            if (isThere())
                return way;

            // Callers come when the day is over, and the needle leaves a moment later.
            StepSeconds(.2f);
            if (IsCalled)
                HangUp();
            else if (!IsBusy)
                way.Add(Click());
        }
    }

    /// <summary>Waits for the needle and clicks there. Returns what that was.</summary>
    public SpotName Click()
    {
        var place = Await();
        var visit = (place.Spot, place.List is not null, Galaxy.Instance.turn);
        visits[visit] = visits.GetValueOrDefault(visit) + 1;
        Require(visits[visit] <= (place.List is null ? MostRepeats : MostTurnsOfList), "The needle leads in a circle");
        Sees?.Invoke(place);

        // Drawing a picture of it may have taken a while, in which the thing went on.
        place = Guide.Instance.Place ?? place;
        var point = place.List is { Bounds: var list } ? EdgeOf(list, place) : place.Hole.Box.Centre;
        var front = Ui.Root.WidgetAt(point);
        Require(place.List is not null || front is null || front.IsWithin(place.Widget) || place.Widget.IsWithin(front),
            $"{place.Spot} is covered by {front?.GetType().Name} '{front}'");
        Hands.Click(point * Screen.PixelsPerUnit);
        while (!Hands.IsIdle)
            Step();
        StepSeconds(.5f);
        return place.Spot.Name;
    }

    /// <summary>Steps until the needle has pointed at something long enough to be followed.</summary>
    public Place Await()
    {
        for (float waited = 0; waited < Patience + (Guide.Instance.Lesson?.After ?? 0); waited += Clock.UnscaledDelta)
        {
            if (Guide.Instance is { Place: { } place, Waited: > .5f })
                return place;
            Step();
        }

        Require(false, "The needle points at nothing");
        return null!;
    }

    /// <summary>One frame that isn't drawn. Workers end what they were given, so that the same days come out.</summary>
    public void Step()
    {
        Frame.StepUnseen(FrameTime);
        GameController.Instance.WaitForOtherStars();
        Require(SpinWait.SpinUntil(() => !ThreadHelper.IsWorking, workersEnd), "A worker hangs");
        Baking.Finish();
    }

    public void StepSeconds(float seconds)
    {
        for (double end = Clock.UnscaledTime + seconds; Clock.UnscaledTime < end;)
            Step();
    }

    /// <summary>Watches what there is to watch.</summary>
    public void Settle() => StepUntil(() => !IsBusy);

    public void StepUntil(Func<bool> condition)
    {
        for (double end = Clock.UnscaledTime + LongestFilm; !condition();)
        {
            Require(Clock.UnscaledTime < end, "The game waits for ever");
            if (IsComic && !Ui.TransitionPanel.IsActive && Hands.IsIdle)
                Hands.Strike(Key.Space);
            Step();
        }
    }

    private void HangUp()
    {
        // A key struck as the call comes in isn't heard.
        StepSeconds(.5f);
        Hands.Strike(Key.Escape);
        StepUntil(() => !IsCalled && Hands.IsIdle);
    }

    private static Vector2 EdgeOf(Rect list, Place place)
    {
        bool isAbove = place.Hole.Box.Centre.Y < list.Centre.Y;
        return list.At(isAbove ? Anchor.Top : Anchor.Bottom) + new Vector2(0, isAbove ? 20 : -20);
    }

    private void Require(bool holds, string otherwise)
    {
        if (!holds)
            throw new InvalidOperationException($"{otherwise}. Led to: {Guide.Instance.Lesson}, day "
                + $"{Galaxy.Instance.turn}, {Ui.CurrentScreen(modalIncluded: true)}. Before that: "
                + string.Join(", ", visits.Keys.TakeLast(8).Select(visit => visit.Spot.Name)));
    }
}
