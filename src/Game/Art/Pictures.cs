using Vexils.Game.Art.Stages;

namespace Vexils.Game.Art;

/// <summary>
/// The one place to ask what something in the galaxy looks like: a small picture for lists and panels, a model for
/// the sky, or the stage behind a screen. All of it is made when it is first drawn, and shared.
/// </summary>
public static partial class Pictures
{
    public static Still Of(Item item) => item is Hull hull ? Stills.Of(HullOf(hull)) : Stills.Of(ModelOf(item));

    /// <summary>For goods and for whatever else looks the same whoever made it.</summary>
    public static Still Of(ItemType kind) => Stills.Of(ModelOf(kind));

    public static Still Of(Ship ship) => Stills.Of(HullOf(ship.actor));

    /// <summary>The pilot's face, five high and four wide. Klings, drones and stations have none: they show themselves.</summary>
    public static Still Of(Character pilot) => pilot is Rurer or Zavudidozozi or SpaceBase
        ? Stills.Portrait(HullOf(pilot), BuilderOf(pilot))
        : Face(pilot.propAvatar);

    public static Still Of(Planet planet) => Stills.Of(DesignOf(planet));
}
