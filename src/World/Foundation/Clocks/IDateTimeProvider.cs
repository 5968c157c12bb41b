namespace Vexils.World.Foundation.Clocks;

/// <summary>The wall clock.</summary>
public interface IDateTimeProvider : IService
{
    DateTime Now { get; }
    DateTime UtcNow { get; }
    float TimeSinceStartup { get; }

    /// <summary>Seconds that the developer tools have added; shown, but applied to no reading.</summary>
    float TimeShift { get; set; }
}
