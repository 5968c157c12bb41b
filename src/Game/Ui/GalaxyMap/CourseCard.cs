using Vexils.Game.Ui.Guidance;

namespace Vexils.Game.Ui.GalaxyMap;

/// <summary>Where the laid route leads, and the button that starts the journey.</summary>
public sealed class CourseCard : StarCard
{
    public CourseCard(Journey journey, Action setOff)
    {
        AddHead(journey.Stops[^1], "FormGalaxy_RouteCreated".Translate(), Palette.Gold);
        SetOffButton = new PennantButton("UI_Map_SetOff".Translate(), Icon.NextDay, PennantKind.Gold)
        {
            Width = Length.Fill, Margin = (0, 6, 0, 0), Shortcut = Key.Space, Click = setOff,
        };
        SetOffButton.AsSpot(GameController.Instance.player!.IsLanded() ? SpotName.TakeOff : SpotName.NextDay);
        Add(new Rule(), new Row { Width = Length.Fill, Items = FiguresOf(journey) }, FuelFor(journey), SetOffButton);
        AddWarningOf(journey);
    }

    public PennantButton SetOffButton { get; }
}
