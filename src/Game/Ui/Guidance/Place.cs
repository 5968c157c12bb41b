namespace Vexils.Game.Ui.Guidance;

/// <summary>Where on the screen a spot is just now.</summary>
/// <param name="Spot">The one that was asked for, or what has to be clicked before it.</param>
/// <param name="List">If set, the spot lies out of sight in this list.</param>
public sealed record Place(Spot Spot, Widget Widget, Hole Hole, ScrollView? List)
{
    public bool IsSame(Place? other) => Spot == other?.Spot && Widget == other.Widget && List == other.List;
}
