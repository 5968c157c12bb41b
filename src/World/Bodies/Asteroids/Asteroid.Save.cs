namespace Vexils.World.Bodies.Asteroids;

public sealed partial class Asteroid
{
    public override void Serialize(SaveArchive archive)
    {
        base.Serialize(archive);
        archive.Ref(ref star);
        archive.Value(ref mass);
        archive.Value(ref massComponent);
        archive.Value(ref inverseMass);
        archive.Value(ref minerals);
        archive.Value(ref meshIndex);
        archive.Dropped<int>(lastVersion: 32);
        isAlive = archive.RawFlag(isAlive);
        archive.Dropped<int>(lastVersion: 2);
        archive.Text(ref name);
        archive.Value(ref positionPhysics);
        archive.Value(ref speedPhysics);
        archive.Value(ref positionInternal);
        archive.DroppedList<Vector2>(lastVersion: 32);
        archive.DroppedList<Vector2>(lastVersion: 16);
        archive.Value(ref positionScene);
        if (archive.Version >= 4)
            archive.Value(ref noTarget);

        if (archive.Version >= SerializationSettings.Version_ExactResume)
            archive.Value(ref _respawnDelay);

        if (archive.IsReading && archive.Version <= 20)
            name = name.Replace("Asteroid.", "");
    }
}
