namespace Vexils.World.Tutorial;

/// <summary>
/// The next thing that counts: its name, and the ware, ship, star or place that it is about. The world only names it;
/// where it is on the screen, or what has to be clicked first to see it, is the screens' business.
/// </summary>
public sealed record Spot(SpotName Name, object? About = null);
