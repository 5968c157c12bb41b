namespace Vexils.World.Foundation.Clocks;

/// <summary>The wall clock.</summary>
public interface IDateTimeProvider : IService
{
    DateTime UtcNow { get; }

    /// <summary>Seconds by which the developers' drawer has moved all readings, until the program ends.</summary>
    float TimeShift { get; set; }
}
