namespace Vexils.World.Foundation.Clocks;

public sealed class DateTimeProvider : IDateTimeProvider
{
    public DateTime UtcNow => DateTime.UtcNow.AddSeconds(TimeShift);
    public float TimeShift { get; set; }
}
