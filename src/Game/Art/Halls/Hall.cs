namespace Vexils.Game.Art.Halls;

/// <summary>Three inks for what is seen through the windows, from low to high, and the room's own colours.</summary>
public sealed record HallColours(
    Colour SkyLow, Colour SkyMiddle, Colour SkyHigh, Colour Wall, Colour Frame, Colour Lamp)
{
    /// <summary>Lamps shine beyond white.</summary>
    public float LampGlow { get; init; } = 1.4f;

    internal void SetSky(ShaderProgram shader)
    {
        shader.SetLight("skyLow", SkyLow);
        shader.SetLight("skyMiddle", SkyMiddle);
        shader.SetLight("skyHigh", SkyHigh);
    }
}

/// <summary>A room behind a speaker. Each has a shader of its own, and all of them share hall.glsl.</summary>
public sealed record Hall(string Shader, HallColours Colours);
