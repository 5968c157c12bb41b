namespace Vexils.Game.Sound.Music;

/// <summary>One note of a tune, counted in steps of the bar.</summary>
public readonly record struct Tone(int Step, int Steps, int Pitch);
