/*
 * Shows a scene through a camera view inside a scroll view, then tests clipping, painting order,
 * turning by drag and ownership through pixels and object state.
 */
namespace Vexils.Engine.Tests.Widgets;

public class SceneWidgetTests
{
    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(1280, 720)]
    public void A_scene_in_a_widget_is_clipped_and_keeps_its_place_in_the_order(int width, int height) =>
        TestWindow.Run(() =>
    {
        var scene = new Scene("slot");
        var model = new SceneObject("model", scene);
        var view = new CameraView
        {
            Width = 300, Height = 600, IsSolid = true, Turned = model.Transform,
            Camera = scene.Spawn(new Camera { Background = Colour.White }),
        };
        var over = new Plate(Colour.Rgb(0xFF0000)) { Width = 90, Height = 90 };
        _ = new WidgetRoot { Items = [new ScrollView { Width = 300, Height = 300, Items = [view] }, over] };
        TestWindow.Step();
        // A sideways drag must turn the model.
        TestHand.Drag(new(100, 200), new(200, 200));

        var picture = Frame.Photograph();
        Colour At(float x, float y) => picture[(int)(x * Screen.PixelsPerUnit), (int)(y * Screen.PixelsPerUnit)];
        // In turn: the plate over the view, the white background just inside the 300 unit clip,
        // and nothing just below it, though the view is 600 high.
        Assert.Equal([Colour.Rgb(0xFF0000), Colour.White, Colour.Black], [At(50, 50), At(290, 290), At(290, 310)]);
        Assert.NotEqual(Quaternion.Identity, model.Transform.LocalRotation);
        // The view takes its camera's scene down with it.
        view.Destroy();
        Assert.True(scene.IsDestroyed);
    }, width, height);
}
