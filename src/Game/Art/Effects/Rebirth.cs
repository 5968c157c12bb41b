namespace Vexils.Game.Art.Effects;

/// <summary>An explosion backwards, in gold: threads are drawn together, and a ring tells that they hold.</summary>
public sealed class Rebirth() : Effect(1.3f)
{
    private const int Threads = 34;
    private const float WholeAt = .4f;

    protected override void Draw(View view, Vector2 centre, float scale)
    {
        using (var streaks = new Streaks())
        {
            for (int i = 0; i < Threads; i++)
            {
                var luck = new Luck(Object.Id, i);
                float way = Ease.Share(Share, luck[0] * .15f, WholeAt);
                Vector2 At(float share) =>
                    centre + Luck.Towards(luck[1] * MathF.Tau + share) * luck.Between(2, 110, 220) * (1 - share)
                        * scale;
                streaks.Add(At(way * way * .7f), At(way * way), 2.4f * scale,
                    Palette.Gold.Fade(MathF.Sin(way * MathF.PI)));
            }
        }

        float after = Ease.Share(Share, WholeAt, 1 - WholeAt);
        Flare.Flash(centre, 170 * scale * Ease.Flash(after), Palette.Gold);
        Flare.Hoop(centre, 150 * scale * Ease.Out(after), 1.6f * view.Scale, Palette.Gold, 1 - after, 30);
    }
}
