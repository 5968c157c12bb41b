namespace Vexils.Engine.Widgets.Painting;

/// <summary>How a polygon looks. What isn't named stays away; a plain colour is a paint too.</summary>
public readonly record struct Paint(Colour Top)
{
    /// <summary>The colour at the lower edge; without it there is one colour.</summary>
    public Colour? Bottom { get; init; }
    public Colour Border { get; init; }
    public float BorderWidth { get; init; } = 1;
    public float ShadowWidth { get; init; }

    /// <summary>How strongly a fine chequer shows, as a share of the brightness.</summary>
    public float Weave { get; init; }

    public static implicit operator Paint(Colour colour) => new(colour);

    public Paint Mix(Paint to, float share) => this with
    {
        Top = Top.Mix(to.Top, share), Bottom = (Bottom ?? Top).Mix(to.Bottom ?? to.Top, share),
        Border = Border.Mix(to.Border, share), ShadowWidth = float.Lerp(ShadowWidth, to.ShadowWidth, share),
        Weave = to.Weave,
    };
}
