using Vexils.Game.Art.Views;
using Vexils.Game.Ui.GalaxyMap;

namespace Vexils.Game.Ui.Hud.Bars;

/// <summary>The star or the port where the player is, its flag, and the date.</summary>
public sealed class PlaceBanner : Panel
{
    private readonly FlagView flag = new(width: 38) { Anchor = Anchor.Left };
    private readonly Label title = new TitleLabel { Anchor = Anchor.Top };
    private readonly Label date = new NoteLabel(size: TextSize.Label) { Anchor = Anchor.Top };

    // A ship has taken off or landed a moment before the screen changes, and the banner belongs to the screen.
    private readonly IHasSpaceport? port;
    private readonly Star star;
    private (int Day, bool IsOnMap)? shown;

    public PlaceBanner(Player player)
    {
        port = Front.Flow.CurrentContext == GameContext.SPACE ? null : player.port;
        star = player.CurrentStar;
        (Anchor, Y, MinWidth, Padding) = (Anchor.Top, 14, 300, (18, 11, 24, 14));
        Add(new Row
        {
            Anchor = Anchor.Top, Gap = 18,
            Items = [flag, new Column { MinWidth = 200, Gap = 2, Items = [title, date] }],
        });
    }

    protected override void Update()
    {
        var state = (GameTimeController.Instance.PlayerDay, IsOnMap: GameScreens.Instance.Current is MapScreen);
        if (state == shown || !GameController.Instance.IsGalaxyAtRest())
            return;
        shown = state;
        var owner = state.IsOnMap ? null : port is null ? Allegiance.OfStar(star) : Allegiance.OfPort(port);
        (flag.Owner, flag.IsActive) = (owner, owner is not null);
        Rod = owner is { } known ? Palette.Of(known) : Palette.Thread;
        title.Text = state.IsOnMap ? "UI_Map_Title".Translate() : port?.Name ?? star.name;
        date.Text = "UI_TopBar_Date".Localize(
            "<Date>", GameCalendar.GameDateTxt(GameTimeController.Instance.totalDaysPast),
            "<Day>", $"{state.PlayerDay}");
    }
}
