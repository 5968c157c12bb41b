namespace Vexils.Game.Art;

/// <summary>The houses that keep stations. Each has a hull, a hall and a speaker.</summary>
public enum StationKind { Business, Medical, War, Science, Pirate, Vexil, Dominion }
