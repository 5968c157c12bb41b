namespace Vexils.Game.Art.Meshing;

/// <summary>A colour, and how strongly it shines by itself.</summary>
public readonly record struct Coat(Colour Colour, float Glow = 0);
