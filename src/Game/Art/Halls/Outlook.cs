namespace Vexils.Game.Art.Halls;

/// <summary>What is seen from one planet's hall. Unless told, it is as its race's hall was painted.</summary>
public sealed record Outlook
{
    public static Outlook Usual { get; } = new();

    /// <summary>What becomes of a white sun's light.</summary>
    public Vector3 Sun { get; init; } = Vector3.One;

    /// <summary>How far the sun has moved, in halves of the picture's height.</summary>
    public Vector2 SunShift { get; init; }

    public float CloudCover { get; init; } = 1;

    /// <summary>From 0 by day to 1 under the stars.</summary>
    public float Night { get; init; }

    /// <summary>From a village at 0 to the largest city at 1.</summary>
    public float City { get; init; } = .5f;

    /// <summary>Another place has other houses, hills and clouds.</summary>
    public float Place { get; init; }

    internal void Set(ShaderProgram shader)
    {
        shader.Set("sunColour", Sun);
        shader.Set("sunShift", SunShift);
        shader.Set("cloudCover", CloudCover);
        shader.Set("night", Night);
        shader.Set("city", City);
        shader.Set("place", Place);
    }
}
