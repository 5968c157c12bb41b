using Raylib_cs;

namespace Vexils.Game.Art.Planets;

/// <summary>The baked maps of a planet, half as high as wide: colour with height, and clouds.</summary>
internal sealed class PlanetMaps : IDisposable
{
    private readonly Bake surface;
    private readonly Bake? clouds;

    public PlanetMaps(PlanetDesign design, int width)
    {
        Width = width;
        surface = Begin("planet-surface", design, RenderTarget.ForLight(width, width / 2));
        if (design.CloudCover > 0)
            clouds = Begin("planet-clouds", design, RenderTarget.ForColour(width, width / 2));
    }

    public int Width { get; }
    public bool IsDone => surface.IsDone && clouds?.IsDone != false;
    public Texture2D Surface => surface.Target.Texture;
    public Texture2D Clouds => clouds?.Target.Texture ?? Quad.White;

    public PlanetMaps Finished()
    {
        surface.Finish();
        clouds?.Finish();
        return this;
    }

    public void Dispose()
    {
        surface.Dispose();
        clouds?.Dispose();
    }

    private static Bake Begin(string shaderName, PlanetDesign design, RenderTarget map)
    {
        Raylib.SetTextureWrap(map.Texture, TextureWrap.Repeat);
        return new Bake(map, target =>
        {
            var shader = ShaderProgram.Flat(shaderName);
            shader.Set("kind", (float)design.Kind);
            shader.SetLight("inks", design.Inks);
            shader.Set("seed", design.Seed);
            shader.Set("detail", design.Detail);
            Quad.Draw(shader, 0, 0, target.Width, target.Height);
        });
    }
}
