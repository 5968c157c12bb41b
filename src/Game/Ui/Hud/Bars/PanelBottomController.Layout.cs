using Vexils.Game.Ui.Guidance;
using Vexils.Game.Ui.Hud.Feed;
using Vexils.Game.Ui.Hud.Overlay;

namespace Vexils.Game.Ui.Hud.Bars;

public sealed partial class PanelBottomController
{
    private const float ClosedOpacity = .4f;

    private readonly MessageFeed feed = new();
    private readonly FlightNote? flightNote;
    private readonly MainButton playButton = new("", Icon.NextDay) { Shortcut = GameKeys.NextDay };
    private readonly MainButton backButton = new("UI_BottomBar_Back".Translate(), Icon.Back, kind: PennantKind.Plain);
    private readonly List<(PennantButton Button, ScreenEntry Entry)> screenButtons = [];

    private readonly Divider signsEnd = new();
    private ShipStats? stats;

    private static PennantButton ScreenButton(string text, Icon icon, Key key) =>
        new(text.Translate(), icon, PennantKind.Bare) { Height = 44, Shortcut = key, Face = { IsCentred = true } };

    private void BuildLayout()
    {
        playButton.Click = () =>
        {
            if (propState == BottomPanelState.SpaceOnly)
                OnPlayBtn();
            else if (hereFor >= ComesToRest)
                OnFlightBtn();
        };
        backButton.Click = () => GameScreens.Instance.StepOut();
        playButton.AsSpot(propState == BottomPanelState.SpaceOnly ? SpotName.NextDay : SpotName.TakeOff);
        backButton.AsSpot(SpotName.Back);
        foreach (var entry in ScreenTable.Entries.Where(entry => entry.Bars.Contains(propState)))
        {
            var button = ScreenButton(entry.Text, entry.Icon, entry.Key);
            button.Click = () => OnScreenBtn(entry.Type);
            screenButtons.Add((button.AsSpot(SpotName.BarButton, entry.Type), entry));
        }

        var screens = screenButtons.Select(screen => screen.Button);
        Add(
            feed,
            TaskCorner,
            new FirstSteps(player) { Anchor = Anchor.Bottom, Y = -(Sizes.Margin + Sizes.BarHeight + 8) },
            propState == BottomPanelState.SpaceOnly ? SpaceBar(screens) : PortBar(screens),
            playButton,
            backButton,
            MessageGroups.DropDown);
        if (flightNote is not null)
            Add(flightNote);
    }

    /// <summary>In the middle between the chart and the main button. What it holds comes and goes.</summary>
    private Widget SpaceBar(IEnumerable<Widget> screens) => new()
    {
        Width = Length.Fill, Anchor = Anchor.Bottom,
        Margin = (Sizes.Margin + 2 * Minimap.Size, 0, Sizes.Margin + Sizes.MainButtonWidth, Sizes.Margin),
        Items =
        [
            new Bar
            {
                Anchor = Anchor.Centre, Gap = 2,
                Items = [stats = new ShipStats(player), new Divider(), MessageGroups, signsEnd, .. screens],
            },
        ],
    };

    /// <summary>As wide as the main button lets it be, each button with an equal share.</summary>
    private Bar PortBar(IEnumerable<PennantButton> screens)
    {
        var bar = new Bar
        {
            Width = Length.Fill, Anchor = Anchor.BottomLeft,
            Margin = (Sizes.Margin, 0, Sizes.Margin + Sizes.MainButtonWidth + Sizes.Gap, Sizes.Margin),
            Items = [homeButton!, .. screens, MessageGroups, signsEnd],
        };
        foreach (var button in bar.Children.OfType<PennantButton>())
            button.Width = Length.Fill;
        return bar;
    }

    private void SetPlayButtonState(PlayButtonState state)
    {
        var face = playButton.Face;
        (string text, string note, face.Icon, face.Kind) = state switch
        {
            PlayButtonState.Normal => ("NextDay", "NextDayHint", Icon.NextDay, PennantKind.Gold),
            PlayButtonState.SecondBest => ("NextDay", "NextDayNote", Icon.NextDay, PennantKind.Plain),
            PlayButtonState.Playing => ("Pause", "PauseHint", Icon.Pause, PennantKind.Plain),
            PlayButtonState.Pausing => ("Pause", "Pausing", Icon.Pause, PennantKind.Plain),
            PlayButtonState.Locked => ("TakeOff", "AnswerFirst", Icon.Lock, PennantKind.Plain),
            _ => ("TakeOff", "TakeOffHint", Icon.Boost, PennantKind.Gold),
        };
        face.IsSelected = state == PlayButtonState.Pausing;
        playButton.Shortcut = state == PlayButtonState.SecondBest ? Key.None : GameKeys.NextDay;
        face.Text = $"UI_BottomBar_{text}".Translate();
        face.Note = (state == PlayButtonState.TakeOff ? PlannedGoal() : null) switch
        {
            null => $"UI_BottomBar_{note}".Localize("<Day>", $"{Days.PlayerDay + 1}"),
            "" => "UI_BottomBar_TakeOffOnRouteHint".Translate(),
            var goal => "UI_Flight_GoOn".Localize("<Star>", goal),
        };
    }

    /// <summary>
    /// What is planned within the star comes before the way to another. A jammer and other mere places have no name.
    /// </summary>
    private string? PlannedGoal() => player.OrderAfterTakeOff is { } next
        ? Player.NameOf(next.OrderObject) ?? ""
        : player.GoalName;
}
