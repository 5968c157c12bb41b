namespace Vexils.Game.Sound.Synthesis;

/// <summary>A value that changes over time, in seconds from the start of the sound.</summary>
public delegate double Curve(double t);
