namespace Vexils.World.Items.Cards;

/// <summary>Where the share of a micro-module is counted.</summary>
public enum FigureView
{
    /// <summary>Beside the value, as <see cref="ItemFact.Bonus"/>.</summary>
    Apart,

    /// <summary>Beside the value, in the form in which a weapon's damage is set against another's.</summary>
    Compared,

    /// <summary>In the value, as the item works.</summary>
    Whole,
}
