using Vexils.Game.Art.Solids;

namespace Vexils.Game.Art.Meshing;

/// <summary>Gives each triangle its paint and each of its corners a normal.</summary>
public static class Shading
{
    /// <param name="isSoft">Lets the light run across edges.</param>
    public static Corner[] Corners(
        DistanceField field, CellVertex[] vertices, List<Triangle> triangles, float cellSize, bool isSoft)
    {
        var corners = new Corner[triangles.Count * 3];
        Parallel.For(0, triangles.Count, Workers.Some, i =>
        {
            CellVertex a = vertices[triangles[i].A], b = vertices[triangles[i].B], c = vertices[triangles[i].C];
            var middle = (a.Position + b.Position + c.Position) / 3;
            var faceNormal = Vector3.Cross(b.Position - a.Position, c.Position - a.Position);
            int paint = field.PaintAt(middle);

            Corner At(in CellVertex vertex)
            {
                // A hard face asks a little inside of itself, so that the far side of an edge has no say.
                var normal = isSoft
                    ? field.Normal(vertex.Position, cellSize * .95f)
                    : field.Normal(vertex.Position + (middle - vertex.Position) * .35f, cellSize * .15f);
                if (Vector3.Dot(normal, faceNormal) < 0)
                    normal = Vector3.Normalize(faceNormal);
                return new Corner(vertex.Position, normal, paint, vertex.Openness, vertex.Sharpness);
            }

            corners[i * 3] = At(a);
            corners[i * 3 + 1] = At(b);
            corners[i * 3 + 2] = At(c);
        });
        return corners;
    }
}
