/*
 * Scatters faint horizontal strips across the view, nine to each of 44 rows.
 */
namespace Vexils.Game.Art.Speakers;

/// <summary>Bands of snow over a picture that does not come through.</summary>
internal sealed class Interference : Renderer
{
    private const int Lines = 44, Pieces = 9;

    protected override void Draw(View view)
    {
        // The fixed seed repeats the same strips on every draw.
        var chance = new Random(Lines);
        float step = view.Height / Lines;
        // Cubing keeps most strips faint: .5 gives .05.
        for (int i = 0; i < Lines * Pieces; i++)
            Quad.Fill((chance.NextSingle() - .1f) * view.Width, i / Pieces * step, chance.NextSingle() * view.Width / 5,
                step * .55f, Palette.Dim.AsLight(1, .4f * MathF.Pow(chance.NextSingle(), 3)));
    }
}
