namespace Vexils.World.Bodies.Jammers;

public sealed partial class TechLevelStation
{
    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Ref(ref hull);
        archive.Ref(ref star);
        isAlive = archive.Value(isAlive);
        archive.Value(ref buildEndTurn);
        archive.Value(ref indexInGalaxy);
        archive.Text(ref name);
        Position = archive.Value(Position);
        archive.Value(ref noTarget);
        archive.Value(ref jammerRepaired);
        archive.Value(ref jammerActiveUntil);
        archive.Value(ref jammerLevel);
        archive.Value(ref downloadProgram);
        archive.Value(ref jammerWasRepairedOnce);
    }
}
