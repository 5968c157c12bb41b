namespace Vexils.World.Config.Tables.Politics;

/// <summary>How owners start out towards each other, what they charge, and which side they stand with.</summary>
[CompleteByDefault]
public sealed class OwnerConfig : Config<OwnerConfig>
{
    /// <summary>The row's owner towards the column's.</summary>
    public byte[][] OwnerRelations =
    [
        [100, 80, 70, 40, 60, 0, 0, 30],
        [70, 100, 70, 30, 40, 0, 0, 30],
        [50, 40, 100, 70, 90, 0, 0, 30],
        [40, 30, 80, 100, 70, 0, 0, 30],
        [70, 70, 80, 90, 100, 0, 0, 30],
        [0, 0, 0, 0, 0, 100, 0, 0],
        [0, 0, 0, 0, 0, 0, 100, 0],
        [50, 50, 50, 50, 50, 0, 0, 100],
    ];

    public TOwnerInfo[] mOwner =
    [
        new("Dirud", 0.7f, 0.7f, 18, 22, 0.8f),
        new("Duvivu", 0.9f, 0.9f, 17, 21, 0.9f),
        new("People", 1, 1, 16, 20, 1),
        new("Zur", 1.15f, 1.15f, 14, 17, 1.3f),
        new("Vize", 1.3f, 1.3f, 14, 16, 1.2f),
        new("Rurer", 1, 1, 10, 20, 1),
        new("None", 1, 1, 14, 20, 1),
        new("PirateClan", 0.8f, 1, 16, 20, 0.5f),
    ];

    public readonly OwnerType[] AlignedWithPirates = [OwnerType.PirateClan];
    public readonly OwnerType[] AlignedWithKlings = [OwnerType.Rurer];
    public readonly OwnerType[] AlignedWithNormals =
        [OwnerType.People, OwnerType.Zur, OwnerType.Vize, OwnerType.Dirud, OwnerType.Duvivu];

    public readonly OwnerTypeBitmask alignedWithPiratesBitmask = OwnerTypeBitmask.PirateClan;
    public readonly OwnerTypeBitmask alignedWithKlingsBitmask = OwnerTypeBitmask.Rurer;
    public readonly OwnerTypeBitmask alignedWithNormalsBitmask = OwnerTypeBitmask.Dirud | OwnerTypeBitmask.Duvivu
        | OwnerTypeBitmask.People | OwnerTypeBitmask.Zur | OwnerTypeBitmask.Vize;

    public readonly GoodHashSet<OwnerType> HashSetAlignedWithPirates;
    public readonly GoodHashSet<OwnerType> HashSetAlignedWithKlings;
    public readonly GoodHashSet<OwnerType> HashSetAlignedWithNormals;

    public OwnerConfig()
    {
        HashSetAlignedWithPirates = [.. AlignedWithPirates];
        HashSetAlignedWithKlings = [.. AlignedWithKlings];
        HashSetAlignedWithNormals = [.. AlignedWithNormals];
    }

    public static bool OwnerIsAlignedWithNormals(OwnerType owner) => owner < OwnerType.Rurer;

    public byte GetOwnerRelations(OwnerType fromOwner, OwnerType toOwner) =>
        OwnerRelations[(int)fromOwner][(int)toOwner];

    public TOwnerInfo GetOwnerInfo(OwnerType type) => mOwner[(int)type];

    public bool IsNormalOwner(OwnerType owner) => OwnerIsAlignedWithNormals(owner);

    public bool IsNormalOwnerAndPirates(OwnerType owner) => IsNormalOwner(owner) || owner == OwnerType.PirateClan;

    public bool OwnersAlignedWith(StarOwners starOwners, OwnerType owner) => starOwners switch
    {
        StarOwners.Normals => IsNormalOwner(owner),
        StarOwners.Klings => owner == OwnerType.Rurer,
        StarOwners.Pirates => owner == OwnerType.PirateClan,
        _ => false,
    };

    public OwnerTypeBitmask GetOwnersBitmaskAlignedWith(StarOwners starOwners) =>
        BySide(starOwners, alignedWithNormalsBitmask, alignedWithKlingsBitmask, alignedWithPiratesBitmask);

    public GoodHashSet<OwnerType> GetOwnersSetAlignedWith(StarOwners starOwners) =>
        BySide(starOwners, HashSetAlignedWithNormals, HashSetAlignedWithKlings, HashSetAlignedWithPirates);

    private static T BySide<T>(StarOwners side, T normals, T klings, T pirates) => side switch
    {
        StarOwners.Klings => klings,
        StarOwners.Pirates => pirates,
        _ => normals,
    };
}
