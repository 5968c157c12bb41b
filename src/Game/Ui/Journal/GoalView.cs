using Vexils.Game.Art.Hulls;
using Vexils.Game.Art.Models;
using Vexils.Game.Art.Planets;
using Vexils.Game.Art.Sky;
using Vexils.Game.Art.Stages;
using Vexils.Game.Art.Views;

namespace Vexils.Game.Ui.Journal;

/// <summary>A ship, a planet, a star or a thing that a quest is about, with its name and place below it.</summary>
public sealed class GoalView : Column
{
    private const float ViewHeight = 264;

    private readonly Widget view = new() { Width = Length.Fill, Height = ViewHeight };
    private readonly Label name = new StrongLabel(size: TextSize.Value) { Anchor = Anchor.Top };
    private readonly Label place = new NoteLabel { Anchor = Anchor.Top };

    public GoalView()
    {
        Width = Length.Fill;
        Add(view, name, place);
    }

    public void Say(string text, string where, Colour colour) =>
        (name.Text, name.Colour, place.Text) = (text, colour, where);

    public void Show(HullModel hull, Owner? flag = null) =>
        Stand(new HullLook(hull) { Flag = flag, FlagSize = .5f, FixedGrade = Grade.Near }, radius: .96f, turn: .9f);

    /// <summary>It shows its face first: a disk turned as ships are would be a mere line.</summary>
    public void Show(Model thing) => Stand(new ModelLook(thing) { FixedGrade = Grade.Near }, radius: 1.5f, turn: -.5f);

    public void Show(PlanetDesign planet) => Show(new PlanetLook(planet, 1) { Spin = .02f, Light = OrbitStage.Light });

    public void Show(StarKind star) => Show(new SunLook(star, .32f));

    private void Stand(ModelLook look, float radius, float turn)
    {
        var stand = new StandView { Width = Length.Fill, Height = Length.Fill };
        stand.Show(look, radius, lean: .6f);
        stand.Stand!.Turn = turn;
        stand.Stand.Spawn(new HoopLook(1.1f) { Order = DrawOrder.Orbits }, new Vector3(0, -.16f, 0));
        view.Replace(stand);
    }

    private void Show(Renderer body)
    {
        var stage = new Stage("Goal") { Camera = { Background = Colour.Clear, ParallelHeight = 2.7f } };
        stage.Aim(new Vector3(0, 0, 14), Vector3.Zero);
        stage.Spawn(body);
        view.Replace(new CameraView { Width = Length.Fill, Height = Length.Fill, Camera = stage.Camera });
    }
}
