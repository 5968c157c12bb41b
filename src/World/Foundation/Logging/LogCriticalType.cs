namespace Vexils.World.Foundation.Logging;

/// <summary>How much an entry matters; the lower, the more.</summary>
public enum LogCriticalType
{
    Important,
    Fatal,
    Error,
    Warning,
    Info,
    Debug,
}
