/*
 * Draws an owner's cloth through a shader, in the midst of a canvas's own drawing, and then the
 * pole as a plain canvas fill.
 */
namespace Vexils.Game.Art.Flags;

/// <summary>A flag on its pole, flat on the interface.</summary>
public static class SmallFlag
{
    public static void DrawFlag(this Canvas canvas, Owner owner, Rect area, bool fliesLeft = false)
    {
        using (canvas.Directly())
        {
            // Fetched before the shader is in use, since a first call weaves the cloth.
            var cloth = FlagCloth.Of(owner);
            var shader = ShaderProgram.Flat("small-flag");
            shader.Set("size", area.Size);
            using var _ = shader.Use();
            Quad.Draw(cloth, area.X, area.Y, area.Width, area.Height, Colour.White.Fade(canvas.Opacity),
                fliesLeft);
        }
        canvas.Fill(new Rect(fliesLeft ? area.Right : area.X - 2, area.Y - 3, 2, area.Height + 8), Palette.Thread);
    }
}
