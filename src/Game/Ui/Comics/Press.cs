namespace Vexils.Game.Ui.Comics;

/// <summary>Prints a scene in five inks, from dark to light. What is far more colourful stays so.</summary>
public sealed class Press(params int[] inks) : Print
{
    private readonly Vector3[] shown = [.. inks.Select(ink => Colour.Rgb(ink).ToVector().AsVector3())];

    public Colour[] Inks { get; } = [.. inks.Select(Colour.Rgb)];

    /// <summary>How much colour a thing needs to keep it in print.</summary>
    public float Colourfulness { get; init; } = .2f;

    public override void Develop(RenderTarget light, Rect area, bool isOpaque)
    {
        var shader = ShaderProgram.Flat("press");
        shader.Set("inks", shown);
        shader.Set("colourfulness", Colourfulness);
        shader.Set("brightness", Brightness);
        using var blend = Scope.Opaque();
        using var _ = shader.Use();
        Quad.Draw(light, area.X, area.Y, area.Width, area.Height);
    }
}
