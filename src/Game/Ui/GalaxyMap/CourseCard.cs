/*
 * Builds the card for a laid route once, in its constructor, from the journey and the player's
 * state. The three callbacks go to the buttons for setting off, jumping and giving up, and the
 * first two buttons stay open to the caller as properties.
 */
using Vexils.Game.Ui.Guidance;

namespace Vexils.Game.Ui.GalaxyMap;

/// <summary>Where the laid route leads, and the buttons that start the journey, spare it and give it up.</summary>
public sealed class CourseCard : StarCard
{
    public CourseCard(Journey journey, Player player, Action setOff, Action jumpAtOnce, Action giveUp)
    {
        // The last stop is the goal, so a journey without stops would throw here.
        AddHead(journey.Stops[^1], "FormGalaxy_RouteCreated".Translate(), Palette.Gold).Add(
            new IconButton(Icon.Close, 32, PennantKind.Bare) { Click = giveUp, Hint = "UI_Map_GiveUp".Translate() });
        SetOffButton = new PennantButton("UI_Map_SetOff".Translate(), Icon.NextDay, PennantKind.Gold)
        {
            Width = Length.Fill, Margin = (0, 6, 0, 0), Shortcut = Key.Space, Click = setOff,
        };
        JumpButton = JumpTo(journey.Stops[^1], jumpAtOnce);
        SetOffButton.AsSpot(player.IsLanded() ? SpotName.TakeOff : SpotName.NextDay);
        // The days to landing are added only if the goal within the star has a spaceport.
        var figures = player.GoalInStar is IHasSpaceport port
            ? FiguresOf(journey, "UI_Map_Landing", Journey.DaysTo(player, port)) : FiguresOf(journey);
        Add(new Rule(), new Row { Width = Length.Fill, Items = figures }, FuelFor(journey), SetOffButton, JumpButton);
        AddWarningOf(journey, player);
    }

    public PennantButton SetOffButton { get; }

    public PennantButton JumpButton { get; }
}
