namespace Vexils.Game.Art.Meshing;

/// <summary>One corner of a triangle, with all that the shaders want to know about it.</summary>
/// <param name="Openness">1 in the open, 0 deep in a corner: how much sky this point sees.</param>
/// <param name="Sharpness">1 on a sharp edge, 0 on a flat face.</param>
public readonly record struct Corner(Vector3 Position, Vector3 Normal, int Paint, float Openness, float Sharpness);
