using Vexils.Game.Art.Hulls;
using Vexils.Game.Art.Models;
using Vexils.Game.Art.Sky;

namespace Vexils.Game.Ui.Comics;

// Whoever appears in more than one comic.
public sealed partial class ComicPage
{
    /// <summary>Ravuvu with his lamps on.</summary>
    public void AddLandlord(Vector3 place, float size, float heading, float nose = 0)
    {
        Fly(ComicCast.Steward(Owner.Ravuvu), place, size, heading, nose: nose);
        Stand(ComicCast.Panes(), place, size).Transform.LocalRotation = Flying(heading, 0, nose);
    }

    /// <param name="hasCase">They mean to stay.</param>
    public ModelLook AddPerson(Owner race, Vector3 place, float size = 1, float heading = 0, bool hasCase = false)
    {
        var person = Stand(ComicCast.Person(race), place, size, heading);
        if (hasCase)
            person.Object.Spawn(new ModelLook(ComicCast.Suitcase()), new(.3f, 0, .06f));
        return person;
    }

    /// <summary>The captain's own ship, come to have a look.</summary>
    public HullLook AddVisitor(float size, float heading)
    {
        var ship = Fly(ComicCast.CaptainsShip(), Vector3.Zero, size, heading);
        (ship.Flag, ship.Thrust) = (Owner.You, .6f);
        return ship;
    }

    /// <summary>A calm disc with threads around it. It belongs 60 units away.</summary>
    /// <param name="radius">On the page.</param>
    public Transform AddLowSun(float radius)
    {
        var sun = Spawn(new SunLook(StarKind.All[3], SizeAt(At(0, 0, 60), radius)));
        sun.Object.AddComponent(new Drawing(pen =>
        {
            using var _ = Scope.Additive();
            pen.Disc(pen.PlaceOf(sun.Transform.Position), radius, Colour.Rgb(0xFFF2D8).AsLight());
        })
        {
            Order = DrawOrder.Orbits,
        });
        return sun.Transform;
    }
}
