namespace Vexils.Game.Ui.Hud.Feed;

/// <summary>An entry on a scrap of cloth, which stays as long as it takes to read it.</summary>
public sealed class FadingMessage : MessageLine
{
    private const float ShortestStay = 5;
    private const float LongestStay = 16;
    private const float LettersInSecond = 22;
    private const float FadesOutIn = .8f;

    private readonly float stay;
    private float age;

    public FadingMessage(PlayerMessage message) : base(message)
    {
        (Padding, Opacity) = ((14, 8, 14, 10), 0);
        stay = MathF.Min(ShortestStay + message.text.Length / LettersInSecond, LongestStay);
    }

    protected override void Update()
    {
        age += Clock.UnscaledDelta;
        Opacity = Math.Clamp(MathF.Min(age / Pace.Fade, (stay - age) / FadesOutIn), 0, 1);
        if (age >= stay)
            Destroy();
    }

    protected override void Draw(Canvas canvas)
    {
        canvas.Box(Bounds, Cloths.Scrap);
        canvas.Fill(Bounds with { Width = 2 }, Tint.Fade(.8f));
    }
}
