namespace Vexils.World.Items.Cards;

/// <summary>Where the shares of a micro-module and a mark are counted.</summary>
public enum FigureView
{
    /// <summary>Beside the value, as <see cref="ItemFact.Bonus"/>.</summary>
    Apart,

    /// <summary>In the value, as the item works.</summary>
    Whole,
}
