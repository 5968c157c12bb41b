namespace Vexils.Game.Art.Halls;

/// <summary>Three inks for what is seen through the windows, from low to high, and the room's own colours.</summary>
public sealed record HallColours(
    Colour SkyLow, Colour SkyMiddle, Colour SkyHigh, Colour Wall, Colour Frame, Colour Lamp)
{
    private static readonly Colour nightfall = Colour.Rgb(0x0E1A38);

    /// <summary>Lamps shine beyond white.</summary>
    public float LampGlow { get; init; } = 1.4f;

    /// <summary>Painted at night: no star colours the horizon, and the sky can't grow darker.</summary>
    public bool IsNightly { get; init; }

    /// <summary>The same room in another air, near another star, at another hour.</summary>
    /// <param name="night">From 0 by day to 1.</param>
    public HallColours Under(Colour air, Colour star, float night)
    {
        float airShare = IsNightly ? .45f : .7f, starShare = IsNightly ? 0 : .4f * (1 - night);
        return this with
        {
            SkyLow = Lean(Lean(SkyLow, air, airShare * .4f), star, starShare).Mix(nightfall, .62f * night),
            SkyMiddle = Lean(SkyMiddle, air, airShare).Mix(nightfall, .72f * night),
            SkyHigh = Lean(SkyHigh, air, airShare).Mix(nightfall, .8f * night),
        };
    }

    internal void SetSky(ShaderProgram shader)
    {
        shader.SetLight("skyLow", SkyLow);
        shader.SetLight("skyMiddle", SkyMiddle);
        shader.SetLight("skyHigh", SkyHigh);
    }

    /// <summary>Takes on another's hue; stays as bright as it was, and doesn't turn grey on the way.</summary>
    private static Colour Lean(Colour ink, Colour other, float share)
    {
        Vector3 from = Channels(ink), to = Channels(other) * Channels(other);
        to *= Grey(from).X / Grey(to).X;
        var mixed = Vector3.Lerp(from, to, share);
        var grey = Grey(mixed);
        float richness = float.Lerp((from - Grey(from)).Length(), (to - Grey(to)).Length(), share);
        mixed = grey + (mixed - grey) * Math.Clamp(richness / (mixed - grey).Length(), 1, 3);
        return Colour.FromVector(new Vector4(mixed, 1));
    }

    private static Vector3 Channels(Colour colour) => colour.ToVector().AsVector3();

    private static Vector3 Grey(Vector3 channels) => new(Vector3.Dot(channels, Vector3.One) / 3);
}

/// <summary>A room behind a speaker. Each has a shader of its own, and all of them share hall.glsl.</summary>
public sealed record Hall(string Shader, HallColours Colours)
{
    public Outlook Outlook { get; init; } = Outlook.Usual;
}
