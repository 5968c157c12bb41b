using DrawMode = Raylib_cs.DrawMode;
using Rlgl = Raylib_cs.Rlgl;
using Vexils.Game.Art.Models;

namespace Vexils.Game.Art.Planets;

/// <summary>A belt of buildings that circles a planet and passes behind it.</summary>
internal sealed class BeltLook(Model belt, PlanetLook planet) : ModelLook(belt)
{
    private const int DiscPieces = 40;

    protected override void OnCreated()
    {
        (Order, Spin) = (DrawOrder.Belts, new Vector3(0, .03f, 0));
        Transform.LocalRotation = Quaternion.CreateFromYawPitchRoll(0, -.42f, .2f);
    }

    protected override void Draw(View view)
    {
        Transform.LocalScale = new Vector3(planet.Radius);
        base.Draw(view);
    }

    /// <summary>
    /// The planet is flat and has no depth, so an unseen disc stands in for it while the belt is drawn.
    /// </summary>
    protected override void Paint(View view, Mesh mesh, Matrix4x4 place)
    {
        Vector3 centre = place.Translation, right = view.Right * Transform.Size, up = view.Up * Transform.Size;
        Rlgl.Begin(DrawMode.Triangles);
        Rlgl.Color4ub(0, 0, 0, 0);
        for (int i = 0; i < DiscPieces; i++)
        {
            AddCorner(centre);
            AddCorner(OnRim(i));
            AddCorner(OnRim(i + 1));
        }
        Rlgl.End();
        base.Paint(view, mesh, place);
        View.ClearDepth();

        Vector3 OnRim(int i) =>
            centre + right * MathF.Cos(i * MathF.Tau / DiscPieces) + up * MathF.Sin(i * MathF.Tau / DiscPieces);
    }

    private static void AddCorner(Vector3 place) => Rlgl.Vertex3f(place.X, place.Y, place.Z);
}
