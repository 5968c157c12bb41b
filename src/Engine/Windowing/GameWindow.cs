using System.Buffers;
using static Raylib_cs.Raylib;

namespace Vexils.Engine.Windowing;

/// <summary>The program's one window and the loop that fills it with frames.</summary>
public static class GameWindow
{
    /// <summary>
    /// In less, letters that can still be read no longer fit into their lines. A display of 1366 by 768 has room for it
    /// between the desktop's bars.
    /// </summary>
    public const int SmallestWidth = 1216, SmallestHeight = 684;

    private const int RateUnwatched = 20;
    private const double SecondsToResize = 30;
    private const int MillisecondsToMove = 300;

    /// <summary>Of the display, for a window that has no size of its own yet.</summary>
    private const float ShareOfMonitor = .85f;

    private const int UsualRefreshRate = 60;

    /// <summary>
    /// Windows cuts 59.94 down to 59. A limit below the display's true rate misses a picture every second; one above
    /// it leaves the pace to the display.
    /// </summary>
    private const int RateToSpare = 2;

    private static readonly string[] SoftwareRenderers = ["llvmpipe", "softpipe", "Software", "Basic Render"];

    private static double shortestFrame, lastFrame, pacedAt;

    public static event Action? Resized;

    /// <summary>The window was minimised. Frames go on, slowly and without a picture.</summary>
    public static event Action? Paused;

    public static event Action? Resumed;
    public static event Action<bool>? FocusChanged;

    /// <summary>The last moment at which the scene is whole.</summary>
    public static event Action? Quitting;

    public static bool IsQuitting { get; internal set; }
    /// <summary>Asked when the player wants to leave; false keeps the window open.</summary>
    public static Func<bool>? MayQuit { get; set; }

    public static bool IsOpen { get; private set; }
    public static bool HasGraphicsCard { get; private set; }

    /// <summary>The name of whatever draws.</summary>
    public static string GraphicsCard => DriverLog.Renderer;
    public static bool IsPaused
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Problems.GuardEach(value ? Paused : Resumed);
        }
    }

    public static bool HasFocus { get; private set; } = true;

    /// <summary>Only macOS counts its windows and the pointer's way in larger units than pixels.</summary>
    internal static float PixelsPerPoint => OperatingSystem.IsMacOS() ? GetWindowScaleDPI().X : 1;

    public static bool IsFullScreen
    {
        get => IsOpen && IsWindowState(ConfigFlags.BorderlessWindowMode);
        set
        {
            if (!IsOpen || value == IsFullScreen)
                return;
            ToggleBorderlessWindowed();

            // The library also puts it on top of every other program, for good.
            ClearWindowState(ConfigFlags.TopmostWindow);
        }
    }

    /// <summary>
    /// Where the window stands on the desktop, in its units. A place that no display shows any more is not taken, nor
    /// one that is larger than its display has become.
    /// </summary>
    public static (int X, int Y, int Width, int Height) Place
    {
        get
        {
            var corner = GetWindowPosition();
            return ((int)corner.X, (int)corner.Y, GetScreenWidth(), GetScreenHeight());
        }
        set
        {
            if (!IsOpen || IsFullScreen || DisplayAt(value.X + value.Width / 2, value.Y) is not { } display
                || Fit(value, display) is not var (x, y, width, height))
            {
                return;
            }

            SetWindowSize(width, height);
            SetWindowPosition(x, y);

            // Linux moves a window in its own time, and full screen fills the display on which it finds the window.
            SpinWait.SpinUntil(() => GetWindowPosition() == new Vector2(x, y), MillisecondsToMove);
        }
    }

    /// <summary>Without a display or OpenGL 3.3 the program says so in one sentence and ends.</summary>
    /// <param name="isHidden">For tests and benches: never shown, and never waiting for the display.</param>
    public static void Open(string title, int width, int height, bool isHidden = false)
    {
        DriverLog.Listen(title);
        SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow
            | (isHidden ? ConfigFlags.HiddenWindow : ConfigFlags.VSyncHint));
        InitWindow(width, height, title);
        SetTraceLogLevel(TraceLogLevel.Warning);
        HasGraphicsCard = !SoftwareRenderers.Any(DriverLog.Renderer.Contains);
        SetExitKey(KeyboardKey.Null);
        IsOpen = true;
        if (!isHidden)
        {
            Hand.Current = new WindowHand();
            int monitor = GetCurrentMonitor();
            SetWindowMinSize(Math.Min(SmallestWidth, GetMonitorWidth(monitor)),
                Math.Min(SmallestHeight, GetMonitorHeight(monitor)));
            FitOnMonitor(width, height);
        }
        Screen.Measure(GetRenderWidth(), GetRenderHeight());
    }

    /// <summary>The same sign in several sizes, of which the desktop takes what fits.</summary>
    public static unsafe void SetIcon(params Picture[] sizes)
    {
        // On macOS the program's bundle has it.
        if (OperatingSystem.IsMacOS())
            return;
        MemoryHandle[] pins = [.. sizes.Select(size => size.Pixels.AsMemory().Pin())];
        Image[] images = [.. sizes.Zip(pins, (size, pin) => size.AsImage((Colour*)pin.Pointer))];
        fixed (Image* first = images)
            SetWindowIcons(first, images.Length);
        foreach (var pin in pins)
            pin.Dispose();
    }

    /// <summary>Runs frames until the player closes the window or <see cref="Quit"/> is called.</summary>
    public static void Run()
    {
        FollowFocus();
        double last = Clock.RealTime;
        while (!IsOver())
        {
            FollowWindow();
            double now = Clock.RealTime;
            if (IsPaused)
                Idle((float)(now - last));
            else
                Frame.Step((float)(now - last));
            last = now;
        }
        Problems.GuardEach(Quitting);
        RunningComponents.Tick(Moment.Quit);
        Close();
    }

    /// <summary>Ends the loop after the present frame.</summary>
    public static void Quit() => IsQuitting = true;

    public static void Close()
    {
        Frame.Clear();
        CloseWindow();
        IsOpen = false;
    }

    /// <summary>For a hidden window: gives its pictures this size in pixels, or fails.</summary>
    public static void Resize(int width, int height)
    {
        if (width == Screen.PixelWidth && height == Screen.PixelHeight)
            return;
        SetWindowSize((int)(width / PixelsPerPoint), (int)(height / PixelsPerPoint));

        // The desktop answers in its own time, and the picture's buffer follows at the next swap.
        double patience = Clock.RealTime + SecondsToResize;
        do
        {
            if (Clock.RealTime > patience)
                throw new TimeoutException($"The window stays at {GetRenderWidth()} x {GetRenderHeight()} pixels.");
            SwapEmptyFrame();
        }
        while (GetRenderWidth() != width || GetRenderHeight() != height);
        SwapEmptyFrame();
        FollowSize();
    }

    /// <summary>
    /// Ends a frame step by step, because the library's own end also reads F12: with Control it begins a film, which
    /// fills the memory.
    /// </summary>
    internal static void ShowFrame()
    {
        Rlgl.DrawRenderBatchActive();
        SwapScreenBuffer();
        double early = lastFrame + shortestFrame - Clock.RealTime;
        if (early > 0)
            WaitTime(early);
        lastFrame = Clock.RealTime;
        PollInputEvents();
    }

    private static bool IsOver() => (IsQuitting || WindowShouldClose()) && (IsQuitting = MayQuit?.Invoke() ?? true);

    private static void SwapEmptyFrame()
    {
        BeginDrawing();
        ClearBackground(Colour.Black);
        EndDrawing();
    }

    private static void Idle(float seconds)
    {
        Frame.StepUnseen(seconds);
        Thread.Sleep(1000 / RateUnwatched);
        PollInputEvents();
    }

    private static void FollowWindow()
    {
        FollowSize();
        IsPaused = IsWindowMinimized();
        if (HasFocus != IsWindowFocused())
        {
            HasFocus = !HasFocus;
            FollowFocus();
            Problems.Guard(static () => FocusChanged?.Invoke(HasFocus));
        }
        else if (Clock.RealTime > pacedAt + 1)
        {
            // The window may have been moved to another display.
            FollowFocus();
        }
    }

    /// <summary>Who works in another window should not hear the fans of this one.</summary>
    private static void FollowFocus()
    {
        shortestFrame = 1.0 / (HasFocus ? RefreshRate() : RateUnwatched);
        pacedAt = Clock.RealTime;
    }

    private static void FollowSize()
    {
        int width = GetRenderWidth(), height = GetRenderHeight();
        if (width <= 0 || height <= 0 || (width == Screen.PixelWidth && height == Screen.PixelHeight))
            return;
        Screen.Measure(width, height);
        Problems.GuardEach(Resized);
    }

    private static void FitOnMonitor(int width, int height)
    {
        int monitor = GetCurrentMonitor();
        var room = new Vector2(GetMonitorWidth(monitor), GetMonitorHeight(monitor));
        float fit = MathF.Min(room.X / width, room.Y / height) * ShareOfMonitor;
        if (fit <= 0)
            return;

        var size = Vector2.Max(
            new Vector2(width, height) * fit, Vector2.Min(room, new Vector2(SmallestWidth, SmallestHeight)));
        var corner = GetMonitorPosition(monitor) + (room - size) / 2;
        SetWindowSize((int)size.X, (int)size.Y);
        SetWindowPosition((int)corner.X, (int)corner.Y);
    }

    /// <summary>A window's place, wholly on the display. None if the window is larger.</summary>
    public static (int X, int Y, int Width, int Height)? Fit(
        (int X, int Y, int Width, int Height) place, Rect display)
    {
        int width = Math.Max(place.Width, SmallestWidth), height = Math.Max(place.Height, SmallestHeight);
        if (width > display.Width || height > display.Height)
            return null;
        return ((int)Math.Clamp(place.X, display.X, display.Right - width),
            (int)Math.Clamp(place.Y, display.Y, display.Bottom - height), width, height);
    }

    private static Rect? DisplayAt(int x, int y)
    {
        for (int monitor = 0; monitor < GetMonitorCount(); monitor++)
        {
            var display = new Rect(
                GetMonitorPosition(monitor), new(GetMonitorWidth(monitor), GetMonitorHeight(monitor)));
            if (display.Contains(new(x, y)))
                return display;
        }

        return null;
    }

    private static int RefreshRate() =>
        (GetMonitorRefreshRate(GetCurrentMonitor()) is > 0 and var rate ? rate : UsualRefreshRate) + RateToSpare;
}
