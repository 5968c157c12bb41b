namespace Vexils.World.Ships;

/// <summary>How close a ship keeps to the one it follows.</summary>
public enum FollowType
{
    Near,

    /// <summary>Within reach of its shortest weapon.</summary>
    Min,

    /// <summary>Within reach of its longest weapon.</summary>
    Max,

    /// <summary>Near, and only until it gets there.</summary>
    Approach,
}
