namespace Vexils.Game.Sound.Music;

/// <param name="Start">Seconds from the start of the piece.</param>
/// <param name="Length">Seconds held; what rings on comes on top.</param>
/// <param name="Force">0 to 1.</param>
public readonly record struct Note(double Start, double Length, double Pitch, double Force);
