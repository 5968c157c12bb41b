namespace Vexils.Game.Art.Effects;

/// <summary>The repair droid at work: a bright point that runs over the hull and leaves a seam of stitches.</summary>
public sealed class Darning() : Effect(1.2f)
{
    private const int Stitches = 9;

    /// <summary>The share of the time in which it sews; the seam fades in the rest.</summary>
    private const float Sewing = .65f;

    protected override void Draw(View view, Vector2 centre, float scale)
    {
        var along = new Luck(Object.Id, 0).Direction(0) * scale;
        var across = new Vector2(-along.Y, along.X);
        Vector2 Hole(int i) => centre + along * (i - Stitches / 2f) * 8 + across * (i % 2 == 0 ? -13 : 13);

        float sewn = Ease.Share(Share, 0, Sewing) * Stitches, left = 1 - Ease.Share(Share, Sewing, 1 - Sewing);
        var needle = Vector2.Lerp(Hole((int)sewn), Hole((int)sewn + 1), sewn % 1);
        using (var streaks = new Streaks())
        {
            for (int i = 0; i < sewn; i++)
                streaks.Add(Hole(i), i + 1 > sewn ? needle : Hole(i + 1), 2 * scale, Palette.Friendly.Fade(left));
        }
        Flare.Flash(needle, 30 * scale * left * (.8f + .2f * MathF.Sin(Age * 60)), Palette.Friendly);
    }
}
