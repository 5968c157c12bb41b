using Vexils.Game.Art.Effects;
using Vexils.Game.Art.Hulls;
using Vexils.Game.Art.Models;
using Vexils.Game.Art.Planets;
using Vexils.Game.Art.Sky;
using Vexils.Game.Art.Speakers;
using Vexils.Game.Art.Territories;

namespace Vexils.Game.Art.Stages;

/// <summary>
/// Draws once, where nobody sees it, all that may appear in the middle of a day. Loading a shader is not enough: a
/// driver makes its machine code at the first drawing, for the blending and the kind of target that it then finds.
/// </summary>
public static class Rehearsal
{
    private const int Size = 32;

    private static readonly Vector2 middle = new(Size / 2);

    /// <summary>At most one new shader in a frame, and none while pictures for the screen are being made.</summary>
    public static IEnumerator<Wait> Run()
    {
        foreach (var act in Acts())
        {
            do yield return Wait.NextFrame;
            while (Baking.IsBusy);

            var look = act();
            if (look is ModelLook { Model: var model })
                yield return Wait.Until(() => model.Prepare(Grade.Flight));
            Perform(look);
        }
    }

    private static IEnumerable<Func<Renderer>> Acts() =>
    [
        Sketch(() => Flare.Flash(middle, Size, Colour.White)),
        Sketch(() => Flare.Glow(middle, Size, Colour.White)),
        Sketch(() => Flare.Hoop(middle, Size / 4, 2, Colour.White, 1, stitches: 4)),
        Sketch(() => ThreadLine.Draw([Vector2.Zero, middle], 2, Colour.White)),
        Sketch(() => Flare.Shield(middle, Size, Colour.White, middle)),
        Sketch(() => Flare.Fire(middle, Size, Colour.White, .5f, 0)),
        Sketch(() => Flare.WarpRings(middle, Size, Colour.White, 0)),
        Sketch(DrawStreak),
        Sketch(DrawShard),
        Sketch(DrawTerritories),
        () => new SunLook(StarKind.All[0], 1),
        () => new BlackHoleLook(HemKind.Open, 1),
        () => new PlanetLook(PlanetDesigns.Blue, 1),
        () => Hull(Shipyard.Ship(Owner.People, HullRole.Vexil)),
        () => Hull(Shipyard.Station(StationKind.Vexil)),
        () => new ModelLook(Rocks.Build(RockKind.Rock, 0)) { FixedGrade = Grade.Flight },
        () => new SpeakerLook(Rocks.Build(RockKind.Rock, 0), Colour.White) { FixedGrade = Grade.Flight },
    ];

    private static void Perform(Renderer look)
    {
        var stage = new Stage("Rehearsal") { Camera = { DrawsItself = false, ParallelHeight = 4 } };
        stage.Aim(new Vector3(0, 8, 6), Vector3.Zero);
        stage.Spawn(look);
        using (var picture = RenderTarget.ForColour(Size, Size))
        using (picture.Draw())
            stage.Camera.Draw(new Rect(0, 0, Size, Size));
        stage.Destroy();
    }

    private static HullLook Hull(HullModel hull) => new(hull) { Flag = Owner.You, FixedGrade = Grade.Flight };

    private static Func<Renderer> Sketch(Action draw) => () => new Scribble(draw);

    private static void DrawStreak()
    {
        using var streaks = new Streaks();
        streaks.Add(Vector2.Zero, middle, 4, Colour.White);
    }

    private static void DrawShard()
    {
        using var shards = new Shards();
        shards.Add(ShardShape.Cube, middle, Size, 0, 0, Colour.White, 1);
    }

    private static void DrawTerritories()
    {
        using var map = new TerritoryMap(middle);
        map.Show([new MapStar(middle, 0, Owner.People)]);
        map.Finish();
    }

    private sealed class Scribble(Action draw) : Renderer
    {
        protected override void Draw(View view) => draw();
    }
}
