namespace Vexils.World.Items.Cards;

/// <summary>Two columns that a panel shows side by side.</summary>
/// <param name="values">The captions, one a line; or the whole text when there is no second column.</param>
/// <param name="descriptions">What stands beside each caption.</param>
public readonly record struct ShopDescription(string values, string? descriptions);
