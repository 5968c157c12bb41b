using Vexils.Game.Ui.Hud.Targets;

namespace Vexils.Game.Ui.Hud.Bars;

/// <summary>
/// Above the main button: why the last order has ended, and the way on to a goal that other orders have come before.
/// </summary>
public sealed class FlightNote : Column
{
    private readonly Player player;
    private readonly Label reason = new Paragraph(size: TextSize.Note);
    private readonly Plate scrap;
    private readonly PennantButton goOn = new() { Width = Length.Fill, Face = { ShowsKey = false } };
    private (int Day, string? Goal, string? Reason) read;
    private IHasSpaceport? fuel;

    /// <summary>The course waits for fuel: the next day alone leads nowhere.</summary>
    public bool LeadsToFuel => goOn.IsActive && fuel is not null;

    public FlightNote(Player player)
    {
        (this.player, Width, Gap, Anchor) = (player, Sizes.MainButtonWidth, Sizes.SmallGap, Anchor.BottomRight);
        Margin = (0, 0, Sizes.Margin, Sizes.Margin + Sizes.MainButtonHeight + Sizes.SmallGap);
        scrap = new Plate(Cloths.Scrap)
        {
            Width = Length.Fill, Padding = (14, 8, 14, 10), IsSolid = true, Items = [reason],
        };
        goOn.Click = GoOn;
        Add(scrap, goOn);
    }

    protected override void Update()
    {
        if (!GameController.Instance.IsGalaxyAtRest())
            return;
        bool isQuiet = !GameTimeController.Instance.IsDayRunning && GameScreens.Instance.Current is null
            && player is { isAlive: true, inWarp: false };
        reason.Text = player.WhyStopped ?? "";
        scrap.IsActive = isQuiet && reason.Text != "";
        goOn.IsActive = isQuiet && player.Goal is not null && player.OrderType == GlobalTaskType.None;
        if (goOn.IsActive)
            ShowWay(player.Goal!);
    }

    /// <summary>If there is too little fuel for the next jump, it leads by way of the nearest port.</summary>
    private void ShowWay(Star goal)
    {
        var now = (GameTimeController.Instance.PlayerDay, player.GoalName, player.WhyStopped);
        if (now == read)
            return;
        read = now;
        fuel = Journey.To(player, goal) is { Stops.Count: > 0, FuelledJumps: 0 }
            ? Journey.NearestFuel(player, player.CurrentStar)
            : null;
        (goOn.Face.Icon, goOn.Face.Text) = fuel is null
            ? (Icon.Route, "UI_Flight_GoOn".Localize("<Star>", player.GoalName!))
            : (Icon.Fuel, "UI_Flight_LandAt".Localize("<Port>", fuel.Name));
        (goOn.Height, goOn.Face.Kind, goOn.Face.Note, goOn.Shortcut) = fuel is null
            ? (42, PennantKind.Plain, "", Key.None)
            : (58, PennantKind.Gold, "UI_Flight_LandAtHint".Translate(), GameKeys.NextDay);
    }

    private void GoOn()
    {
        if (fuel is null ? Orders.GoOnToGoal() : LandingQuestion.Land(fuel))
            Orders.StartMovie();
    }
}
