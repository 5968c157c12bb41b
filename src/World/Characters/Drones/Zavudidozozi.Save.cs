namespace Vexils.World.Characters.Drones;

public sealed partial class Zavudidozozi
{
    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Ref(ref master);
        archive.Value(ref activated);
        archive.Value(ref SeekItems);
        archive.Value(ref Docking);
        archive.Value(ref AutoArrange);
        archive.Value(ref LandStorage);
        archive.Block(ref SeekPermit);
        archive.Values(ref LandPermit);
        if (archive.Version >= 40)
            archive.Value(ref savedSize);
    }
}
