using Args = System.ReadOnlySpan<object?>;

namespace Vexils.World.Foundation.Logging;

/// <summary>The game's one log. Any thread may write to it, and no call into it throws.</summary>
public sealed partial class Log
{
    /// <summary>
    /// Names a <see cref="LogCriticalType"/>: all up to it is written, and printed on the console too.
    /// </summary>
    private const string LevelVariable = "VEXILS_LOG";

    private const string UnknownCategory = "UNKNOWN";

    private static readonly string[] CriticalNames = ["***", "FTL", "ERR", "WRN", "INF", "DBG"];

    private static readonly string[] CategoryNames =
    [
        "GAMELOG", "ARTIINT", "USRINTR", "PERFORM", "UTILITY", "AUXILAR", "HOSTLOG", "ITEMMAN",
        "SCENMAN", "BINSAVE", "IAPMNGR", UnknownCategory, "PLAYFAB", "CLDSAVE", "SOCIAL_", UnknownCategory,
    ];

    [ThreadStatic] private static bool reporting;

    private readonly LogFiles files = new(() => UserFolders.Logs);
    private readonly bool[] muted = new bool[CategoryNames.Length];
    private LogCriticalType currentCriticalLevel = LogCriticalType.Error;
    private bool enableLog = true;
    private bool useDefaultHandler;

    private Log()
    {
        SetCategoryActive(LogCategoryType.ItemManager, false);
        string? asked = Environment.GetEnvironmentVariable(LevelVariable);
        if (Enum.TryParse(asked, ignoreCase: true, out LogCriticalType level))
            (currentCriticalLevel, useDefaultHandler) = (level, true);
    }

    /// <summary>Every error and exception, whatever the filters say: for crash records and for tests.</summary>
    public static event Action<LogData>? ErrorReported;

    /// <summary>Every entry that passes the filters.</summary>
    public static event Action<LogData>? Written;

    public static Log Instance { get; } = new();

    public bool LogAttached { get; private set; }

    public static string CriticalName(LogCriticalType type) => CriticalNames.ElementAtOrDefault((int)type) ?? "UNK";

    public static string CategoryName(LogCategoryType type) =>
        CategoryNames.ElementAtOrDefault((int)type) ?? UnknownCategory;

    public void Add(LogCriticalType critical, LogCategoryType category, string? format, params Args args) =>
        Add(critical, category, null, format, args, null);

    public void Add(
        LogCriticalType critical, LogCategoryType category, Exception exception, string? format, params Args args) =>
        Add(critical, category, exception, format, args, null);

    /// <summary>Adds an entry that names its caller: the first method outside the given source files.</summary>
    public void AddWithCallerMethod(
        LogCriticalType critical, LogCategoryType category, string[] knownFiles, string? format, params Args args) =>
        Add(critical, category, null, format, args, knownFiles);

    public void SetCriticalLevel(LogCriticalType type) => currentCriticalLevel = type;

    public LogCriticalType GetCriticalLevel() => currentCriticalLevel;

    public bool TestCriticalLevel(LogCriticalType type) => type <= currentCriticalLevel;

    public void SetCategoryActive(LogCategoryType type, bool active) => muted[(int)type] = !active;

    public bool IsCategoryActive(LogCategoryType type) => (uint)type >= muted.Length || !muted[(int)type];

    public bool IsEnabled() => enableLog;

    /// <summary>Makes the log hear of an unhandled error and close its file however the process ends.</summary>
    public void AttachLog()
    {
        DeattachLog();
        AppDomain.CurrentDomain.UnhandledException += OnUnhandledError;
        AppDomain.CurrentDomain.ProcessExit += OnExit;
        LogAttached = true;
    }

    public void DeattachLog()
    {
        AppDomain.CurrentDomain.UnhandledException -= OnUnhandledError;
        AppDomain.CurrentDomain.ProcessExit -= OnExit;
        LogAttached = false;
    }

    /// <summary>Completes the current file; later entries reach none.</summary>
    public void Deinit() => files.Close();

    private static string Compose(string format, Args args)
    {
        try
        {
            return args.IsEmpty ? format : string.Format(format, args);
        }
        catch (Exception)
        {
            // A mismatched format, or an argument that can't describe itself: the bare text still tells something.
            return format;
        }
    }

    private static void Tell(Action<LogData>? listeners, LogData entry)
    {
        // A listener that logs must not hear itself.
        if (reporting)
            return;

        reporting = true;
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            Utils.Try(() => listener(entry), error => Console.Error.WriteLine($"A log listener failed: {error}"));

        reporting = false;
    }

    private void Add(
        LogCriticalType critical, LogCategoryType category, Exception? exception, string? format, Args args,
        string[]? knownFiles)
    {
        // An error that was survived is what a support report is read for, whatever the level.
        bool passes = (exception is not null || TestCriticalLevel(critical)) && IsCategoryActive(category);
        bool isError = exception is not null || critical is LogCriticalType.Fatal or LogCriticalType.Error;
        if (!passes && !isError)
            return;

        var entry = new LogData(critical, category, Compose(format ?? "", args), exception)
        {
            Stack = exception is null ? CallStack.For(critical, knownFiles) : exception.StackTrace,
        };
        if (isError)
            Tell(ErrorReported, entry);

        if (passes)
            Write(entry);
    }

    private void Write(LogData entry)
    {
        if (enableLog)
            files.Write(LogPage.Rows(entry));

        if (useDefaultHandler)
            Console.Error.WriteLine(entry);

        Tell(Written, entry);
    }

    private void OnUnhandledError(object sender, UnhandledExceptionEventArgs args)
    {
        if (args.ExceptionObject is Exception error)
            Exception(LogCategoryType.HostLog, error);

        Deinit();
    }

    private void OnExit(object? sender, EventArgs args) => Deinit();
}
