namespace Vexils.Game.Art.Effects;

/// <summary>
/// Threads fly out, a dashed ring grows, the fire cools to smoke, and pieces tumble away. At scale 1 it swallows a
/// ship.
/// </summary>
public sealed class Explosion(Blast blast) : Effect(blast.Forerunners * ForerunnerGap + blast.Lasts * PiecesLinger)
{
    private const float ForerunnerGap = .11f, ForerunnerLasts = .45f, PiecesLinger = 1.7f;
    private const float Radius = 150;
    private const int Threads = 26, Billows = 5;

    /// <summary>Seconds after which the fire hides the hull.</summary>
    public float HullIsGoneAfter => GreatFireAt + .09f;

    public float GreatFireAt => blast.Forerunners * ForerunnerGap;

    protected override void Draw(View view, Vector2 centre, float scale)
    {
        float time = Ease.Share(Age, GreatFireAt, blast.Lasts);
        if (time > 0)
            DrawPieces(centre, scale, Ease.Share(Age, GreatFireAt, Duration - GreatFireAt));
        for (int i = 0; i < blast.Forerunners; i++)
        {
            var luck = new Luck(Object.Id, i, 1);
            var place = centre + luck.Direction(0) * luck.Between(1, 14, 44) * scale;
            float burnt = Ease.Share(Age, i * ForerunnerGap, ForerunnerLasts);
            DrawFire(place, 26 * scale, burnt, luck[2]);
            Flare.Flash(place, 44 * scale * Ease.Flash(burnt), blast.Fire);
        }

        if (time is <= 0 or >= 1)
            return;
        DrawGreatFire(centre, scale * blast.FireSize, time);
        DrawThreads(centre, scale, time);
        for (int i = 0; i < blast.Rings; i++)
        {
            float way = Ease.Share(time, i * .14f, 1 - i * .14f);
            Flare.Hoop(centre, Radius * .9f * scale * Ease.Settle(way), 1.5f * view.Scale, blast.Fire, 1 - way, 36);
        }
    }

    /// <summary>Billows roll out from under the middle, and are the first to cool.</summary>
    private void DrawGreatFire(Vector2 centre, float scale, float time)
    {
        for (int i = 0; i < Billows; i++)
        {
            var luck = new Luck(Object.Id, i, 4);
            var way = Luck.Towards((i + luck[0]) * MathF.Tau / Billows) * luck.Between(1, 36, 66) * Ease.Out(time);
            DrawFire(centre + way * scale, luck.Between(2, 38, 58) * scale, float.Lerp(luck[3] * .25f, 1, time),
                luck[4]);
        }
        DrawFire(centre, 84 * scale, time, new Luck(Object.Id, 0)[0]);
        Flare.Flash(centre, 190 * scale * Ease.Flash(Ease.Share(time, 0, .35f)), blast.Fire);
    }

    private void DrawFire(Vector2 centre, float radius, float time, float seed)
    {
        if (time is <= 0 or >= 1)
            return;
        Flare.Fire(centre, radius * (.25f + .75f * Ease.Out(time)), blast.Fire, time, seed * 17);
    }

    private void DrawThreads(Vector2 centre, float scale, float time)
    {
        using var streaks = new Streaks();
        for (int i = 0; i < Threads; i++)
        {
            var luck = new Luck(Object.Id, i, 2);
            var outwards = luck.Direction(0) * Radius * scale;
            float head = luck.Between(1, .35f, 1) * Ease.Out(time), tail = MathF.Max(0, head - .24f * (1 - time));
            streaks.Add(centre + outwards * tail, centre + outwards * head, 2.2f * MathF.Sqrt(scale),
                blast.Fire.Fade(1 - time * time));
        }
    }

    private void DrawPieces(Vector2 centre, float scale, float time)
    {
        using var shards = new Shards();
        for (int i = 0; i < blast.Pieces; i++)
        {
            var luck = new Luck(Object.Id, i, 3);
            float way = luck.Between(1, .3f, 1.05f) * (.75f * Ease.Out(time) + .25f * time);
            float size = luck.Between(2, 5, 14) * MathF.Pow(scale, .75f) * (1 - Ease.In(time) * .7f);
            var paint = blast.Fire.Mix(blast.Paints[i % blast.Paints.Length], Ease.Share(time, 0, .25f));
            shards.Add(blast.Shape, centre + luck.Direction(0) * way * Radius * scale, size,
                luck[3] * MathF.Tau + luck.Between(4, -7, 7) * time, luck.Between(5, 3, 11) * time, paint,
                1 - Ease.In(time));
        }
    }
}
