namespace Vexils.World.Shortcuts;

/// <summary>
/// A state of the game that whoever builds or tests it would otherwise have to play for. It is no deed: it costs
/// nothing, and what happens is heard of as it happens.
/// </summary>
/// <param name="WhyNot">The reason against it now, or none.</param>
public sealed record Shortcut(string Name, Func<string?> WhyNot, Action Happen)
{
    /// <summary>So many days are lived afterwards, each by <see cref="UnseenDay"/>.</summary>
    public int Days { get; init; }
}
