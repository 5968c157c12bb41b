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

    /// <summary>Has all that is added meanwhile painted once, in the light of that moment: it never moves.</summary>
    /// <param name="part">Where it is seen, in units of the 1920 x 1080 in the middle; without one, everywhere.</param>
    /// <returns>The picture, which lies as far back as the lowest of them did.</returns>
    public Tableau Freeze(Action add, Rect? part = null)
    {
        int before = Children.Length;
        add();
        SceneObject[] added = [.. Children.Skip(before)];
        var tableau = new Tableau(Camera) { Part = part, Order = added.Min(thing => thing.Get<Renderer>()!.Order) };
        tableau.Stage.Daylight.CopyFrom(Daylight);
        foreach (var thing in added)
            thing.Parent = tableau.Stage;
        return Spawn(tableau);
    }

    /// <summary>Has all that will be seen meshed, while another picture still is.</summary>
    public void Prepare() => Prepare(Camera.View);

    /// <summary>
    /// Draws a sleeping scene once where nobody sees it, so that nothing has to be made at its first sight. Tells
    /// whether all is there; if not, it takes another time.
    /// </summary>
    public bool Rehearse()
    {
        IsActive = true;
        var size = Camera.Viewport.Size * new Vector2(Screen.PixelWidth, Screen.PixelHeight);
        using (var dark = RenderTarget.ForColour(1, 1))
        using (dark.Draw())
            Camera.Draw(new Rect(Vector2.Zero, size));
        List<Renderer> looks = [];
        Collect(looks);
        IsActive = false;
        return looks.TrueForAll(static look => look.IsWhole);
    }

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
