namespace Vexils.Game.Art.Flags;

/// <summary>A banner that hangs flat in a hall or behind a speaker.</summary>
public static class HallBanner
{
    public static void Draw(Owner race, float x, float y, float width, float height, float phase, float brightness)
    {
        var cloth = BannerCloth.Of(race);
        var shader = ShaderProgram.Flat("hall-banner");
        shader.Set("size", new Vector2(width, height));
        shader.Set("phase", phase);
        shader.Set("brightness", brightness);
        using var _ = shader.Use();
        Quad.Draw(cloth, x, y, width, height);
    }
}
