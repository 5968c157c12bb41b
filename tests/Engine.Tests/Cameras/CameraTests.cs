/*
 * Checks cameras by running the engine in a test window and looking at pixels, projected places
 * and component state. The drawing tests set up a slanted camera, photograph a frame and compare
 * colours at places that the camera itself projects. Others step frames of chosen length without a
 * picture, to test resolution and following as functions of time. Resolution is shared by all
 * cameras, so the test that changes it sets it back.
 */
namespace Vexils.Engine.Tests.Cameras;

public class CameraTests
{
    private static readonly Colour Red = Colour.Rgb(0xFF0000), Blue = Colour.Rgb(0x0000FF);

    /// <summary>
    /// The eye is off all three axes, so a mix-up of axes or signs moves the projected places.
    /// </summary>
    private static Camera Slanted(Scene scene)
    {
        var camera = scene.Spawn(new Camera(), new Vector3(2, 24, 17));
        camera.Transform.LookAt(Vector3.Zero);
        return camera;
    }

    private static MeshRenderer Disc(SceneObject parent, Colour colour, Vector3 place)
    {
        var disc = MeshData.Disc();
        // The loop goes by reference, so that the colours land in the mesh data itself and not in
        // copies.
        foreach (ref var vertex in disc.Vertices.AsSpan())
            vertex = vertex with { Colour = colour };
        return parent.Spawn(new MeshRenderer(new Mesh(disc), new Material(ShaderProgram.Flat("plain"))), place);
    }

    private static Colour At(Picture picture, Vector2 pixel) => picture[(int)pixel.X, (int)pixel.Y];

    /// <summary>
    /// A first value of 1 stands for frames that cost no more than the display's own time, and
    /// there the resolution may rise to 1.5. With .05 seconds at full resolution, half of it costs
    /// .05 * .5 * .5 = .0125 seconds, which is below a sixtieth.
    /// </summary>
    [Theory]
    [InlineData(1, 1.5f)]
    [InlineData(.02f, 1)]
    [InlineData(.05f, .5f)]
    public void The_resolution_follows_what_frames_cost(float secondsAtFull, float expected) => TestWindow.Run(() =>
    {
        // Each pixel costs the same, and a display shows no more than 60 frames a second.
        float SecondsNow() => secondsAtFull == 1 ? TestWindow.FrameTime
            : MathF.Max(TestWindow.FrameTime, secondsAtFull * Camera.Resolution * Camera.Resolution);
        AutoResolution.Start(1);
        // The cost is worked out anew for each step, since it depends on the resolution that the
        // steps before have led to.
        for (int i = 0; i < 2000; i++)
            Frame.StepUnseen(SecondsNow());
        Assert.Equal(expected, Camera.Resolution);
        AutoResolution.Stop();
        Camera.Resolution = 1;
    });

    [Fact]
    public void The_resolution_stays_where_pixels_are_not_what_takes_the_time() => TestWindow.Run(() =>
    {
        AutoResolution.Start(1);
        // These frames take .05 seconds whatever the resolution is, so lowering it would gain
        // nothing.
        for (int i = 0; i < 1000; i++)
            Frame.StepUnseen(.05f);
        Assert.Equal(1, Camera.Resolution);
        AutoResolution.Stop();
    });

    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(20, 0, 1)]
    [InlineData(0, .4f, .5f)]
    public void What_is_drawn_at_a_pixel_is_what_a_ray_through_it_meets(float parallel, float left, float resolution) =>
        TestWindow.Run(() =>
        {
            var camera = Slanted(new Scene("Test"));
            (camera.ParallelHeight, camera.OwnResolution) = (parallel, resolution);
            // With left at .4 this is a view from .4 across and .2 down, .6 of the window in each
            // direction. It shows whether the offset enters both the projection and its inverse.
            camera.Viewport = new Rect(left, left / 2, 1 - left, 1 - left);
            var place = new Vector3(5, 0, -4);
            Disc(camera.Scene, Red, place);
            var pixel = camera.ToPixels(place);
            var picture = Frame.Photograph();

            // The picture, ToPixels and RayThroughPixel have to agree: the disc is where its place
            // is projected, 30 pixels aside there is none, and the ray back meets the ground where
            // it started.
            Assert.Equal(Red, At(picture, pixel));
            Assert.Equal(Colour.Black, At(picture, pixel + new Vector2(30, 0)));
            Assert.Equal(0, Vector3.Distance(place, camera.RayThroughPixel(pixel).MeetGround()!.Value), .001);
        }, 1280, 720);

    [Fact]
    public void A_camera_sees_its_own_scene_and_layers_with_the_nearest_in_front() => TestWindow.Run(() =>
    {
        var scene = new Scene("Test");
        var camera = Slanted(scene);
        // The higher disc is spawned first, so it isn't the order of spawning that puts it in
        // front.
        Disc(scene, Red, new(0, .1f, 0));
        Disc(scene, Blue, Vector3.Zero);
        Disc(new Scene("Inner", scene), Red, new(3, 0, 0));
        Disc(new SceneObject("Masked", scene) { Layer = 5 }, Red, new(-3, 0, 0));
        // All layers but the fifth. The discs at -3 and 3 have to be missing for different
        // reasons: the one for its layer, the other for its inner scene.
        camera.LayerMask = ~(1 << 5);
        var picture = Frame.Photograph();

        Assert.Equal([Colour.Black, Red, Colour.Black],
            new[] { -3, 0, 3 }.Select(x => At(picture, camera.ToPixels(new(x, 0, 0)))));
    }, 1280, 720);

    [Fact]
    public void A_place_behind_the_camera_stays_on_its_side() => TestWindow.Run(() =>
    {
        var view = Slanted(new Scene("Test")).View;
        // Five behind the eye and three to the right. Dividing by the negative depth would mirror
        // it to the left, but it has to stay beyond the right edge.
        var behind = view.Eye + view.Back * 5 + view.Right * 3;

        Assert.False(view.Sees(behind, 1));
        Assert.True(view.ToScreen(behind).X > view.Width);
    });

    [Fact]
    public void Following_takes_the_same_way_at_every_frame_rate() => TestWindow.Run(() =>
    {
        float FocusAfter(int frames)
        {
            var follow = new SceneObject().AddComponent(new CameraFollow { SmoothTime = .3f });
            follow.Goal = new Vector3(10, 0, 0);
            for (int i = 0; i < frames; i++)
                Frame.StepUnseen(.4f / frames);
            return follow.Focus.X;
        }

        // After .4 seconds the focus is still on its way to 10. Otherwise the comparison below
        // could pass just because both had arrived.
        Assert.InRange(FocusAfter(2), 5, 9);
        Assert.Equal(FocusAfter(2), FocusAfter(100), .001);
    });

    [Fact]
    public void Following_keeps_its_distance_and_forgets_a_destroyed_target() => TestWindow.Run(() =>
    {
        var target = new SceneObject { Transform = { Position = new(50, 0, 3) } };
        var follow = new SceneObject().AddComponent(new CameraFollow
        {
            Target = target, DistanceLimits = (5, 8), SmoothTime = 0,
        });
        // The target is moved after its destruction, so the expected place shows that the follower
        // keeps to where it was: 3 along z plus the upper distance limit of 8 makes 11.
        target.Destroy();
        target.Transform.Position = Vector3.Zero;
        TestWindow.Step();

        Assert.Null(follow.Target);
        Assert.Equal(new Vector3(50, 0, 11), follow.Transform.Position);
    });

    [Fact]
    public void What_stands_still_is_developed_once_until_something_changes() => TestWindow.Run(() =>
    {
        var camera = Slanted(new Scene("Test"));
        var finish = new Enlarger();
        (camera.HidesOthers, camera.Finish) = (true, finish);
        camera.Scene.Spawn(new Field(Red));
        Assert.Equal(Red, Seen());

        var above = camera.Scene.Spawn(new Field(Blue) { Order = 1 });
        Assert.Equal(Blue, Seen());
        above.Object.Destroy();
        Assert.Equal(Red, Seen());
        finish.Strength = .5f;
        Assert.Equal(Red.Mix(Colour.Black, .5f), Seen());
        camera.Transform.Position += Vector3.UnitX;
        Seen();
        // Five calls of Seen, each after a change and each with two photographs, give five
        // developments. The last change moves only the camera, which doesn't alter the colour but
        // still counts.
        Assert.Equal(5, finish.Count);

        Colour Seen()
        {
            Frame.Photograph();
            // The second picture is the one looked at, so a kept result has to show the right
            // colour too.
            return At(Frame.Photograph(), new(640, 360));
        }
    }, 1280, 720);

    private sealed class Field(Colour colour) : Renderer
    {
        public override bool StandsStill => true;

        protected override void Draw(View view) => Quad.Fill(0, 0, view.Width, view.Height, colour);
    }

    private sealed class Enlarger : IFinish
    {
        public float Strength { get; set; } = 1;

        public int Count { get; private set; }

        /// <summary>
        /// Changes with the strength, which is how a new strength leads to a new development.
        /// </summary>
        public int? State => Strength.GetHashCode();

        public void Develop(RenderTarget light, Rect area, bool isOpaque)
        {
            Count++;
            // At strength 1 the tint is white and leaves the light as it is; at .5 it is halfway
            // to black.
            Quad.Draw(light, area.X, area.Y, area.Width, area.Height, Colour.White.Mix(Colour.Black, 1 - Strength));
        }
    }
}
