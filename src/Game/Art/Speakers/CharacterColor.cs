namespace Vexils.Game.Art.Speakers;

/// <summary>The two colours in which a port dyes its speaker's robe and sash.</summary>
public sealed record CharacterColor(Colour Color1, Colour Color2)
{
    /// <summary>At 1 the port's colours lead; a house that has its own takes less.</summary>
    public float Strength { get; init; } = 1;

    // Some of the cloth's own colour stays, which keeps it within the inks of its hall.
    internal Vector4 RobeDye => Color1.ToVector() with { W = .42f * Strength };
    internal Vector4 SashDye => Color2.ToVector() with { W = .62f * Strength };
}
