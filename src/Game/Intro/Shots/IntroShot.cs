using Vexils.Game.Art.Sky;
using Vexils.Game.Art.Stages;

namespace Vexils.Game.Intro.Shots;

/// <summary>
/// A part of the battle that is only watched: a scene of its own, composed like a picture, while the battle goes on
/// under it by the rules. It is made and prepared ahead, in the dark, and moves by the film's time, which stands while
/// the film waits. Places in it count as on a screen of 1920 x 1080, from whose middle a larger window shows more.
/// </summary>
public sealed partial class IntroShot : Stage
{
    private const float Distance = 24, Degrees = 24;

    private static readonly Vector2 design = new(Screen.DesignWidth, Screen.DesignHeight);

    private readonly List<(Happening What, string Who, Action Then)> answers = [];

    private readonly Quaternion level;

    /// <param name="eye">The direction from which the middle of the scene is seen.</param>
    public IntroShot(Nebula sky, Vector3 eye) : base("Intro shot")
    {
        (Camera.Order, Camera.HidesOthers, Camera.Far) = (1, true, 600);
        (Film.Bloom, Film.BloomFrom, Film.Vignette) = (.5f, 1.05f, .8f);
        Aim(Vector3.Normalize(eye) * Distance, Vector3.Zero);
        level = Camera.Transform.LocalRotation;
        Spawn(new NebulaLook(sky));
        FitWindow();
    }

    /// <summary>Told in every frame how many seconds of the film the shot has been seen.</summary>
    public Action<float>? Moves { get; set; }

    /// <summary>Radians by which everything but the sky leans.</summary>
    public float Roll
    {
        get;
        set => Camera.Transform.LocalRotation = level * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, field = value);
    }

    /// <summary>From the corner of the window to that of the picture, in units.</summary>
    private static Vector2 Margin => (Screen.Size - design) / 2;

    /// <summary>A place in the picture, in the pixels in which it is being drawn.</summary>
    public static Vector2 On(View view, Vector2 place) => (Margin + place) * view.Scale;

    /// <summary>What happens in the battle under the shot, and what is then seen of it.</summary>
    /// <param name="who">By the name in the cast's table.</param>
    public void When(Happening what, string who, Action then) => answers.Add((what, who, then));

    /// <summary>A place in the scene that appears at a place in the picture.</summary>
    public Vector3 At(float x, float y, float depth = Distance) =>
        Camera.View.FromScreen(new Vector2(x, y) + Margin, depth);

    /// <param name="seconds">Of the film, since the shot was first seen.</param>
    public void MoveTo(float seconds)
    {
        FitWindow();
        Moves?.Invoke(seconds);
    }

    public void Tell(Happening what, string who)
    {
        foreach (var answer in answers.Where(answer => (answer.What, answer.Who) == (what, who)))
            answer.Then();
    }

    /// <summary>A taller window shows more above and below, and nothing in the picture changes its size.</summary>
    private void FitWindow() => Camera.FieldOfView = float.RadiansToDegrees(
        2 * MathF.Atan(MathF.Tan(float.DegreesToRadians(Degrees / 2)) * Screen.Height / Screen.DesignHeight));
}
