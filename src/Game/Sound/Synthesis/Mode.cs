namespace Vexils.Game.Sound.Synthesis;

/// <summary>One ringing frequency of a struck body.</summary>
public readonly record struct Mode(double Hertz, double Gain, double Decay);
