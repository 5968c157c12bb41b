namespace Vexils.Game.Sound.Music;

/// <summary>One player: an instrument, its place in the room and what it plays.</summary>
public sealed record Part(
    string Name, Instrument Instrument, double Gain, double Pan, double Room, double Echo, List<Note> Notes);
