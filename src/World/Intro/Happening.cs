namespace Vexils.World.Intro;

/// <summary>What a picture of the battle is told while the battle goes on under it.</summary>
public enum Happening
{
    /// <summary>Someone is there, at once or out of a jump.</summary>
    Arrives,

    Fires,

    /// <summary>Someone blows up. Whoever leaves quietly isn't mentioned.</summary>
    Dies,
}
