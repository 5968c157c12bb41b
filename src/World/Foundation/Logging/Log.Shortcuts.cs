/*
 * Offers static one-line calls that forward to the single Log.Instance, each fixing the level and
 * some also the category. Filtering, formatting and stack capture happen in Add. A format without
 * arguments is written as it stands, so braces in it do no harm.
 */
using Args = System.ReadOnlySpan<object?>;

namespace Vexils.World.Foundation.Logging;

public sealed partial class Log
{
    public static void Debug(LogCategoryType category, string? format, params Args args) =>
        Instance.Add(LogCriticalType.Debug, category, format, args);

    public static void Info(LogCategoryType category, string? format, params Args args) =>
        Instance.Add(LogCriticalType.Info, category, format, args);

    public static void Warning(LogCategoryType category, string? format, params Args args) =>
        Instance.Add(LogCriticalType.Warning, category, format, args);

    public static void Important(LogCategoryType category, string? format, params Args args) =>
        Instance.Add(LogCriticalType.Important, category, format, args);

    /// <summary>
    /// Reaches ErrorReported even when the level or a muted category keeps the entry out of the
    /// file.
    /// </summary>
    public static void Error(LogCategoryType category, string? format, params Args args) =>
        Instance.Add(LogCriticalType.Error, category, format, args);

    public static void Fatal(LogCategoryType category, string? format, params Args args) =>
        Instance.Add(LogCriticalType.Fatal, category, format, args);

    /// <summary>
    /// Passes the level filter whatever the level is, because an exception is attached; the stack
    /// is the exception's own.
    /// </summary>
    public static void Exception(LogCategoryType category, Exception e, string? format = null, params Args args) =>
        Instance.Add(LogCriticalType.Fatal, category, e, format, args);

    /// <summary>
    /// Lowers only the label: the attached exception still makes it an error for ErrorReported.
    /// </summary>
    public static void ExceptionWarning(
        LogCategoryType category, Exception e, string? format = null, params Args args) =>
        Instance.Add(LogCriticalType.Warning, category, e, format, args);

    public static void dev(string? format, params Args args) => Debug(LogCategoryType.Utilities, format, args);

    public static void w(string? format, params Args args) => Warning(LogCategoryType.Utilities, format, args);

    /// <summary>
    /// Logs as Fatal, not Error.
    /// </summary>
    public static void e(string? format, params Args args) => Fatal(LogCategoryType.Utilities, format, args);

    public static void e(Exception e, string? format, params Args args) =>
        Exception(LogCategoryType.Utilities, e, format, args);
}
