namespace Vexils.Game.Art.Effects;

/// <summary>How one kind of missile is built and what it trails, in usual pixels.</summary>
/// <param name="Outline">From the fins to the nose, as shares of the body's width.</param>
public sealed record MissileStyle(float Length, float HalfWidth, float[] Outline, Colour Body, float SmokeLasts)
{
    public static readonly Colour Flame = Colour.Rgb(0x78C4F0);

    public static readonly MissileStyle Rocket =
        new(20, 2.8f, [2, 1, 1, 1, 1, 1, .55f, .05f], Colour.Rgb(0xE6E0D0), SmokeLasts: .9f);

    public static readonly MissileStyle Torpedo =
        new(44, 8, [1.3f, .5f, .85f, 1, 1, 1, .85f, .25f], Colour.Rgb(0x8C8894), SmokeLasts: 1.5f);

    public static readonly MissileStyle Swift =
        new(17, 3.4f, [.3f, 3, 2.2f, 1, .7f, .05f], Colour.Rgb(0xCCE8F8), SmokeLasts: .5f);

    /// <summary>By their names in the table of weapons.</summary>
    public static IReadOnlyDictionary<string, MissileStyle> All { get; } = new Dictionary<string, MissileStyle>
    {
        [nameof(Rocket)] = Rocket, [nameof(Torpedo)] = Torpedo, [nameof(Swift)] = Swift,
    };

    public static MissileStyle Of(ItemType weapon) => All[WeaponConfig.Instance.GetWeaponInfo(weapon).Shot];
}
