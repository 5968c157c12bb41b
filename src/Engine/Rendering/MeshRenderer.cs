namespace Vexils.Engine.Rendering;

/// <summary>Draws a mesh with a material where its object stands. It owns neither.</summary>
public sealed class MeshRenderer(Mesh mesh, Material material) : Renderer
{
    public Mesh Mesh { get; set; } = mesh;
    public Material Material { get; set; } = material;

    public override bool IsSolid => true;

    protected override void Draw(View view)
    {
        if (!view.Sees(Transform.Position, Mesh.Bounds.Reach * Transform.Size))
            return;
        Material.Apply();
        Mesh.Draw(Material.Shader, Transform.Matrix, Material.Texture);
    }
}
