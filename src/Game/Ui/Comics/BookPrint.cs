using Vexils.Game.Art.Finish;

namespace Vexils.Game.Ui.Comics;

/// <summary>Prints a scene in all its colours, but in few tones.</summary>
/// <param name="shade">The colour of the darkest ink.</param>
/// <param name="quiet">How dark the lowest fifth is for the words, from 0 to 1.</param>
public sealed class BookPrint(Colour shade, float quiet = .85f, float bloom = .35f) : Print, IDisposable
{
    private readonly Film film = new() { Bloom = bloom, BloomFrom = 1.15f, Vignette = .5f };
    private RenderTarget? paper;

    public override void Develop(RenderTarget light, Rect area, bool isOpaque)
    {
        var (width, height) = ((int)MathF.Ceiling(area.Width), (int)MathF.Ceiling(area.Height));
        if (paper?.Width != width || paper.Height != height)
        {
            paper?.Dispose();
            paper = RenderTarget.ForLight(width, height);
        }

        var shader = ShaderProgram.Flat("book-print");
        shader.SetLight("shade", shade);
        shader.Set("quiet", quiet);
        using (paper.Draw())
        using (Scope.Opaque())
        using (shader.Use())
            Quad.Draw(light, 0, 0, width, height);
        film.Exposure = Brightness;
        film.Develop(paper, area, isOpaque);
    }

    public void Dispose() => paper?.Dispose();
}
