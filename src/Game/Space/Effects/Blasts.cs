/*
 * Chooses a blast recipe and a size from the type of the destroyed object. Stations, missiles,
 * bombs and cargo share fixed recipes, while those for ships and rocks are put together on each
 * call from hull or rock kind. Stations and ships scale with their radius; the rest have set
 * sizes.
 */
using Vexils.Game.Art.Effects;
using Vexils.Game.Art.Sky;
using Vexils.Game.Space.Visuals;
using static Vexils.Engine.Drawing.Colour;

namespace Vexils.Game.Space.Effects;

/// <summary>How each thing in space blows up, and how large.</summary>
public static class Blasts
{
    private static readonly Blast missile =
        new(MissileStyle.Flame, ShardShape.Sliver, Palette.Bone) { Pieces = 3, Lasts = .45f };

    /// <summary>
    /// Also the fallback for victims that Of has no arm for, at size .5.
    /// </summary>
    private static readonly Blast cargo =
        new(Blast.UsualFire, ShardShape.Brick, Rgb(0xB89468), Rgb(0x6C5040)) { Pieces = 8, FireSize = .7f };

    /// <summary>
    /// Reached only by containers whose item is an ArtefactBomb; other containers end up as cargo.
    /// </summary>
    private static readonly Blast bomb =
        new(Blast.UsualFire, ShardShape.Lump, Palette.Faint) { Rings = 3, Lasts = 1.3f };

    private static readonly Blast station = new(Blast.UsualFire, ShardShape.Arc, Rgb(0xB9B6AC), Rgb(0x6F7278))
    {
        Pieces = 36, Forerunners = 5, Rings = 2, Lasts = 1.2f,
    };

    /// <summary>The size counts in ordinary ships.</summary>
    public static (Blast Blast, float Size) Of(MovieObject victim) => victim switch
    {
        MovieStation or MovieTechLevelStation => (station, victim.Radius * 1.2f),
        MovieActor ship => (OfShip(ship), victim.Radius * 1.1f),
        MovieAsteroid rock => (OfRock(Pictures.RockKindOf(rock.logic.meshIndex)), .62f),
        MovieMissile shot => (missile, shot.logic.shotType == ShotType.Torpedo ? .6f : .34f),
        MovieSpaceContainer { logic.item.type: ItemType.ArtefactBomb } => (bomb, 2.6f),
        _ => (cargo, .5f),
    };

    /// <summary>
    /// Kinds without an arm of their own become the brown lumps of the last one.
    /// </summary>
    public static Blast OfRock(RockKind kind) => kind switch
    {
        RockKind.Crystal => Stone(0x8CD0F0, ShardShape.Sliver, 0xA0E0F4, 0x5C6478),
        RockKind.Magma => Stone(0xFF7438, ShardShape.Lump, 0x5A4A4A, 0xFF8238) with { FireSize = 1 },
        RockKind.Metal => Stone(0xF0CC70, ShardShape.Brick, 0xD8DCE0, 0x8A6248),
        RockKind.Snow => Stone(0xB8CCDC, ShardShape.Flake, 0xE4EEF2, 0xA4B4C4) with { Pieces = 34 },
        _ => Stone(0xB09478, ShardShape.Lump, 0xA08C7C, 0x6C5E5C),
    };

    /// <summary>Machines burn in their one colour; the races' fire only takes a tinge of theirs.</summary>
    public static Blast OfHull(Owner builder, params Colour[] paints)
    {
        // The comparison relies on the order in which Owner is declared: Ravuvu and those after it
        // mix at 1, those before at .14.
        var fire = Blast.UsualFire.Mix(Palette.Of(builder), builder >= Owner.Ravuvu ? 1 : .14f);
        return new Blast(fire, builder switch
        {
            Owner.Dirud => ShardShape.Brick,
            Owner.Duvivu => ShardShape.Petal,
            Owner.Zur => ShardShape.Arc,
            Owner.Vize => ShardShape.Sliver,
            Owner.Ravuvu => ShardShape.Cube,
            Owner.Zodire => ShardShape.Thorn,
            Owner.Ruvaru => ShardShape.Hook,
            _ => ShardShape.Wing,
        }, paints);
    }

    /// <summary>
    /// Starts from the builder's fire and shards in the livery's three paints, then raises the
    /// counts for larger hulls.
    /// </summary>
    private static Blast OfShip(MovieActor ship)
    {
        var livery = ship.Look.Hull.Livery;
        var blast = OfHull(Pictures.BuilderOf(ship.logic), livery.Plating, livery.Accent, livery.Trim);
        // The first match wins, so the larger limit must come first: radius 2.5 gives 60 pieces,
        // exactly 2 gives 26, and 1.2 or less keeps what OfHull returned.
        return ship.Radius switch
        {
            > 2 => blast with { Pieces = 60, Forerunners = 10, Rings = 4, Lasts = 1.7f },
            > 1.2f => blast with { Pieces = 26, Forerunners = 3, Rings = 2, Lasts = 1 },
            _ => blast,
        };
    }

    /// <summary>
    /// The dust colour stands where other blasts have their fire. These are base values that a
    /// caller may override: Snow raises 20 pieces to 34, Magma FireSize from .6 to 1.
    /// </summary>
    private static Blast Stone(int dust, ShardShape shape, int first, int second) =>
        new(Rgb(dust), shape, Rgb(first), Rgb(second)) { Pieces = 20, FireSize = .6f, Rings = 0 };
}
