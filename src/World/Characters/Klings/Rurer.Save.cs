namespace Vexils.World.Characters.Klings;

public sealed partial class Rurer
{
    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Value(ref runProgrammDate);
        archive.Value(ref rurerType);
        archive.Value(ref series);
        archive.Value(ref runProgrammName);
        if (archive.Version >= 53)
            archive.Value(ref jummerProgramImpact);
    }
}
