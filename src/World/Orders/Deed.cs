namespace Vexils.World.Orders;

/// <summary>
/// Something that the player buys, sells, fits, repairs or answers. Making one changes nothing, so a button can hold it
/// to show the price, and why not. <see cref="IPlayerControllerService.Do"/> is the only way to have it done.
/// </summary>
/// <param name="WhyNot">The reason against it in the player's language, or none. The purse is looked at anyway.</param>
/// <param name="Happen">Whatever this does with money, the purse ends up short by exactly the price.</param>
public sealed record Deed(Func<string?> WhyNot, Action Happen, Price Price = default)
{
    /// <summary>Nothing but a light purse can stand against it.</summary>
    public Deed(Action happen, Price price = default)
        : this(static () => null, happen, price)
    {
    }

    /// <summary>
    /// On the map the days go by. There, what is asked for waits for the galaxy instead of being refused.
    /// </summary>
    public bool WaitsForDay { get; init; }

    /// <summary>What is said when the purse is too light; by default, how much is missing.</summary>
    public string? WhenTooDear { get; init; }

    /// <summary>The player would be sorry to lose this, so the game is saved afterwards.</summary>
    public bool IsSaved { get; init; }
}
