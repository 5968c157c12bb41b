using Vexils.Game.Art.Finish;
using Vexils.Game.Art.Models;

namespace Vexils.Game.Art.Stages;

/// <summary>A scene with what every picture needs: a camera, daylight and film.</summary>
public class Stage : Scene
{
    public Stage(string name, SceneObject? parent = null) : base(name, parent)
    {
        Daylight = AddComponent<Daylight>();
        Camera = Spawn(new Camera { Finish = Film });
    }

    public Camera Camera { get; }
    public Daylight Daylight { get; }
    public Film Film { get; } = new();

    public void Aim(Vector3 from, Vector3 at)
    {
        Camera.Transform.Position = from;
        Camera.Transform.LookAt(at);
    }
}
