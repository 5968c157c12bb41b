namespace Vexils.Game.Art.Meshing;

internal static class Workers
{
    /// <summary>Leaves cores to the frame and to the day, which must not wait for a mesh.</summary>
    public static ParallelOptions Some { get; } =
        new() { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 2) };
}
