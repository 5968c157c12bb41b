namespace Vexils.Engine.Rendering;

/// <summary>A costly picture that is painted a strip at a time, so that no frame has to wait for all of it.</summary>
public sealed class Bake : IDisposable
{
    private readonly Action<RenderTarget> paint;
    private int paintedRows;

    /// <param name="paint">Paints the whole target, all four channels as they are. Called for every strip.</param>
    public Bake(RenderTarget target, Action<RenderTarget> paint)
    {
        Target = target;
        this.paint = paint;
        Baking.Add(this);
    }

    public RenderTarget Target { get; }
    public bool IsDone => paintedRows >= Target.Height;

    /// <summary>Paints all that is left at once, for small pictures that are needed now.</summary>
    public void Finish() => Advance(int.MaxValue);

    public void Dispose()
    {
        paintedRows = Target.Height;
        Target.Dispose();
    }

    /// <summary>Paints about so many pixels, and tells how many it were.</summary>
    internal int Advance(int pixels)
    {
        if (IsDone)
            return 0;
        int first = paintedRows, rows = Math.Clamp(pixels / Target.Width, 1, Target.Height - first);
        paintedRows += rows;
        using var drawing = Target.Draw();
        using var strip = Scope.Inside(0, first, Target.Width, rows);
        using var blend = Scope.Opaque();
        paint(Target);
        return rows * Target.Width;
    }
}
