using System.Diagnostics;

namespace Vexils.World.Foundation.Clocks;

/// <summary>Time as it passes for the player, whatever the game's clock does. No rule may depend on it.</summary>
public static class RealTime
{
    private static readonly Stopwatch running = Stopwatch.StartNew();

    public static float SinceStartup => (float)running.Elapsed.TotalSeconds;
}
