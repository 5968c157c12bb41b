namespace Vexils.Engine.Drawing;

/// <summary>The nested rectangles to which drawing is confined, in pixels: left, top, right, bottom.</summary>
internal static class Scissors
{
    private static readonly Stack<Vector4?> cuts = new();

    private static Vector4? Current => cuts.Count > 0 ? cuts.Peek() : null;

    public static Scope Narrow(Vector4 cut)
    {
        if (Current is { } outer)
        {
            cut = new Vector4(MathF.Max(cut.X, outer.X), MathF.Max(cut.Y, outer.Y),
                MathF.Min(cut.Z, outer.Z), MathF.Min(cut.W, outer.W));
        }
        Push(Vector4.Round(cut));
        return new Scope(Pop);
    }

    /// <param name="cut">Null lifts all cuts for a while.</param>
    public static void Push(Vector4? cut)
    {
        cuts.Push(cut);
        Apply();
    }

    public static void Pop()
    {
        cuts.Pop();
        Apply();
    }

    private static void Apply()
    {
        Rlgl.DrawRenderBatchActive();
        if (Current is not { } cut)
        {
            Rlgl.DisableScissorTest();
            return;
        }

        Rlgl.EnableScissorTest();
        Rlgl.Scissor((int)cut.X, RenderTarget.CurrentHeight - (int)cut.W,
            (int)MathF.Max(0, cut.Z - cut.X), (int)MathF.Max(0, cut.W - cut.Y));
    }
}
