namespace Vexils.Game.Ui.Comics;

/// <summary>Prints a scene in five inks, from dark to light. Whatever is far more colourful than they are stays so.</summary>
public sealed class Press(params Colour[] inks) : IFinish
{
    private readonly Vector3[] inks = [.. inks.Select(ink => ink.ToVector().AsVector3())];

    /// <summary>How much colour a thing needs to keep it in print.</summary>
    public float Colourfulness { get; set; } = .2f;

    /// <summary>At 0 the sheet is covered with the darkest ink.</summary>
    public float Brightness { get; set; } = 1;

    public void Develop(RenderTarget light, Rect area, bool isOpaque)
    {
        var shader = ShaderProgram.Flat("press");
        shader.Set("inks", inks);
        shader.Set("colourfulness", Colourfulness);
        shader.Set("brightness", Brightness);
        using var blend = Scope.Opaque();
        using var _ = shader.Use();
        Quad.Draw(light, area.X, area.Y, area.Width, area.Height);
    }
}
