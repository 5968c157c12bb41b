using Raylib_cs;

namespace Vexils.Game.Art.Models;

/// <summary>Shows a model in its scene's daylight, as finely as its size in the picture needs.</summary>
public class ModelLook : Renderer
{
    private bool isUnfinished;

    public ModelLook(Model model)
    {
        Model = model;
        Order = DrawOrder.Hulls;
    }

    public Model Model { get; set; }

    /// <summary>A grade to keep to, whatever the size.</summary>
    public Grade? FixedGrade { get; set; }

    /// <summary>Radians a game second by which it turns its object about each of the object's axes.</summary>
    public Vector3 Spin { get; set; }

    /// <summary>Lamps are hotter in the middle, which is only seen from near.</summary>
    public bool HasDeepLamps { get; init; }

    /// <summary>With such a light the model is drawn as a scanner sees it: dark, and all thread.</summary>
    public Vector3? ScanLight { get; set; }

    public override bool IsSolid => true;

    public override bool IsWhole => !isUnfinished;

    /// <summary>From the model's own coordinates to the world's.</summary>
    public virtual Matrix4x4 Place => Transform.Matrix;

    protected override void Update()
    {
        if (Spin == Vector3.Zero)
            return;
        var turn = Quaternion.CreateFromAxisAngle(Vector3.Normalize(Spin), Spin.Length() * Clock.Delta);
        Transform.LocalRotation = Quaternion.Normalize(Transform.LocalRotation * turn);
    }

    protected override void Draw(View view)
    {
        var place = Place;
        float size = Transform.Size;
        isUnfinished = false;
        if (!view.Sees(place.Translation, Model.Bounds.Reach * size))
            return;

        // A picture that is finer than the window shows no more of its triangles.
        float fineness = MathF.Max(1, view.Scale / Screen.PixelsPerUnit);
        var grade = FixedGrade ?? Model.GradeFor(view.PixelsPerUnit(place.Translation) * size / fineness);

        // The finest grade takes seconds to make, and something should stand there meanwhile.
        if (FixedGrade is null && grade == Grade.Fine)
            Model.Prepare(Grade.Flight);
        isUnfinished = !Model.Prepare(grade);
        if (Model.MeshFor(grade) is { } mesh)
            Paint(view, mesh, place);
    }

    protected virtual void Paint(View view, Mesh mesh, Matrix4x4 place)
    {
        var shader = ShaderProgram.Lit("hull");
        Daylight.In(view).ShineOn(shader, view, place.Translation, strength: ScanLight is null ? 1 : .08f);
        shader.Set("plateScale", Model.Plates);
        shader.Set("lampDepth", HasDeepLamps ? 1f : 0);
        mesh.Draw(shader, place, SetEmblem(shader));
        if (ScanLight is { } light)
            PaintThreads(view, mesh, place, light);
    }

    /// <summary>Tells the shader where the builder's charge is painted, and returns the texture that has it.</summary>
    protected virtual Texture2D? SetEmblem(ShaderProgram shader)
    {
        shader.Set("emblem", Vector4.Zero);
        return null;
    }

    private static void PaintThreads(View view, Mesh mesh, Matrix4x4 place, Vector3 light)
    {
        var shader = ShaderProgram.Lit("see-through");
        shader.Set("eye", view.Eye);
        shader.Set("threadLight", light);
        using var culling = Scope.TwoSided();
        using var blend = Scope.Additive();
        Rlgl.DisableDepthTest();
        mesh.Draw(shader, place);
        Rlgl.EnableDepthTest();
    }
}
