using Raylib_cs;

namespace Vexils.Game.Ui.Comics;

// Cloth and paper that curl.
public readonly partial struct ComicPen
{
    /// <summary>How deep the end of a flag is notched, in its heights.</summary>
    private const float Swallowtail = .46f;

    /// <summary>A flag in the wind. It darkens where it turns away.</summary>
    public void Flag(ReadOnlySpan<Fold> folds, RenderTarget cloth) =>
        Strip(folds, Colour.White, Colour.Rgb(0xB8A890), lines: 0, burn: Vector2.Zero, cloth);

    /// <summary>A long letter in a hand that nobody can read. Its back is bare.</summary>
    /// <param name="burntFold">Where a shot went through.</param>
    public void Letter(ReadOnlySpan<Fold> folds, int burntFold) => Strip(folds, Palette.Bone, Colour.Rgb(0xB4A58C),
        lines: 6, burn: new Vector2(Length(folds[..(burntFold + 1)]), .24f), cloth: null);

    /// <summary>Five stripes, one for each flag.</summary>
    public void Ribbon(params ReadOnlySpan<Vector2> points)
    {
        const float stripe = 5.5f, overlap = .8f;
        var way = Curve.Through(points);
        Span<Fold> folds = stackalloc Fold[way.Length];
        foreach (var (number, race) in ComicCast.Races.Index())
        {
            for (int i = 0; i < way.Length; i++)
                folds[i] = new Fold(way[i] + new Vector2(0, (number - 2) * 2 * stripe), new(0, stripe + overlap));
            var colour = Palette.Of(race);
            Strip(folds, colour, colour, lines: 0, burn: Vector2.Zero, cloth: null);
        }
    }

    /// <summary>Counted in heights, so that writing keeps its shape.</summary>
    private static float Length(ReadOnlySpan<Fold> folds)
    {
        float length = 0;
        for (int i = 1; i < folds.Length; i++)
            length += Step(folds[i - 1], folds[i]);
        return length;
    }

    private static float Step(Fold from, Fold to) =>
        Vector2.Distance(from.Place, to.Place) / (from.Up.Length() + to.Up.Length());

    private void Strip(ReadOnlySpan<Fold> folds, Colour front, Colour back, int lines, Vector2 burn,
        RenderTarget? cloth)
    {
        var shader = ShaderProgram.Flat("comic-strip");
        shader.Set("lines", (float)lines);
        shader.Set("burn", burn);
        shader.Set("clothLength", Length(folds));
        shader.Set("tail", cloth is null ? 0 : Swallowtail);
        using var culling = Scope.TwoSided();
        using var _ = shader.Use();
        Rlgl.SetTexture((cloth?.Texture ?? Quad.White).Id);
        Rlgl.Begin(DrawMode.Quads);
        float way = 0;
        var light = LightAt(folds, 0, front, back);
        for (int i = 1; i < folds.Length; i++)
        {
            float next = way + Step(folds[i - 1], folds[i]);
            var nextLight = LightAt(folds, i, front, back);
            Edge(folds[i - 1], 1, way, light);
            Edge(folds[i - 1], -1, way, light);
            Edge(folds[i], -1, next, nextLight);
            Edge(folds[i], 1, next, nextLight);
            (way, light) = (next, nextLight);
        }

        Rlgl.End();
        Rlgl.SetTexture(0);
    }

    /// <summary>Where the strip shows its back it is darker, and where it turns away it is darker too.</summary>
    private static Colour LightAt(ReadOnlySpan<Fold> folds, int i, Colour front, Colour back)
    {
        var up = folds[i].Up;
        var ahead = Vector2.Normalize(folds[Math.Min(i + 1, folds.Length - 1)].Place
            - folds[Math.Max(i - 1, 0)].Place + new Vector2(1e-4f, 0));
        float facing = (ahead.X * -up.Y + ahead.Y * up.X) / up.Length();
        float light = .5f + .5f * MathF.Pow(MathF.Abs(facing), .7f) - .4f * MathF.Max(0, ahead.Y * facing);
        return Colour.Black.Mix(facing > 0 ? front : back, light);
    }

    /// <param name="side">1 for the upper edge, -1 for the lower one.</param>
    private void Edge(Fold fold, int side, float way, Colour light)
    {
        var place = (fold.Place + fold.Up * side) * view.Scale;
        Rlgl.Color4ub(light.R, light.G, light.B, light.A);
        Rlgl.TexCoord2f(way, side > 0 ? 0 : 1);
        Rlgl.Vertex2f(place.X, place.Y);
    }
}
