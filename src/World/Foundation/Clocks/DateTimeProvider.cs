namespace Vexils.World.Foundation.Clocks;

public sealed class DateTimeProvider : IDateTimeProvider
{
    public DateTime Now => DateTime.Now;
    public DateTime UtcNow => DateTime.UtcNow;
    public float TimeSinceStartup => RealTime.SinceStartup;
    public float TimeShift { get; set; }
}
