using Vexils.Game.Art.Views;

namespace Vexils.Game.Ui.Hud.Targets;

/// <summary>One planet or station in the list of a star.</summary>
public sealed class UITargetStarPortView : Button
{
    private const float PictureSize = 30;

    public UITargetStarPortView(IHasSpaceport port)
    {
        (Width, Height, Padding) = (Length.Fill, 34, (4, 0));
        var picture = PictureOf(port, PictureSize);
        var colour = Allegiance.OfPort(port) is { } flag ? Palette.Of(flag) : Palette.Dim;
        Add(new Row
        {
            Width = Length.Fill, Anchor = Anchor.Left, Gap = 6,
            Items =
            [
                picture,
                new StrongLabel(port.Name, TextSize.Note) { Width = Length.Fill, Anchor = Anchor.Left },
                new PlainLabel(NoteOn(port), TextSize.Small, colour) { Anchor = Anchor.Left },
            ],
        });
    }

    public static Widget PictureOf(IHasSpaceport port, float size)
    {
        Widget picture = port is SpaceBase station
            ? new StillView(Pictures.Of(station.ship))
            : new BodyDisc((Planet)port);
        (picture.Width, picture.Height, picture.Anchor) = (size, size, Anchor.Left);
        return picture;
    }

    /// <summary>From the star outwards.</summary>
    public static IEnumerable<IHasSpaceport> SortObjects(Star star) =>
        star.planetList.Concat<IHasSpaceport>(star.spaceBases).OrderBy(port => port.Position.LengthSquared());

    protected override void Draw(Canvas canvas)
    {
        if (State != ButtonState.Normal && Click is not null)
            canvas.Box(Bounds, Cloths.Hover);
    }

    private static string NoteOn(IHasSpaceport port) => port switch
    {
        SpaceBase station => LocalizationManager.GetSpaceBaseType(station.shipType),
        Planet { owner: OwnerType.None, propExplorationProgress: > 0 } planet =>
            "UI_Map_Explored".Localize("<Percent>", $"{Maths.Round(planet.propExplorationProgress * 100)}"),
        _ => LocalizationManager.RaceName(port.Owner),
    };
}
