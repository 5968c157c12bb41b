namespace Vexils.Game.Art.Flags;

/// <summary>The flag that a free pilot trails behind the mast: a strip of quads in one running wave.</summary>
public static class Pennant
{
    private const int Pieces = 22;

    /// <summary>The wave's length: about one full wave along the pennant.</summary>
    private const float WaveNumber = 6.2f;

    /// <param name="viewerUp">The cloth leans over towards it, so that the camera sees its face and not its
    /// edge.</param>
    /// <param name="phase">Let it fall with time, and waves run from the mast to the free end.</param>
    public static void Draw(
        Owner owner, Vector3 mastTop, Vector3 backwards, Vector3 viewerUp, Vector2 size, float phase)
    {
        var (cloth, length, height) = (FlagCloth.Of(owner), size.X, size.Y);
        var sideways = Vector3.Cross(backwards, Vector3.UnitY);
        var upwards = Vector3.Normalize(Vector3.UnitY * .55f + sideways * Lean(sideways, viewerUp));

        Vector3 Place(float along, float down)
        {
            float angle = along * WaveNumber + phase;
            return mastTop + backwards * (along * length)
                + sideways * (MathF.Sin(angle) * .085f * along * length)
                + Vector3.UnitY * (MathF.Cos(angle - .4f) * .05f * along * length)
                - upwards * (down * height);
        }

        var shader = ShaderProgram.Flat("pennant");
        shader.Set("lengthToHeight", length / height);

        using var culling = Scope.TwoSided();
        using var _ = shader.Use();
        using var strip = ClothStrip.Begin(cloth);
        for (int i = 0; i < Pieces; i++)
        {
            float from = i / (float)Pieces, to = (i + 1) / (float)Pieces;
            strip.Add(Place(from, 0), from, 0, LightAt(from, phase));
            strip.Add(Place(from, 1), from, 1, LightAt(from, phase));
            strip.Add(Place(to, 1), to, 1, LightAt(to, phase));
            strip.Add(Place(to, 0), to, 0, LightAt(to, phase));
        }
    }

    /// <summary>Flying straight up or down the picture, the cloth swings over to its other side.</summary>
    private static float Lean(Vector3 sideways, Vector3 viewerUp) =>
        .85f * Math.Clamp(Vector3.Dot(sideways, viewerUp) * 14 + 2, -1, 1);

    /// <summary>The slopes of the wave catch more or less light.</summary>
    private static float LightAt(float along, float phase) =>
        (150 + 90 * MathF.Sin(along * WaveNumber + phase + .8f)) / 255;
}
