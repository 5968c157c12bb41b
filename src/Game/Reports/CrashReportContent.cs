namespace Vexils.Game.Reports;

/// <summary>The parts of a report.</summary>
[Flags]
public enum CrashReportContent
{
    Crash = 1,
    Save = 2,
    Log = 4,
    Events = 8,
    All = Crash | Save | Log | Events,
}
