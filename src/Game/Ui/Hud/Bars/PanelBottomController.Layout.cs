using Vexils.Game.Ui.Hud.Feed;

namespace Vexils.Game.Ui.Hud.Bars;

public sealed partial class PanelBottomController
{
    private readonly ShipStats stats;
    private readonly MessageFeed feed = new();
    private readonly MainButton playButton = new("", Icon.NextDay) { Shortcut = Key.Space };
    private readonly PennantButton newsButton = ScreenButton("UI_BottomBar_TipNews", Icon.Flag, Key.N);
    private readonly PennantButton mapButton = ScreenButton("UI_BottomBar_Map", Icon.Map, Key.M);

    private static PennantButton ScreenButton(string text, Icon icon, Key key) =>
        new(text.Translate(), icon, PennantKind.Bare) { Height = 44, Shortcut = key, Face = { IsCentred = true } };

    private void BuildLayout()
    {
        playButton.Click = propState == BottomPanelState.SpaceOnly ? OnPlayBtn : OnFlightBtn;
        newsButton.Click = OnNewsBtn;
        mapButton.Click = OnMapBtn;
        Add(
            feed,
            new FirstSteps(player) { Anchor = Anchor.Bottom, Y = -(Sizes.Margin + Sizes.BarHeight + 14) },
            new Bar { Anchor = Anchor.Bottom, Y = -Sizes.Margin,
                Items = [stats, new Divider(), newsButton, mapButton] },
            playButton);
    }

    private void SetPlayButtonState(PlayButtonState state)
    {
        var face = playButton.Face;
        (string text, string note, face.Icon, face.Kind) = state switch
        {
            PlayButtonState.Normal => ("NextDay", "NextDayHint", Icon.NextDay, PennantKind.Gold),
            PlayButtonState.Playing => ("Pause", "PauseHint", Icon.Pause, PennantKind.Plain),
            PlayButtonState.Pausing => ("Pause", "Pausing", Icon.Pause, PennantKind.Plain),
            _ => ("TakeOff", "TakeOffHint", Icon.Boost, PennantKind.Gold),
        };
        face.IsSelected = state == PlayButtonState.Pausing;
        face.Text = $"UI_BottomBar_{text}".Translate();
        face.Note = $"UI_BottomBar_{note}".Localize("<Day>", $"{Days.PlayerDay + 1}");
    }
}
