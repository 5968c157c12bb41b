namespace Vexils.Engine.Widgets.Controls;

/// <summary>
/// Fills its bounds with a texture, which is never stretched: what sticks out is lost. Its giver unloads it.
/// </summary>
public sealed class TextureView(Texture2D texture) : Widget
{
    protected override void Draw(Canvas canvas)
    {
        if (Bounds.IsEmpty)
            return;
        var size = new Vector2(texture.Width, texture.Height);
        var fit = Bounds.Size / size;
        size *= MathF.Max(fit.X, fit.Y);
        canvas.Picture(texture.Id, Bounds, Rect.Around(new Vector2(.5f), Bounds.Size / size));
    }
}
