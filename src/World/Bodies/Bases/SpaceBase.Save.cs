namespace Vexils.World.Bodies.Bases;

public sealed partial class SpaceBase
{
    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Value(ref hasSponsor);
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref homeStar);
        archive.Ref(ref flyToStar);
        archive.Value(ref flyDate);
        archive.Dropped<int>(lastVersion: 2);
        archive.Ref(ref explorer);
        archive.Value(ref interiodSeed);
        archive.Dropped<int>(lastVersion: 2);
        archive.Values(ref shopGoods);
        archive.Refs(ref equipmentShop);
        archive.Refs(ref landedActors);
    }
}
