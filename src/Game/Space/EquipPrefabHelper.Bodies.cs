using Vexils.Game.Art.Models;
using Vexils.Game.Art.Planets;
using Vexils.Game.Art.Sky;
using static Vexils.Game.Art.Planets.PlanetDesigns;

namespace Vexils.Game.Space;

public static partial class EquipPrefabHelper
{
    private const int ShapesOfAKind = 4;

    private static readonly RockKind[] rockKinds =
        [RockKind.Crystal, RockKind.Magma, RockKind.Metal, RockKind.Rock, RockKind.Snow];

    /// <summary>A planet of its kind that is like no other; its night side is lit if anybody lives there.</summary>
    public static PlanetDesign DesignOf(Planet planet) => KinOf(planet.idCounter, AncestorOf(planet)) with
    {
        CityLight = planet.owner == OwnerType.None ? null : Inhabited((Owner)planet.race, 0).CityLight,
    };

    public static StarKind KindOf(Star star) => star.starType == MyPrefabType.Star_DominatorRuvaruBoss
        ? new StarKind([Colour.White, Palette.Of(Owner.Ruvaru), Colour.Rgb(0x20A0A8)], 1)
        : StarKind.All[Math.Clamp(star.starType - MyPrefabType.Star_1, 0, StarKind.All.Count - 1)];

    public static Model RockOf(int meshIndex) =>
        Rocks.Build(rockKinds[meshIndex / ShapesOfAKind % rockKinds.Length], meshIndex % ShapesOfAKind);

    private static PlanetDesign AncestorOf(Planet planet)
    {
        // Every look has two keys, one after the other.
        PlanetDesign OneOf(params ReadOnlySpan<PlanetDesign> kin) => kin[(int)planet.planetType / 2 % kin.Length];

        return planet.planetType switch
        {
            MyPrefabType.Planet_Mercury => Grey,
            MyPrefabType.Planet_Venus => Sulphur with { CloudCover = 1 },
            MyPrefabType.Planet_Earth => Blue,
            MyPrefabType.Planet_Mars => Red,
            MyPrefabType.Planet_Jupiter => Giant with { Ring = null },
            MyPrefabType.Planet_Saturn => Giant,
            MyPrefabType.Planet_Neptune or MyPrefabType.Planet_Uranus => Deep,
            < MyPrefabType.Planet_Ice01 => OneOf(Blue, Green, Blue, Violet),
            < MyPrefabType.Planet_Magma01 => OneOf(White, White, Grey),
            < MyPrefabType.Planet_Ocean01 => OneOf(Embers, Red, Grey),
            < MyPrefabType.Planet_Gas01 => Ocean,
            < MyPrefabType.Planet_Toxic01 =>
                OneOf(Giant, Deep, Giant with { Ring = null }, Deep with { Ring = Giant.Ring }),
            < MyPrefabType.Planet_Atmo_01 => OneOf(Sulphur, Violet, Red, Green),
            _ => Inhabited((Owner)planet.race, planet.idCounter),
        };
    }
}
