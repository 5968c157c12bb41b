using Vexils.Game.Art.Meshing;
using Vexils.Game.Art.Models;
using Vexils.Game.Art.Solids;
using static Vexils.Engine.Drawing.Colour;
using static Vexils.Game.Art.Solids.Shapes;

namespace Vexils.Game.Art.Sky;

public enum RockKind { Rock, Crystal, Magma, Metal, Snow }

/// <summary>A potato with sixteen flat cuts and a few craters, and whatever its kind adds to that.</summary>
public static class Rocks
{
    /// <summary>Of each kind; more would only fill the cache.</summary>
    private const int Variants = 4;

    private const int Stone = 1;
    private const int CraterFloor = 2;
    private const int Growth = 3;

    public static Model Build(RockKind kind, int seed)
    {
        var random = new Random((int)((uint)seed % Variants) + Variants * (int)kind);
        float Either() => random.NextSingle() * 2 - 1;
        Vector3 Direction()
        {
            float x = Either(), y = Either(), z = Either();
            return Vector3.Normalize(new Vector3(x, y, z));
        }

        var rock = new Sculpture { IsMirrored = false };
        var radii = Size(.72, .56, .86);
        rock.Add(Stone, Egg(At(0, 0, 0), radii));
        for (int i = 0; i < 16; i++)
        {
            // A big block whose face shaves off the outermost quarter.
            var outwards = Direction();
            float reach = (outwards * radii).Length() * (.74f + .14f * random.NextSingle());
            rock.Press(Stone, .05, Box(outwards * (reach + 1), Size(1.2, 1.2, 1), .02).Facing(outwards));
        }
        for (int i = 0; i < 6; i++)
        {
            var outwards = Direction();
            double radius = .1 + .12 * random.NextSingle();
            rock.Press(CraterFloor, .04, Egg(outwards * Size(.632, .51, .755), Size(radius)));
        }

        for (int i = 0; i < 11; i++)
        {
            var outwards = Direction();
            var surface = outwards * radii * .74f;
            double size = .12 + .1 * random.NextSingle();
            switch (kind)
            {
                case RockKind.Crystal:
                    rock.Add(Growth, Spindle(surface, 1.3, (-.1, size, size, 0), (size * 2, size * .8, size * .8, 0),
                        (size * 3.2, .01, .01, 0)).Facing(outwards));
                    break;
                case RockKind.Magma when i < 5:
                    rock.Cut(Growth, Ring(At(0, 0, 0) + outwards * .16f, .62, .16, .014).Facing(Direction()));
                    break;
                case RockKind.Metal when i < 7:
                    rock.Cut(Growth, Box(surface * 1.5f, Size(.4, .3, .24), .01).Facing(outwards));
                    break;
                case RockKind.Snow:
                    rock.Grow(Growth, .12, Egg(surface * .9f, Size(size * 1.7)));
                    break;
            }
        }

        double margin = kind == RockKind.Crystal ? .3 : 0;
        var bounds = new Bounds(At(-1 - margin, -.9 - margin, -1.1 - margin),
            At(1 + margin, .9 + margin, 1.1 + margin));
        return Model.Of(new Casting(rock, bounds, paint => CoatOf(kind, paint)));
    }

    private static Coat CoatOf(RockKind kind, int paint)
    {
        var (stone, crater, growth) = kind switch
        {
            RockKind.Crystal => (new Coat(Rgb(0x5C6478)), new Coat(Rgb(0x40465C)), new Coat(Rgb(0xA0E0F4))),
            RockKind.Magma => (new Coat(Rgb(0x5A4A4A)), new Coat(Rgb(0x463838)), new Coat(Rgb(0xFF8238), 2.4f)),
            RockKind.Metal => (new Coat(Rgb(0x8A6248)), new Coat(Rgb(0x5E4438)), new Coat(Rgb(0xD8DCE0))),
            RockKind.Snow => (new Coat(Rgb(0xA4B4C4)), new Coat(Rgb(0x7C92A8)), new Coat(Rgb(0xE4EEF2))),
            _ => (new Coat(Rgb(0x857468)), new Coat(Rgb(0x54494A)), default),
        };
        return paint switch { Stone => stone, CraterFloor => crater, _ => growth };
    }
}
