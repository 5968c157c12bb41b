using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Vexils.Bench;

/// <summary>Counts what the driver is asked to draw. Each call costs it some time, however little is in it.</summary>
internal static unsafe class DrawCalls
{
    private static delegate* unmanaged[Cdecl]<uint, int, uint, void*, void> driver;

    public static int Count { get; private set; }
    public static long Triangles { get; private set; }

    /// <summary>Call it once, when the window is open: the drawing library then has the driver's addresses.</summary>
    public static void Watch()
    {
        nint library = NativeLibrary.Load("raylib", typeof(Raylib_cs.Raylib).Assembly, null);
        var address = (nint*)NativeLibrary.GetExport(library, "glad_glDrawElements");
        driver = (delegate* unmanaged[Cdecl]<uint, int, uint, void*, void>)*address;
        *address = (nint)(delegate* unmanaged[Cdecl]<uint, int, uint, void*, void>)&Draw;
    }

    /// <summary>What one frame takes.</summary>
    public static string Of(Action frame)
    {
        (Count, Triangles) = (0, 0);
        frame();
        return $"{Count} draws, {Triangles} triangles";
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Draw(uint mode, int count, uint type, void* indices)
    {
        Count++;
        Triangles += count / 3;
        driver(mode, count, type, indices);
    }
}
