using Vexils.Game.Art.Sky;

namespace Vexils.Game.Ui.Comics;

/// <summary>What stands behind a picture, painted by one shader in the picture's inks.</summary>
public sealed class ComicBackdrop(string shaderName, Colour[] inks, (string Uniform, Vector4[] Values)[] values)
    : Backdrop
{
    /// <summary>Something in it moves, so it is painted anew for every frame where that costs nothing.</summary>
    public bool IsAlive { get; init; }

    public void Set(string uniform, params Vector4[] changed) =>
        values[Array.FindIndex(values, value => value.Uniform == uniform)].Values = changed;

    protected override void Draw(View view)
    {
        if (!IsAlive || !GameWindow.HasGraphicsCard)
        {
            base.Draw(view);
            return;
        }

        Quad.Draw(Prepared(), 0, 0, view.Width, view.Height);
    }

    protected override void Paint(RenderTarget target, View view, bool isRough) =>
        Quad.Draw(Prepared(), 0, 0, target.Width, target.Height);

    private ShaderProgram Prepared()
    {
        var shader = ShaderProgram.Flat(shaderName);
        shader.SetLight("inks", inks);
        foreach (var (uniform, vectors) in values)
            shader.Set(uniform, vectors);
        return shader;
    }
}
