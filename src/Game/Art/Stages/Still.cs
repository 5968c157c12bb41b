namespace Vexils.Game.Art.Stages;

/// <summary>
/// A picture for the interface, taken once when what it shows is ready. Until then it draws nothing.
/// </summary>
/// <param name="isReady">Orders what has to be made first, and tells whether it is there.</param>
/// <param name="setUp">Builds the stage to be photographed, which is destroyed afterwards.</param>
public sealed class Still(int width, int height, Func<bool> isReady, Func<Stage> setUp) : IDisposable
{
    private RenderTarget? picture;
    private bool isOrdered;

    /// <summary>Height for a width of 1.</summary>
    public float Aspect => height / (float)width;

    public void Draw(Rect area, Colour tint)
    {
        if (picture is null && !isOrdered && isReady())
        {
            isOrdered = true;
            Baking.Add(Take);
        }
        if (picture is null)
            return;

        // Its smaller copies take a third more.
        CardMemory.Use(this, width * height * 4L * 4 / 3);
        using var blend = Scope.Premultiplied();
        using var _ = ShaderProgram.Flat("still").Use();
        Quad.Draw(picture, area.X, area.Y, area.Width, area.Height, tint);
    }

    /// <summary>Gives up the picture; it is taken again if it is drawn again.</summary>
    public void Dispose()
    {
        CardMemory.Forget(this);
        picture?.Dispose();
        (picture, isOrdered) = (null, false);
    }

    private void Take()
    {
        if (!isOrdered || picture is not null)
            return;
        var stage = setUp();
        stage.Camera.DrawsItself = false;
        stage.Camera.OwnResolution = 2;
        picture = RenderTarget.ForColour(width, height);
        using (picture.DrawOn(Colour.Clear)) stage.Camera.Draw(new Rect(0, 0, width, height));
        picture.MakeMipmaps();
        stage.Destroy();
    }
}
