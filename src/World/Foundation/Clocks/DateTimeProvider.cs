namespace Vexils.World.Foundation.Clocks;

public sealed class DateTimeProvider : IDateTimeProvider
{
    public DateTime Now => DateTime.Now.AddSeconds(TimeShift);
    public DateTime UtcNow => DateTime.UtcNow.AddSeconds(TimeShift);
    public float TimeSinceStartup => RealTime.SinceStartup + TimeShift;
    public float TimeShift { get; set; }
}
