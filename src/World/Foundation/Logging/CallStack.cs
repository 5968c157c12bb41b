using System.Diagnostics;

namespace Vexils.World.Foundation.Logging;

/// <summary>Tells where a log entry came from, without the log's own frames.</summary>
internal static class CallStack
{
    /// <summary>The whole stack for a serious entry; else the caller, if files to look past are given.</summary>
    public static string? For(LogCriticalType critical, string[]? knownFiles)
    {
        if (critical is LogCriticalType.Fatal or LogCriticalType.Error or LogCriticalType.Warning)
            return string.Join(Environment.NewLine, Frames([]).Select(Describe));

        return knownFiles is null ? null : Frames(knownFiles).Select(Describe).FirstOrDefault("");
    }

    private static IEnumerable<StackFrame> Frames(string[] knownFiles) =>
        new StackTrace(fNeedFileInfo: true).GetFrames().Where(frame => !IsSkipped(frame, knownFiles));

    private static bool IsSkipped(StackFrame frame, string[] knownFiles) =>
        frame.GetMethod() is not { } method
        || method.DeclaringType?.Namespace == typeof(Log).Namespace
        || method.IsDefined(typeof(DebuggerHiddenAttribute), inherit: true)
        || method.IsDefined(typeof(DebuggerStepThroughAttribute), inherit: true)
        || (frame.GetFileName() is { } file && knownFiles.Any(file.Contains));

    private static string Describe(StackFrame frame) =>
        $"at {GameUtils.GetMethodSignature(frame.GetMethod())} "
        + $"in {Path.GetFileName(frame.GetFileName()) ?? "null"}:{frame.GetFileLineNumber()}";
}
