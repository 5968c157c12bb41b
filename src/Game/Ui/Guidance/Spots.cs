using Vexils.Game.Ui.Items;
using static Vexils.World.Tutorial.SpotName;

namespace Vexils.Game.Ui.Guidance;

/// <summary>
/// Finds what the world names. A new spot is a member of <see cref="SpotName"/>, <c>AsSpot</c> on the widget that
/// stands for it, and a line in <see cref="Before"/> that says what leads there.
/// </summary>
public static class Spots
{
    /// <summary>The place itself, or of what has to be clicked first; none while neither can be seen.</summary>
    public static Place? Find(Spot spot)
    {
        for (Spot? next = spot; next != null; next = Before(next))
        {
            if (SpotMark.Find(next) is { } place)
                return place;
        }

        return null;
    }

    /// <param name="about">What a spot of that name has to be about to mean this very widget.</param>
    public static T AsSpot<T>(this T widget, SpotName name, object? about = null) where T : Widget =>
        widget.AsSpot(name, sought => Equals(sought, about) ? Hole.Around(widget.Bounds) : null);

    /// <summary>For the rows of a list, each about its item.</summary>
    public static ItemList AsSpots(this ItemList list, SpotName name) => list.AsSpot(
        name, about => about is Item item && list.PlaceOf(item) is { } row ? Hole.Around(row) : null);

    /// <summary>For a widget in which many things stand.</summary>
    public static T AsSpot<T>(this T widget, SpotName name, Func<object?, Hole?> outline) where T : Widget
    {
        widget.AddComponent(new SpotMark(name, outline));
        return widget;
    }

    /// <summary>What leads to a spot that isn't on the screen. No way may lead back to where it has been.</summary>
    private static Spot? Before(Spot spot) => spot switch
    {
        (Approach or Attack or AutoAttack or Distance or Talk or Scan or Loot or Land or Connect, _) =>
            spot with { Name = InSpace },
        (Route or JumpAtOnce, _) => spot with { Name = SpotName.Star },
        (QuestRoute, _) => new(Messages, PlayerMsgType.Quest),
        (SpotName.Star, _) => new(BarButton, ScreenType.GALAXY_MAP),
        (Buy, _) => spot with { Name = Ware },
        (Ware, Item ware) => new(MarketGroup, Item.GetToggleEquipGroupByType(ware.type)),
        (ShipGroup, _) => new(BarButton, ScreenType.FIT),
        (MarketGroup, _) => new(BarButton, ScreenType.SHOP),
        (InSpace or NextDay, _) => new(TakeOff),
        (TakeOff or BarButton or Messages, _) => new(Back),
        _ => null,
    };
}
