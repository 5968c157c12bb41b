/*
 * Plays a brief payment effect: Update adds up unscaled time and destroys the menu when it runs
 * out, while Draw works out thread, coins and sum afresh from that age alone.
 */
using Vexils.Game.Ui.Hud.Overlay;

namespace Vexils.Game.Ui.Guidance;

/// <summary>What was earned runs along a thread to the purse.</summary>
public sealed class PayThread(Vector2 from, Vector2 purse, Icon currency, string sum) : Menu
{
    /// <summary>
    /// The first is in seconds, the second a share of the curve: with the first coin at .5, the
    /// others are at .425 and .35.
    /// </summary>
    private const float Seconds = .7f, BetweenCoins = .075f;
    private const int Coins = 3, Pieces = 48;

    private float age;

    protected override void Update()
    {
        (IgnoresInput, age) = (true, age + Clock.UnscaledDelta);
        if (age > Seconds)
            Destroy();
    }

    protected override void Draw(Canvas canvas)
    {
        float share = Ease.InOut(Ease.Share(age, 0, Seconds));
        Span<Vector2> points = stackalloc Vector2[Pieces];
        for (int i = 0; i < Pieces; i++)
            points[i] = At(share * i / (Pieces - 1));
        canvas.Line(points, 3, Palette.Gold.Fade(.15f), new Dash(15, .62f), Palette.Gold);
        for (int i = 0; i < Coins; i++)
        {
            var place = At(share - BetweenCoins * i);
            var coin = new Paint(Palette.Ink.Fade(.8f)) { Border = Palette.Gold.Fade(.9f - .25f * i) };
            canvas.Disc(place, 17 - 3 * i, coin);
            canvas.DrawIcon(currency, place, 22 - 4 * i, Palette.Credits.Fade(1 - .28f * i));
        }

        canvas.DrawOutlined(
            Fonts.Strong(TextSize.Value), sum, At(share) + new Vector2(28, 0), Anchor.Left, Palette.Friendly);
    }

    /// <summary>
    /// A quadratic curve: the bend only pulls it, and halfway the point is a quarter start, half
    /// bend, a quarter purse.
    /// </summary>
    private Vector2 At(float share)
    {
        // Trailing coins start below zero, and wait at the start instead of running backwards past
        // it.
        share = MathF.Max(0, share);
        var bend = new Vector2(from.X + 40, (from.Y + purse.Y) / 2);
        return Vector2.Lerp(Vector2.Lerp(from, bend, share), Vector2.Lerp(bend, purse, share), share);
    }
}
