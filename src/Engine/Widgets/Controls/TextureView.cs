namespace Vexils.Engine.Widgets.Controls;

/// <summary>Shows a texture or a render target, which stays its giver's to unload.</summary>
public class TextureView : Widget
{
    public Texture2D? Texture { get; set; }
    public RenderTarget? Target { get; set; }
    public Colour Tint { get; set; } = Colour.White;

    /// <summary>
    /// It fills the bounds and loses what sticks out; otherwise all of it is seen. It is never stretched.
    /// </summary>
    public bool Crops { get; set; }

    protected override void Draw(Canvas canvas)
    {
        if ((Target?.Texture ?? Texture) is not { } texture || Bounds.IsEmpty)
            return;
        var size = new Vector2(texture.Width, texture.Height);
        var fit = Bounds.Size / size;
        size *= Crops ? MathF.Max(fit.X, fit.Y) : MathF.Min(fit.X, fit.Y);
        var seen = Vector2.Min(size, Bounds.Size);
        // Render targets are stored upside down.
        var part = Rect.Around(new Vector2(.5f), seen / size * new Vector2(1, Target is null ? 1 : -1));
        canvas.Picture(texture.Id, Rect.Around(Bounds.Centre, seen), part, Tint);
    }
}
