namespace Vexils.Engine.Tests.Rendering;

public class RenderingTests
{
    [Fact]
    public void A_bake_takes_several_frames_and_leaves_no_row_out() => TestWindow.Run(() =>
    {
        var ink = new Colour(10, 200, 30, 40);
        using var bake = new Bake(RenderTarget.ForColour(1500, 1001), _ => Quad.Fill(0, 0, 1500, 1001, ink));
        TestWindow.Step();
        Assert.False(bake.IsDone);

        TestWindow.StepUntil(() => bake.IsDone);
        Assert.Equal([ink], Picture.From(bake.Target).Pixels.Distinct());
    });

    [Fact]
    public void A_trail_follows_and_then_fades_and_so_do_particles() => TestWindow.Run(() =>
    {
        var scene = new Scene("Test");
        var camera = scene.Spawn(new Camera(), new Vector3(0, 0, -20));
        var trail = scene.Spawn(new Trail { Lifetime = .5f, HalfWidth = .2f });
        var sparks = scene.Spawn(new Particles { Lifetime = .5f, Radius = 1, Scatter = 0 }, new Vector3(0, 3, 0));
        bool IsLit(float x, float y) =>
            Frame.Photograph()[(int)camera.ToPixels(new(x, y, 0)).X, (int)camera.ToPixels(new(x, y, 0)).Y].R > 20;

        sparks.Burst(5);
        for (int frame = 0; frame < 10; frame++)
        {
            trail.Transform.Position += Vector3.UnitX * .4f;
            TestWindow.Step();
        }
        Assert.Equal((true, true), (IsLit(3, 0), IsLit(0, 3)));
        TestWindow.StepSeconds(.6f);
        Assert.Equal((false, false), (IsLit(3, 0), IsLit(0, 3)));
    }, 1280, 720);

    [Fact]
    public void A_picture_survives_scaling_and_jpeg_and_rubbish_is_no_picture()
    {
        var picture = new Picture(64, 32);
        picture.Pixels.AsSpan(0, 64 * 16).Fill(Colour.Rgb(0xC03020));
        byte[] jpeg = picture.Scaled(32, 16).ToJpeg(95);
        var read = Picture.FromJpeg(jpeg)!;

        Assert.Equal((32, 16), (read.Width, read.Height));
        Assert.InRange(read[5, 2].R, 0xB8, 0xC8);
        Assert.InRange(read[5, 14].R, 0, 8);
        Assert.Null(Picture.FromJpeg(jpeg[..40]));
        Assert.Null(Picture.FromJpeg([]));
    }
}
