namespace Vexils.World.Fronts;

/// <summary>Which of two saved games wins. The local one always stands on the left.</summary>
public enum SavedGameConflictResolution
{
    None = 0,
    Left = 1,
    Right = 2,
    Local = Left,
    Remote = Right,
}
