namespace Vexils.World.Bodies.Jammers;

public sealed partial class TechLevelStation
{
    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Ref(ref hull);
        archive.Ref(ref star);
        isAlive = archive.RawFlag(isAlive);
        archive.Value(ref buildEndTurn);
        archive.Value(ref indexInGalaxy);
        archive.Dropped<int>(lastVersion: 2);
        archive.Text(ref name);
        Position = archive.Value(Position);
        if (archive.Version >= 4)
            archive.Value(ref noTarget);

        if (archive.Version >= 23)
        {
            archive.Value(ref jammerRepaired);
            archive.Value(ref jammerActiveUntil);
            archive.Value(ref jammerLevel);
        }

        if (archive.Version >= 53)
        {
            archive.Value(ref downloadProgram);
            archive.Value(ref jammerWasRepairedOnce);
        }

        if (archive.IsReading && archive.Version <= 53)
            jammerWasRepairedOnce = jammerRepaired;
    }
}
