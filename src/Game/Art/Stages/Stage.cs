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

    /// <summary>Has all that is added meanwhile painted once, in the light of that moment, for it never moves.</summary>
    /// <param name="part">Where it can be seen, in units of the picture; without one, everywhere.</param>
    public Tableau Freeze(Action add, Rect? part = null)
    {
        int before = Children.Length;
        add();
        var tableau = new Tableau(Camera) { Part = part, Order = DrawOrder.Decor };
        tableau.Stage.Daylight.CopyFrom(Daylight);
        foreach (var child in Children.Skip(before).ToArray())
            child.Parent = tableau.Stage;
        return Spawn(tableau);
    }

    /// <summary>Has all that will be seen meshed, while another picture still is.</summary>
    public void Prepare() => Prepare(Camera.View);

    public void Aim(Vector3 from, Vector3 at)
    {
        Camera.Transform.Position = from;
        Camera.Transform.LookAt(at);
    }

    private void Prepare(View view)
    {
        foreach (var child in Children)
        {
            child.Get<Tableau>()?.Stage.Prepare(view);
            if (child.Get<ModelLook>() is not { } look)
                continue;
            float pixels = view.PixelsPerUnit(look.Transform.Position) * look.Transform.Size * Screen.PixelsPerUnit;
            look.Model.Prepare(look.FixedGrade ?? Model.GradeFor(pixels));
        }
    }
}
