using Vexils.Game.Art.Sky;

namespace Vexils.Game.Art.Halls;

/// <summary>
/// Berths on a floor at height 0, and a sky behind the gates. It is baked, so the camera must stand still.
/// </summary>
/// <param name="berths">Five places on the floor, each with its radius in y. The first is the captain's.</param>
public sealed class HangarLook(HallColours colours, IReadOnlyList<Vector3> berths) : Backdrop
{
    protected override void Paint(RenderTarget target, View view, bool isRough)
    {
        var shader = ShaderProgram.Flat("hangar");
        shader.Set("eye", view.Eye);
        shader.Set("right", view.Right);
        shader.Set("up", view.Up);
        shader.Set("back", view.Back);
        const float depth = 100;
        float pixels = view.PixelsPerUnit(view.Eye - view.Back * depth) * depth;
        shader.Set("halfSize", new Vector2(view.Width, view.Height) / 2 / pixels);
        shader.Set("berths", berths.Select(berth => new Vector3(berth.X, berth.Z, berth.Y)).ToArray());
        colours.SetSky(shader);
        shader.SetLight("wallColour", colours.Wall.Mix(Colour.White, .1f));
        shader.SetLight("threadColour", Palette.Thread);
        shader.SetLight("ownColour", Palette.Gold);
        Quad.Draw(shader, 0, 0, target.Width, target.Height);
    }
}
