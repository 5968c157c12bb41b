namespace Vexils.World.Items.Cards;

/// <summary>The signs on an item's picture and beside its name.</summary>
[Flags]
public enum ItemMarks
{
    None = 0,

    /// <summary>In use on the ship.</summary>
    Fitted = 1,

    /// <summary>Aboard, but not in use.</summary>
    InHold = 2,
    Packed = 4,
    NeedsRepair = 8,

    /// <summary>Someone waits for it.</summary>
    Quest = 16,

    /// <summary>The port where the ship lies forbids it.</summary>
    Banned = 32,
    HasModule = 64,

    /// <summary>It would serve the ship better than what is fitted.</summary>
    Better = 128,
}
