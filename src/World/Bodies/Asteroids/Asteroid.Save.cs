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
        isAlive = archive.Value(isAlive);
        archive.Text(ref name);
        archive.Value(ref positionPhysics);
        archive.Value(ref speedPhysics);
        archive.Value(ref positionInternal);
        archive.Value(ref positionScene);
        archive.Value(ref noTarget);
        archive.Value(ref _respawnDelay);
    }
}
