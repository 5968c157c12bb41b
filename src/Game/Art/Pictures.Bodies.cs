using Vexils.Game.Art.Models;
using Vexils.Game.Art.Planets;
using Vexils.Game.Art.Sky;
using static Vexils.Game.Art.Planets.PlanetDesigns;
using static Vexils.World.Config.Kinds.MyPrefabType;

namespace Vexils.Game.Art;

public static partial class Pictures
{
    private const int ShapesOfAKind = 4;

    private static readonly RockKind[] rockKinds =
        [RockKind.Crystal, RockKind.Magma, RockKind.Metal, RockKind.Rock, RockKind.Snow];

    /// <summary>A planet of its kind that is like no other; its night side is lit if anybody lives there.</summary>
    public static PlanetDesign DesignOf(Planet planet) =>
        DesignOf(planet.planetType, planet.atmoType, planet.cloudType, planet.idCounter) with
        {
            CityLight = planet.owner == OwnerType.None ? null : Inhabited((Owner)planet.race, 0).CityLight,
        };

    /// <param name="seed">Two planets of one model share their colours, but not their coasts.</param>
    public static PlanetDesign DesignOf(MyPrefabType model, MyPrefabType air, MyPrefabType clouds, int seed)
    {
        // Every model has two keys, one after the other.
        PlanetDesign Of(PlanetDesign[] family, MyPrefabType first) =>
            Variant(family, (model - first) / 2, seed).Under(air - Planet_Atmo_01, clouds - Planet_CLouds_01);

        return model switch
        {
            >= Planet_Earth01 and < Planet_Ice01 => Of(Temperate, Planet_Earth01),
            >= Planet_Ice01 and < Planet_Magma01 => Of(Frozen, Planet_Ice01),
            >= Planet_Magma01 and < Planet_Ocean01 => Of(Molten, Planet_Magma01),
            >= Planet_Ocean01 and < Planet_Gas01 => Of(Flooded, Planet_Ocean01),
            >= Planet_Gas01 and < Planet_Toxic01 => Of(Giants, Planet_Gas01),
            >= Planet_Toxic01 and < Planet_Atmo_01 => Of(Poisoned, Planet_Toxic01),
            Planet_Mercury => Grey,
            Planet_Venus => Veiled,
            Planet_Mars => Red,
            Planet_Jupiter => Giant with { Ring = null },
            Planet_Saturn => Ringed,
            Planet_Neptune => Deep,
            _ => Blue,
        };
    }

    public static StarKind KindOf(Star star) => star.starType == Star_DominatorRuvaruBoss
        ? StarKind.Towed
        : StarKind.All[Math.Clamp(star.starType - Star_1, 0, StarKind.All.Count - 1)];

    public static Nebula SkyOf(Star star) => Nebula.OfSystem(star.indexBG);

    public static RockKind RockKindOf(int meshIndex) => rockKinds[meshIndex / ShapesOfAKind % rockKinds.Length];

    public static Model RockOf(int meshIndex) => Rocks.Build(RockKindOf(meshIndex), meshIndex % ShapesOfAKind);
}
