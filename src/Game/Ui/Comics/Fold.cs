namespace Vexils.Game.Ui.Comics;

/// <summary>A point of a strip of cloth or paper: its middle, and the way from there to its upper edge.</summary>
public readonly record struct Fold(Vector2 Place, Vector2 Up);
