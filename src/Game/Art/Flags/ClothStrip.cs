using Raylib_cs;

namespace Vexils.Game.Art.Flags;

/// <summary>Textured quads in space, four corners at a time.</summary>
public readonly struct ClothStrip : IDisposable
{
    public static ClothStrip Begin(RenderTarget cloth)
    {
        Rlgl.SetTexture(cloth.Texture.Id);
        Rlgl.Begin(DrawMode.Quads);
        return default;
    }

    /// <param name="across">0 at the cloth's left edge, 1 at its right.</param>
    /// <param name="down">0 at the top, 1 at the bottom.</param>
    public void Add(Vector3 place, float across, float down, float light)
    {
        byte grey = (byte)(light * 255);
        Rlgl.Color4ub(grey, grey, grey, 255);
        Rlgl.TexCoord2f(across, 1 - down);
        Rlgl.Vertex3f(place.X, place.Y, place.Z);
    }

    public void Dispose()
    {
        Rlgl.End();
        Rlgl.SetTexture(0);
    }
}
