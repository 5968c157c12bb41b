namespace Vexils.Game.Sound.Music;

/// <param name="Seconds">Exact length of the loop.</param>
/// <param name="EchoTime">Seconds between two repeats.</param>
public sealed record Score(
    double Seconds, double EchoTime, double RoomSeconds, double RoomBrightness, List<Part> Parts)
{
    /// <summary>LUFS of the whole piece.</summary>
    public double Loudness { get; init; } = -22;
}
