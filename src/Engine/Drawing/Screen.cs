namespace Vexils.Engine.Drawing;

/// <summary>
/// The window's size in pixels, and in the units of the interface: at least 1920 x 1080 of them, and more in the
/// direction in which the window is longer. Both count from the top left.
/// </summary>
public static class Screen
{
    public const int DesignWidth = 1920;
    public const int DesignHeight = 1080;

    public static int PixelWidth { get; private set; } = DesignWidth;
    public static int PixelHeight { get; private set; } = DesignHeight;
    public static float PixelsPerUnit { get; private set; } = 1;

    public static float Width => PixelWidth / PixelsPerUnit;
    public static float Height => PixelHeight / PixelsPerUnit;
    public static Vector2 Size => new(Width, Height);

    /// <summary>Pixels for one of whatever is being drawn in now: 1 in scenes and render targets.</summary>
    public static float Scale { get; internal set; } = 1;

    /// <summary>Draws in units until the end of the scope.</summary>
    public static Scope InUnits()
    {
        SetScale(PixelsPerUnit);
        return new Scope(static () => SetScale(1));
    }

    /// <summary>
    /// Begins a picture in pixels. The library counts in the desktop's units, of which fine displays have fewer.
    /// </summary>
    internal static void DrawInPixels()
    {
        Rlgl.DrawRenderBatchActive();
        var projection = Matrix4x4.CreateOrthographicOffCenter(0, PixelWidth, PixelHeight, 0, 0, 1);
        Rlgl.SetMatrixProjection(Matrix4x4.Transpose(projection));
        SetScale(1);
    }

    internal static void Measure(int width, int height)
    {
        (PixelWidth, PixelHeight) = (width, height);
        PixelsPerUnit = MathF.Min(width / (float)DesignWidth, height / (float)DesignHeight);
    }

    private static void SetScale(float scale)
    {
        Rlgl.DrawRenderBatchActive();
        Scale = scale;
        Rlgl.SetMatrixModelView(Matrix4x4.CreateScale(scale, scale, 1));
    }
}
