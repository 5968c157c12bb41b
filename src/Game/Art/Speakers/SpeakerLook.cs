using Vexils.Game.Art.Models;

namespace Vexils.Game.Art.Speakers;

/// <summary>A bust in lights of its own: a weak one in front, and two strong ones behind the shoulders.</summary>
/// <param name="tint">Of the light behind the right shoulder.</param>
public sealed class SpeakerLook(Model bust, Colour tint) : ModelLook(bust)
{
    private const float SecondsBeforeRipe = .8f;

    private float quietSeconds;

    /// <summary>The light behind the left shoulder, where a hall has its window.</summary>
    public Vector3 WindowLight { get; init; } = new(2.6f, 1.55f, .8f);

    public float Brightness { get; set; } = 1;

    public CharacterColor? Dress { get; init; }

    /// <summary>
    /// Goes over to the grade that its size asks for once nothing else is being made. That may take seconds, which no
    /// curtain should wait for and no face deserves that is only leafed past.
    /// </summary>
    public bool Ripens { get; init; }

    protected override void Update()
    {
        base.Update();
        quietSeconds = Baking.IsBusy ? 0 : quietSeconds + Clock.UnscaledDelta;
        if (Ripens && quietSeconds > SecondsBeforeRipe)
            FixedGrade = null;
    }

    protected override void Paint(View view, Mesh mesh, Matrix4x4 place)
    {
        // The lights are as large as whoever stands in them.
        var foot = place.Translation;
        float size = Transform.Size;
        var shader = ShaderProgram.Lit("speaker");
        shader.Set("eye", view.Eye);
        shader.Set("keyPosition", foot + new Vector3(2.8f, 2.55f, 4.8f) * size);
        shader.Set("keyLight", new Vector3(.66f, .60f, .54f) * Brightness);
        shader.Set("backPositions",
            [foot + new Vector3(-2.5f, 1.55f, -2.4f) * size, foot + new Vector3(3.5f, 1.8f, -2.4f) * size]);
        shader.Set("backLights", [WindowLight * Brightness, tint.Linear() * 1.4f * Brightness]);
        shader.Set("skyLight", new Vector3(.085f, .11f, .135f) * Brightness);
        shader.Set("groundLight", new Vector3(.065f, .047f, .045f) * Brightness);
        shader.Set("robeDye", Dress?.RobeDye ?? Vector4.Zero);
        shader.Set("sashDye", Dress?.SashDye ?? Vector4.Zero);
        mesh.Draw(shader, place);
    }
}
