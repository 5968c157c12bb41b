using Vexils.Game.Art.Sky;

namespace Vexils.Game.Art.Halls;

/// <summary>
/// A hangar around its berths, with the floor at height 0. It is baked, so the camera must stand still.
/// </summary>
/// <param name="berths">Five places on the floor, each with its radius in y. The first is the captain's.</param>
public sealed class HangarLook(Hangar hangar, IReadOnlyList<Vector3> berths) : Backdrop
{
    /// <summary>So many berths have a ship, which throws its shadow. To be known before it is first drawn.</summary>
    public int ShipCount { get; set; }

    protected override void Paint(RenderTarget target, View view, bool isRough)
    {
        var shader = ShaderProgram.Flat(hangar.Shader);
        shader.Set("eye", view.Eye);
        shader.Set("right", view.Right);
        shader.Set("up", view.Up);
        shader.Set("back", view.Back);
        const float depth = 100;
        float pixels = view.PixelsPerUnit(view.Eye - view.Back * depth) * depth;
        shader.Set("halfSize", new Vector2(view.Width, view.Height) / 2 / pixels);
        shader.Set("berths", berths.Select(berth => new Vector3(berth.X, berth.Z, berth.Y)).ToArray());
        shader.Set("shipCount", (float)ShipCount);
        hangar.Colours.SetSky(shader);
        shader.SetLight("wallColour", hangar.Colours.Wall);
        shader.SetLight("frameColour", hangar.Colours.Frame);
        shader.SetLight("lampColour", hangar.Colours.Lamp);
        shader.SetLight("threadColour", Palette.Thread);
        shader.SetLight("ownColour", Palette.Gold);
        Quad.Draw(shader, 0, 0, target.Width, target.Height);
    }
}
