using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Ui.Comics;

/// <summary>All stars of the galaxy, cut out of paper: large and small, warm and cold, and each its own.</summary>
public sealed class PaperStars
{
    private const int Tries = 24;
    private const float SecondsOfTwinkle = 1.6f;

    private readonly List<Vector2> places = [];

    /// <summary>Spreads them evenly over the sky.</summary>
    /// <param name="isFree">Keeps them from hiding behind something.</param>
    public PaperStars(Func<Vector2, bool> isFree, float bottom)
    {
        var random = new Random(GalaxyGenerator.StarCount);
        while (places.Count < GalaxyGenerator.StarCount)
        {
            var free = Enumerable.Range(0, Tries)
                .Select(_ => new Vector2(30 + random.NextSingle() * 1860, 26 + random.NextSingle() * (bottom - 26)))
                .Where(isFree).ToList();
            if (free.Count > 0)
                places.Add(free.MaxBy(RoomAround));
        }
    }

    public List<Vector2> Places => places;

    private float RoomAround(Vector2 place) =>
        places.Count == 0 ? 0 : places.Min(star => Vector2.Distance(star, place));

    /// <param name="age">In seconds; one star after another twinkles.</param>
    public void Draw(ComicPen pen, float size = 1, float age = 0)
    {
        int twinkling = (int)(age / SecondsOfTwinkle) * 31 % places.Count;
        float twinkle = MathF.Sin(age % SecondsOfTwinkle / SecondsOfTwinkle * MathF.PI);
        for (int i = 0; i < places.Count; i++)
        {
            float large = MathF.Pow(i * .618034f % 1, 2.5f), shine = i == twinkling ? 1 + .9f * twinkle : 1;
            pen.Star(places[i], (4.5f + 11 * large) * size * shine,
                (i % 3 == 0 ? Rgb(0xFFD9A0) : Palette.Bone).AsLight(1, MathF.Min(1, (.62f + .38f * large) * shine)));
        }
    }
}
