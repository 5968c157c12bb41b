namespace Vexils.Game.Art.Flags;

/// <summary>A station's banner, hung from the crossbar of its mast.</summary>
public static class Vexillum
{
    private const int Rows = 12;

    /// <summary>Keeps the cloth in front of the bar, as a share of the cloth's width.</summary>
    private const float BarRadius = .087f;

    /// <param name="bar">The middle of the crossbar.</param>
    /// <param name="along">The crossbar's direction.</param>
    public static void Draw(Owner owner, Vector3 bar, Vector3 along, Vector2 size, float phase)
    {
        var (cloth, width, height) = (BannerCloth.Of(owner), size.X, size.Y);
        var forwards = Vector3.Cross(along, Vector3.UnitY);
        var shader = ShaderProgram.Flat("vexillum");
        shader.Set("heightToWidth", height / width);

        using var culling = Scope.TwoSided();
        using var _ = shader.Use();
        using var strip = ClothStrip.Begin(cloth);

        void AddCorner(float across, float down)
        {
            float sway = MathF.Sin(down * 3.2f + across * 2 + phase) * .05f * down * height;
            var place = bar + forwards * (sway + BarRadius * width) + along * ((across - .5f) * width)
                - Vector3.UnitY * (down * height);
            strip.Add(place, across, down, (185 + 60 * MathF.Sin(across * 9 + down * 2)) / 255);
        }

        for (int row = 0; row < Rows; row++)
            for (int half = 0; half < 2; half++)
            {
                float top = row / (float)Rows, bottom = (row + 1) / (float)Rows, left = half * .5f, right = left + .5f;
                AddCorner(left, top);
                AddCorner(left, bottom);
                AddCorner(right, bottom);
                AddCorner(right, top);
            }
    }
}
