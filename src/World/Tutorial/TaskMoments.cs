namespace Vexils.World.Tutorial;

/// <summary>What has happened to a task, as saves keep it: a day below, and these above it.</summary>
[Flags]
internal enum TaskMoments : uint
{
    /// <summary>The bits of the day on which it was done; all of them while it isn't.</summary>
    Day = 0x0FFF_FFFF,

    /// <summary>Its reward was taken, or it was waved away.</summary>
    Rewarded = 0x1000_0000,
    Activated = 0x2000_0000,
    Shown = 0x4000_0000,
    RewardShown = 0x8000_0000,
}
