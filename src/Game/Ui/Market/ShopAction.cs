namespace Vexils.Game.Ui.Market;

/// <summary>Something that can be done with a thing in a shop.</summary>
/// <param name="Room">What it frees in the hold; less than 0 if it takes room.</param>
/// <param name="Ask">Asks before it is done; some things are done at once.</param>
public sealed record ShopAction(string Text, Icon? Icon, Func<Deed> Deed, int Room, Action<Deed>? Ask = null)
{
    public string Note { get; init; } = "";

    public Weight Weight { get; init; } = Weight.Usual;

    /// <summary>It is what the guide means by this; none of its rivals is.</summary>
    public Spot? Spot { get; init; }

    /// <summary>The name under which it is counted, if it is.</summary>
    public string? Event { get; init; }
}

public enum Weight
{
    /// <summary>Two of them share a line.</summary>
    Small,
    Usual,

    /// <summary>The golden one.</summary>
    Main,
}
