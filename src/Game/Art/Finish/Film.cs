using Raylib_cs;

namespace Vexils.Game.Art.Finish;

/// <summary>
/// Turns the light of a scene into what a screen can show: bloom around everything brighter than white, exposure, a
/// filmic curve, darker corners and a little dither.
/// </summary>
public sealed class Film : IFinish
{
    private const int BloomSteps = 5, BloomWidth = 640, BloomHeight = 360;

    /// <summary>Each step of the bloom passes on a little less than it got.</summary>
    private const float BloomSpread = .85f;

    /// <summary>Steps of a 256-step colour that the dither adds and takes away, to hide bands in gradients.</summary>
    private const float DitherSteps = 1.3f;

    /// <summary>With this many pixels of the scene for one of the screen, edges are smooth by themselves.</summary>
    private const float SmoothFrom = 1.4f;

    private static RenderTarget[]? steps;

    /// <summary>At 0 it costs nothing, which suits small pictures.</summary>
    public float Bloom { get; set; }

    /// <summary>Only light above this blooms, so that painted colours never glow.</summary>
    public float BloomFrom { get; set; } = 1.05f;

    public float Vignette { get; set; }

    /// <summary>At 0 the picture is black, for fading in and out.</summary>
    public float Exposure { get; set; } = 1;

    public float Opacity { get; set; } = 1;

    /// <summary>Shows only the circle that fits into a square picture.</summary>
    public bool IsRound { get; set; }

    public int? State => HashCode.Combine(Bloom, BloomFrom, Vignette, Exposure, Opacity, IsRound);

    public void Develop(RenderTarget light, Rect area, bool isOpaque)
    {
        var bloom = Bloom > 0 ? GatherBloom(light) : Quad.White;
        var shader = ShaderProgram.Flat("tone");
        shader.Set("bloomStrength", Bloom);
        shader.Set("exposure", Exposure);
        shader.Set("vignette", Vignette);
        shader.Set("ditherStrength", isOpaque ? 2 * DitherSteps / 255 : 0);
        bool isFine = light.Height > area.Height * Screen.Scale * SmoothFrom;
        shader.Set("pixel", isFine ? Vector2.Zero : new Vector2(1f / light.Width, 1f / light.Height));
        shader.Set("opacity", Opacity);
        shader.Set("leastAlpha", isOpaque ? 1f : 0);
        shader.Set("isRound", IsRound ? 1f : 0);
        using var blend = isOpaque && Opacity >= 1 && !IsRound ? Scope.Opaque() : Scope.Premultiplied();
        using var _ = shader.Use();
        shader.Set("bloom", bloom);
        Quad.Draw(light, area.X, area.Y, area.Width, area.Height);
    }

    private Texture2D GatherBloom(RenderTarget light)
    {
        steps ??= [.. Enumerable.Range(0, BloomSteps)
            .Select(i => RenderTarget.ForLight(BloomWidth >> i, BloomHeight >> i))];
        ShaderProgram.Flat("bloom-pick").Set("bloomFrom", BloomFrom);
        using (Scope.Opaque())
        {
            Copy("bloom-pick", light, steps[0], spacing: new Vector2(1f / BloomWidth, 1f / BloomHeight) / 3);
            for (int i = 1; i < BloomSteps; i++)
                Copy("bloom-shrink", steps[i - 1], steps[i]);
        }

        // Back up again, adding each blurred step to the next finer one.
        ShaderProgram.Flat("bloom-grow").Set("strength", BloomSpread);
        using var _ = Scope.Additive();
        for (int i = BloomSteps - 1; i > 0; i--)
            Copy("bloom-grow", steps[i], steps[i - 1]);
        return steps[0].Texture;
    }

    private static void Copy(string shaderName, RenderTarget from, RenderTarget to, Vector2? spacing = null)
    {
        var shader = ShaderProgram.Flat(shaderName);
        shader.Set("pixel", spacing ?? new Vector2(1f / from.Width, 1f / from.Height));
        using var target = to.Draw();
        using var _ = shader.Use();
        Quad.Draw(from, 0, 0, to.Width, to.Height);
    }
}
