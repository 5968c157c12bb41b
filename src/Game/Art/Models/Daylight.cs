namespace Vexils.Game.Art.Models;

/// <summary>One sun, and what comes from everywhere else. It belongs on the scene itself.</summary>
public sealed class Daylight : Component
{
    private static readonly Daylight usual = new();

    /// <summary>Well above the plane of flight, so that the upper sides get light far from the sun too.</summary>
    public Vector3 SunPosition { get; set; } = new(0, 5.5f, 0);

    /// <summary>
    /// How much the light rises with distance, as a slope. It keeps far ships from being lit edge-on.
    /// </summary>
    public float Rise { get; set; }

    public Vector3 Sun { get; set; } = new(1.59f, 1.39f, 1.14f);
    public Vector3 Sky { get; set; } = new(.13f, .18f, .27f);
    public Vector3 Ground { get; set; } = new(.07f, .05f, .08f);
    public Vector3 Rim { get; set; } = new(.26f, .34f, .46f);

    public void CopyFrom(Daylight other)
    {
        (SunPosition, Rise) = (other.SunPosition, other.Rise);
        (Sun, Sky, Ground, Rim) = (other.Sun, other.Sky, other.Ground, other.Rim);
    }

    public static Daylight In(View view) => view.Scene.Get<Daylight>() ?? usual;

    /// <summary>Where the sun seems to stand for something at a place.</summary>
    public Vector3 SunSeenFrom(Vector3 place) =>
        SunPosition + Vector3.UnitY * (Rise * Vector3.Distance(place, SunPosition));

    public void ShineOn(ShaderProgram shader, View view, Vector3 place, float strength)
    {
        shader.Set("eye", view.Eye);
        shader.Set("sunPosition", SunSeenFrom(place));
        shader.Set("sunLight", Sun * strength);
        shader.Set("skyLight", Sky * strength);
        shader.Set("groundLight", Ground * strength);
        shader.Set("rimLight", Rim * strength);
    }
}
