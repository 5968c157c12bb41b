using Vexils.Game.Art.Flags;
using Vexils.Game.Art.Sky;

namespace Vexils.Game.Art.Halls;

/// <summary>A room behind a speaker: painted small and enlarged softly.</summary>
public sealed class HallLook(Hall hall) : Backdrop
{
    /// <summary>
    /// In pixels of a picture half as high as the window; more behind a table of prices than behind a speaker.
    /// </summary>
    public float Blur { get; set; } = .6f;

    /// <summary>Whose banners hang on both sides of the speaker, if any do.</summary>
    public Owner? Banners { get; set; }

    /// <summary>Banners sway.</summary>
    public override bool StandsStill => Banners is null && base.StandsStill;

    /// <summary>What is very soft is painted smaller still, or the strokes between the samples would show.</summary>
    protected override float Fineness => .5f / MathF.Max(1, Blur);

    protected override void Paint(RenderTarget target, View view, bool isRough)
    {
        var shader = ShaderProgram.Flat(hall.Shader);
        hall.Colours.SetSky(shader);
        hall.Outlook.Set(shader);
        shader.SetLight("wallColour", hall.Colours.Wall);
        shader.SetLight("frameColour", hall.Colours.Frame);
        shader.Set("lampColour", hall.Colours.Lamp.Linear() * hall.Colours.LampGlow);
        shader.Set("size", new Vector2(target.Width, target.Height));
        shader.Set("brightness", .92f);
        Quad.Draw(shader, 0, 0, target.Width, target.Height);
    }

    protected override void Show(RenderTarget picture, View view)
    {
        var copy = ShaderProgram.Flat("soft-copy");
        float spacing = MathF.Min(1, Blur);
        copy.Set("spacing", new Vector2(spacing / picture.Width, spacing / picture.Height));
        using var _ = copy.Use();
        base.Show(picture, view);
    }

    protected override void Draw(View view)
    {
        base.Draw(view);
        if (Banners is not { } owner)
            return;
        float middle = view.Width / 2, width = view.Height * .142f, height = view.Height * .6f;
        float sway = (float)(Clock.Time * .5 % Math.Tau);
        HallBanner.Draw(owner, middle - view.Height * .857f, 0, width, height, .3f - sway, brightness: .42f);
        HallBanner.Draw(owner, middle - view.Height * .08f, 0, width, height, 1.7f - sway, brightness: .42f);
    }
}
